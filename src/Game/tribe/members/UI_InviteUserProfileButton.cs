namespace Game;

/// <summary>A player who could be invited.</summary>
public class UI_InviteUserProfileButton : Component
{
    public Label NameText { get; set; } = null!;
    public Label PowerText { get; set; } = null!;
    public Label IncubatorLevelText { get; set; } = null!;
    public Label Power { get; set; } = null!;
    public Label IncubatorLevel { get; set; } = null!;
    public UI_UnitImage UnitImage { get; set; } = null!;
    public Button Button { get; set; } = null!;

    public void SetUserData(SearchUserData data)
    {
        Power.SayWords(Words.Heading("power"));
        IncubatorLevel.SayWords(Words.Heading("incubator_level"));
        NameText.Text = data.UserName;
        PowerText.Text = $"{data.BestLevel}";
        IncubatorLevelText.Text = data.DisplayIncubatorLevel;
        UnitImage.SetUnitInfo(data.Skin);
    }
}
