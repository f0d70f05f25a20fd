namespace Game;

/// <summary>Every five levels a rune enters a new tier, with a badge of its own.</summary>
static class RuneTier
{
    /// <summary>How many steps of the tier are done, and whether the next one leads into a new tier.</summary>
    public static void ShowProgress(Image bar, Image arrow, int level)
    {
        var steps = (level + 1) % Runes.LevelsOfTier;
        var isAtTop = level == Runes.MaxLevel;
        bar.Fill = isAtTop || steps == 0 ? 1 : steps * 0.2f;
        arrow.Object.Active = steps == 0 && !isAtTop;
    }

    public static Sprite? Badge(int level) => Pictures.Load<Sprite>($"RuneLevelGrade_{level / Runes.LevelsOfTier}");
}
