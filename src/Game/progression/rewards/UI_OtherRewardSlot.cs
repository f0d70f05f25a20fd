namespace Game;

/// <summary>A gift in the mailbox.</summary>
public class UI_OtherRewardSlot : Component
{
    /// <summary>An egg tells the level of its creature only by the band that it lies in. Each begins where the last one ends.</summary>
    static readonly int[] Bands = [3, 10, 30, 80, 140, 200, 300];

    Label _infoText = null!, _rewardCountText = null!;
    Image _rewardImage = null!;
    Button _claimBtn = null!;

    protected override void OnCreate()
    {
        _infoText = Part<Label>("InfoText");
        _rewardCountText = Part<Label>("RewardCountText");
        _rewardImage = Part<Image>("RewardImage");
        _claimBtn = Part<Button>("ClaimBtn");
    }

    public void SetItems(OtherRewardData data)
    {
        _claimBtn.AddButtonEvent(() => Managers.Global.Data.GetOtherReward(data));
        var type = (Define.ItemType)data.RewardType;
        var (info, count) = type switch
        {
            Define.ItemType.CoolTimeFever or Define.ItemType.MutationRateFever =>
                (NameWith(Words.GetItemName(type), $"{data.RewardValue}min"), $"{data.RewardValue}min"),
            Define.ItemType.Egg => (NameOf(data.RewardEgg), "1"),
            _ => (NameWith(Words.GetItemName(type), $"x{data.RewardValue}"), $"{data.RewardValue}"),
        };
        if (data.InfoText != "") info += $"\n<color=#FFA100>{Words.GetText(data.InfoText)}</color>";
        if (data.ExpiredAt is { } end) info += Expiry(end);
        _infoText.SayWords(info);
        _rewardCountText.Text = count;
        _rewardImage.Sprite = Pictures.GetItemSprite(type, data.RewardEgg?.SpecialEgg ?? Define.EggType.NORMAL);
    }

    static string NameWith(string name, string amount) => $"{name} {Words.Embed(amount)}";

    static string NameOf(EggStatus? egg)
    {
        var name = Words.GetItemName(egg?.SpecialEgg ?? Define.EggType.NORMAL);
        if (egg?.SpecialEgg != Define.EggType.STAT) return name;
        return WithBand(name, Array.FindIndex(Bands, 1, end => egg.UnitInfo.Status.Level <= end) - 1);
    }

    public static string WithBand(string name, int band)
    {
        if (band < 0 || band >= Bands.Length - 1) return name;
        var levels = $"Lv{Words.Range(Bands[band], Bands[band + 1])}";
        return Words.IsArabic ? $"{name} {Words.Embed(levels)}" : $"{levels} {name}";
    }

    /// <summary>The last day to collect something, as a line of its own.</summary>
    public static string Expiry(DateTimeOffset end) =>
        $"\n<color=#db4848>{Words.GetDynamicText("reward_expiration", TextUtils.GetExpiryFormat(end))}</color>";
}
