namespace Game;

/// <summary>Keeps a label readable on the background that the player has chosen for the home.</summary>
public class BgTextColorSetter : Component
{
    public Label? Text { get; set; }

    protected override void OnEnable()
    {
        Text ??= Get<Label>();
        this.SetListener(GameObserverType.Data.HomeSkinChange, SetColor);
        SetColor();
    }

    void SetColor()
    {
        if (Me.HomeSkin.GetData(HomeSkinType.background) is { } skin) Text?.Color = skin.bgTextColor;
    }
}
