using Zorvik.Tribe.Battle.Shared.Api;

namespace Game;

/// <summary>One field on the map of a server, with signs for what stands there and how many play.</summary>
public class UI_TribeAreaSlot : Component
{
    const int Some = 20, Many = 40;

    static readonly Color _busy = Color.Parse("#FF9600"), _crowded = Color.Parse("#FF0000");

    public SceneObject _isBossIcon { get; set; } = null!;
    public SceneObject _isWareHouseIcon { get; set; } = null!;
    public SceneObject _isTribeBaseIcon { get; set; } = null!;
    public SceneObject _isWarIcon { get; set; } = null!;
    public SceneObject _isSummonStoneIcon { get; set; } = null!;
    public Image _populationDot { get; set; } = null!;

    public FieldStatus? FieldStatus { get; private set; }
    public FieldInformation? FieldDetail { get; private set; }

    public void SetData(FieldStatus? status, FieldInformation? detail)
    {
        (FieldStatus, FieldDetail) = (status, detail);
        _isWareHouseIcon.Active = status?.HasWarehouse == true;
        _isTribeBaseIcon.Active = status?.HasPlayerBase == true;
        _isBossIcon.Active = status?.HasBoss == true;
        _isSummonStoneIcon.Active = status?.HasBossRunestone == true;
        _isWarIcon.Active = false;
        var dot = DotOf(detail?.TotalPlayerCount ?? 0);
        (_populationDot.Object.Active, _populationDot.Color) = (dot != null, dot ?? Color.White);
        Get<Button>()!.AddButtonEvent(ShowInfo, sound: false);
    }

    /// <summary>None for a quiet field.</summary>
    public static Color? DotOf(int players) => players >= Many ? _crowded : players >= Some ? _busy : null;

    /// <summary>Without an answer from the field there is nothing to tell.</summary>
    void ShowInfo()
    {
        if (FieldStatus != null && FieldDetail != null) UI.ShowPopupUI<Tribe_AreaInfo_Popup>().SetInfo(FieldStatus, FieldDetail);
    }

    public void Set13Field() => Get<Button>()!.AddButtonEvent(() => UI.ShowPopupUI<Tribe13Field_Popup>(), sound: false);
}
