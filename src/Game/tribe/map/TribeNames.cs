namespace Game;

/// <summary>
/// Names on the map tell friend from stranger, by colour and by line: friends are light letters in a dark line, strangers dark
/// letters in a light one.
/// </summary>
public static class TribeNames
{
    public static readonly Color Dark = Color.Parse("#2B2036");

    static readonly Color Light = Color.Parse("#FFF3DA");

    /// <summary>The same three sides in a list, where letters have no line around them.</summary>
    static readonly Color[] OnPaper = [Color.Parse("#2F7D1F"), Color.Parse("#1A6E9E"), Color.Parse("#BE5034")];

    /// <summary>0 for the player's own, 1 for the tribe's, 2 for all others.</summary>
    public static int SideOf(EntityData entity) =>
        entity.UserId == Me.Id ? 0
        : !string.IsNullOrEmpty(entity.TribeId) && entity.TribeId == Services.Tribe.Data?.Id ? 1
        : 2;

    /// <summary>Letters of a long name are smaller, or it would lie on the neighbours' land.</summary>
    public static void Write(Label label, string name)
    {
        const float size = 30, least = 18, room = 230;
        (label.Text, label.Size) = (name, size);
        if (label.PreferredWidth > room) label.Size = MathF.Max(least, size * room / label.PreferredWidth);
    }

    /// <summary>Puts the level before the name, both in the middle together.</summary>
    public static void Line(Label level, Label name)
    {
        const float space = 8;
        var scale = name.Object.LocalScale.X;
        float before = level.PreferredWidth, after = name.PreferredWidth, half = (before + space + after) / 2;
        level.Object.LocalPosition = name.Object.LocalPosition with { X = (before / 2 - half) * scale };
        name.Object.LocalPosition = name.Object.LocalPosition with { X = (half - after / 2) * scale };
    }

    public static void PaintOnPaper(Label label, EntityData entity) => label.Color = OnPaper[SideOf(entity)];

    public static void Paint(Label label, EntityData entity)
    {
        var side = SideOf(entity);
        (label.Color, label.OutlineColor) = (TribeDefine.GroupNameColor[side], side < 2 ? Dark : Light);
    }
}
