namespace Game;

/// <summary>The levels of a pass with their rewards, and how far the player is.</summary>
public class LevelPassBoard : Component
{
    RecyclingList _list = null!;
    Image _gauge = null!;
    Label _progress = null!, _level = null!;
    LevelPassType _type;

    /// <summary>What stands in the gauge when nothing is left to reach.</summary>
    public string TopKey { get; set; } = "";

    protected override void OnCreate()
    {
        _list = Object.GetInChildren<RecyclingList>(inactive: true)!;
        _list.Fill += OnFill;
        _gauge = Part<Image>("PassProgressGauge");
        (_progress, _level) = (Part<Label>("PassProgressText"), Part<Label>("PassLevelText"));
    }

    public void Show(LevelPassType type, bool keepPosition)
    {
        _type = type;
        var levels = LevelPasses.DataOf(type)[0].RewardTable.Length;
        // The first row is the place from which the way begins.
        if (keepPosition) _list.Refresh(levels + 1);
        else _list.Init(levels + 1);

        var (level, exp) = LevelPasses.Of(Me, type) is { } pass ? (pass.Level, pass.Exp) : (0, 0);
        var (isTop, isByBoss) = (level >= levels, LevelPasses.IsByBoss(type));
        _level.Text = $"{level}";
        if (!isTop) _progress.SayNumber(isByBoss ? $"{level}/{levels}" : $"{exp}/{(level + 1) * LevelPasses.GrowthStep}");
        else if (TopKey != "") _progress.Say(TopKey);
        else _progress.Text = "";
        _gauge.Fill = isTop ? 1 : isByBoss ? (float)level / levels : exp % LevelPasses.GrowthStep / (float)LevelPasses.GrowthStep;
        if (keepPosition) return;
        _list.StopMotion();
        _list.ScrollTo(level - 1);
    }

    void OnFill(int index, SceneObject row) => row.Get<UI_LevelPassItem>()!.Init(
        LevelPasses.DataOf(_type), LevelPasses.Of(Me, _type), index - 1, isFirstItem: index == 0, () => Util.ShowClaimAllPass(_type));
}
