namespace Game;

/// <summary>One crate of the day, with the wait until the next.</summary>
public class UI_DailySupplyItem : UI_Base
{
    public enum Texts { AchieveTime, RewardCount }
    public enum Buttons { RewardBtn }
    public enum Images { ItemIcon, Fill, Gague, CheckIcon, Reddot }

    int _index;

    /// <summary>Resting, and ready to be opened.</summary>
    [FromTemplate] Sprite[] _claimSpr = [];

    /// <summary>Of the last one, which has nothing to wait for.</summary>
    [FromTemplate] Vector2 shortSize;

    static SupplyData Supply => DataRepository.Instance.SupplyData;

    static int Progress => Me.DailyCount.SupplyProgress;

    public void Init(int index, Action<SceneObject> claim)
    {
        _index = index;
        var step = Supply.SupplyRewards[index];
        var reward = step.GetCurrentReward();
        Pictures.ApplyIconImage(GetImage(Images.ItemIcon), reward);
        GetTextMesh(Texts.RewardCount).Text = TextUtils.FormatNumberWithUnits(reward.Amount);
        GetTextMesh(Texts.AchieveTime).Text = TextUtils.GetRemainFormatWord(TimeSpan.FromMinutes(step.NeedMinuet));
        GetTextMesh(Texts.AchieveTime).Object.Active = index > 0;
        var button = GetButton(Buttons.RewardBtn);
        button.AddButtonEvent(() => claim(button.Object));
        if (index == Supply.SupplyRewards.Count - 1)
        {
            GetImage(Images.Gague).Object.Active = false;
            Object.Rect!.SizeDelta = shortSize;
        }
        UpdateUI();
    }

    public void UpdateUI()
    {
        var isReady = _index == Progress && Supply.GetRemainTime() <= TimeSpan.Zero;
        GetButton(Buttons.RewardBtn).Get<Image>()!.Sprite = _claimSpr[isReady ? 1 : 0];
        GetImage(Images.Reddot).Object.Active = isReady;
        GetImage(Images.CheckIcon).Object.Active = _index < Progress;
        SetProgressBar(_index < Progress - 1 ? 1 : _index == Progress - 1 ? Supply.GetAchievePercent() : 0);
    }

    public void SetProgressBar(float fill) => GetImage(Images.Fill).Fill = fill;
}
