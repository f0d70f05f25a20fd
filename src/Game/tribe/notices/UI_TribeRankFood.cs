namespace Game;

/// <summary>A place in a ranking of who has brought how much food.</summary>
public class UI_TribeRankFood : Component
{
    public Image _panel { get; set; } = null!;
    public Image _foodPanel { get; set; } = null!;
    public Label _rankText { get; set; } = null!;
    public Label _foodCountText { get; set; } = null!;
    public Label _totalfoodCountText { get; set; } = null!;
    public Label _userNameText { get; set; } = null!;
    public UI_UnitImage _uI_UnitImage { get; set; } = null!;
}
