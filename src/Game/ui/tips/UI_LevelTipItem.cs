namespace Game;

/// <summary>One level of a building: its look and what it brings.</summary>
public abstract class UI_LevelTipItem : Component
{
    public abstract void SetInfo(int level);

    protected void Write(string label, string text) => FindChild<Label>(label)?.Text = text;

    protected void Show(string image, string sprite) => FindChild<Image>(image)?.Sprite = Pictures.Load<Sprite>(sprite);

    /// <summary>As a decimal number, or 0.07 would end up as 7.0000005.</summary>
    protected static string Percent(float share) => $"+{(decimal)(share * 100):0.#######}%";
}
