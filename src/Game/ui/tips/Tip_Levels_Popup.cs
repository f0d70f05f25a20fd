namespace Game;

/// <summary>What a building gains with each level, a row for each.</summary>
public abstract class Tip_Levels_Popup(int tipRewardIndex) : Tip_Popup(tipRewardIndex)
{
    ScrollView _scrollRect = null!;

    /// <summary>The template of a row.</summary>
    protected abstract string Row { get; }

    protected abstract int Levels { get; }

    public override void FirstSetting()
    {
        base.FirstSetting();
        _scrollRect = Object.GetAllInChildren<ScrollView>(inactive: true)[0];
        SettingInfo();
    }

    public void SettingInfo()
    {
        var content = Part("Content");
        for (var level = 0; level < Levels; level++)
            Pictures.Instantiate(Row, content)?.Get<UI_LevelTipItem>()?.SetInfo(level);
        _scrollRect.Position01 = Vector2.One;
    }
}
