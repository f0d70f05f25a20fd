namespace Game;

/// <summary>One line about the tribe's land.</summary>
public class UI_FieldInbox_Tribe_Simple : UI_FieldInboxDetailSet
{
    const string On = "Tribe_PointTower_On_UIIcon", Off = "Tribe_PointTower_Off_UIIcon";

    static readonly Color _good = Tones.Good, _bad = Tones.Bad, _plain = Util.HtmlToColor("#356dcfff");

    public override void SetData(FieldInboxMessage message)
    {
        base.SetData(message);
        var (picture, line) = (Part<Image>("MyStructureImage"), Part<Label>("InfoText"));
        var told = Tell(message.InboxType);
        picture.Object.Parent!.Active = line.Object.Active = told != null;
        if (told is not { } words) return;
        picture.Sprite = words.Picture;
        line.SayWords(words.Line);
    }

    /// <summary>The title says it all about those without a line.</summary>
    (Sprite? Picture, string Line)? Tell(FieldInboxType type) => type switch
    {
        FieldInboxType.Tribe_Structure_Demolish => (GetStructureSprite($"{_myKey}Structure.Type"),
            Write("fieldinbox_tribe_demolish", ($"[Lv{GetValue($"{_enemyKey}User.Level")}] {GetValue($"{_enemyKey}User.Name")}", _plain))),
        FieldInboxType.Tribe_Tower_Point_Earned => (Pictures.Load<Sprite>(On),
            Write("fieldinbox_tribe_tower_point_earned", (GetValue("User.Name") ?? "", _good), (GetValue("Tower.ObtainedPoints") ?? "", _plain))),
        FieldInboxType.Tribe_Point_Tower_Captured when string.IsNullOrEmpty(GetValue("AttackerTribe.TribeTag")) => (Pictures.Load<Sprite>(On),
            Words.Embed($"[{GetValue("Tribe.TribeTag")}] {GetValue("User.Name")}").In(_bad) + Words.GetText("fieldinbox_tribe_tower_captured")),
        FieldInboxType.Tribe_Point_Tower_Captured =>
            (Pictures.Load<Sprite>(On), Write("fieldinbox_tribe_point_tower_captured", (Attacker, _good), (Defender, _bad))),
        FieldInboxType.Tribe_Point_Tower_Lost => (Pictures.Load<Sprite>(Off), Write("fieldinbox_tribe_point_tower_lost", (Attacker, _bad), (Defender, _good))),
        FieldInboxType.Tribe_Tower_Point_Looted => (Pictures.Load<Sprite>(On), Write("fieldinbox_tribe_tower_point_looted",
            ($"[{GetValue("TargetTribe.TribeTag")}] {GetValue("TargetTribe.TribeName")}", _bad), (GetValue("Tower.ObtainedPoints") ?? "", _plain))),
        _ => null,
    };

    static string Write(string key, params (string, Color)[] values) => Words.GetDynamicTextWithColor(key, values);

    string Attacker => $"[{GetValue("AttackerTribe.TribeTag")}] {GetValue("User.Name")}";

    string Defender => $"[{GetValue("DefenderTribe.TribeTag")}]";
}
