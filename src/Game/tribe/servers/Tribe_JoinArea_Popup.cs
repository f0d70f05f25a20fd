using System.Collections;

namespace Game;

/// <summary>The land of a battle server, field by field.</summary>
public class Tribe_JoinArea_Popup : TribePopup
{
    public enum Transforms { AreaList }
    public enum Buttons { BGExitBtn }
    public enum Images { TouchGuard }
    public enum Texts { ServerConquestWarTimeText }

    List<UI_TribeAreaSlot> _uI_TribeAreaSlots = [];
    SceneObject _loading = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _loading = Part("LoadingImage");
        _uI_TribeAreaSlots = [.. GetObject(Transforms.AreaList).GetAllInChildren<UI_TribeAreaSlot>(inactive: true)];
        var season = TribeDefine.GetCurrentSeason(TimeManager.CurrentTime) switch
        {
            TribeDefine.Season.Winter => "Winter",
            TribeDefine.Season.Undead => "Undead",
            _ => "Forest",
        };
        foreach (var (i, slot) in _uI_TribeAreaSlots.Index()) slot.Get<Image>()!.Sprite = Pictures.Load<Sprite>($"Tribe_Area_{season}_{i}");
    }

    public override void Init()
    {
        base.Init();
        (_loading.Active, GetObject(Transforms.AreaList).Active) = (true, false);
    }

    public void SetField(string serverName) => StartRoutine(Load(serverName));

    IEnumerator Load(string server)
    {
        KeepGuard(true);
        FieldSurvey fields = new();
        yield return fields.Ask(server);
        foreach (var (i, slot) in _uI_TribeAreaSlots.Index())
        {
            slot.SetData(fields.Statuses[i], fields.Details[i]);
            if (!TribeFields.IsOpen(i + 1)) slot.Set13Field();
        }
        KeepGuard(false);
        (_loading.Active, GetObject(Transforms.AreaList).Active) = (false, true);
    }
}
