namespace Game;

/// <summary>Some places of a ranking and their prizes.</summary>
public class UI_RankReward : Component
{
    public Label RankText { get; set; } = null!;
    public Image RewardMedal { get; set; } = null!;

    /// <summary>Each a picture with a number and the mark of a look for the home.</summary>
    public SceneObject[] RewardItems { get; set; } = [];

    /// <summary>Rows take turns.</summary>
    public Color[] PanelColors { get; set; } = [];

    public void Init(List<EventRankReward> tiers, int index)
    {
        var tier = tiers[index];
        Get<Image>()!.Color = PanelColors[index % PanelColors.Length];
        if (tier.RankMax is not { } last) RankText.Say("tip_event_ranking_other");
        else RankText.Text = Words.Range(tier.RankMin, last);
        RewardMedal.Object.Active = tier.Medal != null;
        if (tier.Medal is { } medal) RewardMedal.Sprite = Pictures.GetMedalData(medal.Type)?.GetIcon((int)medal.Tier);
        for (var i = 0; i < RewardItems.Length; i++) Show(RewardItems[i], i < tier.Rewards.Length ? tier.Rewards[i] : null);
    }

    /// <summary>A medal has its own place, and leaves this one empty.</summary>
    static void Show(SceneObject place, Item? reward)
    {
        place.Active = reward != null && reward.Type != Define.ItemType.Medal;
        if (!place.Active) return;
        Pictures.ApplyIconImage(place.Get<Image>()!, reward!);
        EventPrizes.SayAmount(place.GetInChildren<Label>(inactive: true)!, reward!, reward!.Amount);
        place.Part("HomeSkin").Active = reward is HomeSkinItem;
    }
}
