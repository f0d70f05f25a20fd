using System.Globalization;

namespace Game;

/// <summary>One way to tell a report. What the report does not say stays empty.</summary>
public abstract class UI_FieldInboxDetailSet : Component
{
    /// <summary>The camera stands so far before the place.</summary>
    const float Distance = 20;

    /// <summary>How the details of a report call the reader's side and the other. All others have no sides.</summary>
    static readonly Dictionary<FieldInboxType, (string My, string Enemy)> _sides = new()
    {
        [FieldInboxType.Personal_Group_Kill] = ("Attacker.", "Death."),
        [FieldInboxType.Personal_DefenseGroup_Kill] = ("Attacker.", "Death."),
        [FieldInboxType.Personal_NPC_Reward] = ("Attacker.", "Death."),
        [FieldInboxType.Personal_Group_Death] = ("Death.", "Attacker."),
        [FieldInboxType.Personal_DefenseGroup_Death] = ("Death.", "Attacker."),
        [FieldInboxType.Personal_Base_Destroy] = ("Attacker.", "Destroy."),
        [FieldInboxType.Tribe_Looting_Reward] = ("Attacker.", "Destroy."),
        [FieldInboxType.Personal_Base_Destroyed] = ("Destroy.", "Attacker."),
        [FieldInboxType.Tribe_Structure_Destroyed] = ("Destroy.", "Attacker."),
        [FieldInboxType.Tribe_Tower_Point_Earned] = ("Tower.", "Tower."),
        [FieldInboxType.Tribe_Point_Tower_Captured] = ("Tower.", "Tower."),
        [FieldInboxType.Tribe_Point_Tower_Lost] = ("Tower.", "Tower."),
        [FieldInboxType.Tribe_Tower_Point_Looted] = ("Tower.", "Tower."),
        [FieldInboxType.Tribe_Structure_Demolish] = ("Demolish.", "Demolisher."),
        [FieldInboxType.Personal_Scarecrow_Reward] = ("Scarecrow.", ""),
        [FieldInboxType.Personal_FieldBoss_Reward] = ("Boss.", ""),
    };

    Label? _serverText, _typeText, _positionText;

    protected FieldInboxMessage _message { get; private set; } = null!;
    protected string _myKey { get; private set; } = "";
    protected string _enemyKey { get; private set; } = "";

    protected override void OnCreate()
    {
        (_serverText, _typeText, _positionText) = (FindChild<Label>("ServerText"), FindChild<Label>("TypeText"), FindChild<Label>("PositionText"));
        _positionText?.Get<Button>()?.AddButtonEvent(GoThere);
    }

    protected void Write(string label, string? text) => Part<Label>(label).Text = text ?? "";

    public virtual void SetData(FieldInboxMessage message)
    {
        _message = message;
        (_myKey, _enemyKey) = _sides.GetValueOrDefault(message.InboxType, ("", ""));
        _serverText?.SayWords($"{Words.GetText("server")}<br>{Words.Embed($"{GetValue("ServerName")} - {GetValue("FieldIndex")}")}");
        _typeText?.Say(message.TitleKey);
        SetPositionText();
    }

    void SetPositionText()
    {
        _positionText?.Text = Place is { } place ? $"X{Words.Colon}{place.X} Y{Words.Colon}{place.Y}" : "";
        _positionText?.Object.Parent!.Active = Place != null;
    }

    /// <summary>The popup closes.</summary>
    public virtual void Reset() { }

    protected string? GetValue(string key)
    {
        if (_message.Data?.TryGetValue(key, out var value) == true) return value;
        Log.Warning($"{key} is not exist");
        return null;
    }

    protected int? GetNumber(string key) =>
        _message.Data?.TryGetValue(key, out var text) == true && int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;

    /// <summary>Grouped, without decimals.</summary>
    protected string GetDamage(string key) =>
        float.TryParse(GetValue(key), CultureInfo.InvariantCulture, out var damage) ? TextUtils.FormatWithCommas(damage) : "0";

    protected Sprite? GetStructureSprite(string key) => GetNumber(key) is { } type ? Pictures.GetTribeItemSprite((TribeItemType)type) : null;

    TilePosition? Place => _message.Data?.GetValueOrDefault($"{_myKey}Position")?.Split(',') is [var across, var down, ..]
        && int.TryParse(across, CultureInfo.InvariantCulture, out var x) && int.TryParse(down, CultureInfo.InvariantCulture, out var y)
            ? new TilePosition(x, y)
            : null;

    /// <summary>Shows the place, as long as its field is on the screen.</summary>
    void GoThere()
    {
        if (Services.Game.PlayType != Define.PlayType.Tribe || GetNumber("FieldIndex") != Services.TribeField.FieldIndex) return;
        if (Place is not { } place || Services.TribeField.GetTile(place) is not { } tile) return;
        Services.TribeInput.CamFollowTarget(tile.Position with { Z = tile.Position.Z - Distance });
        UI.CloseAllPopupUI();
    }
}
