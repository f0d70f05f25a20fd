namespace Game;

/// <summary>Gifts that came with the purchases of other members, and the chest that grows with each one opened.</summary>
public class Tribe_Gift_Popup : TribePopup
{
    public enum Buttons { BGExitBtn, SpecialGiftClaimBtn, GiftRewardTableBtn }
    public enum Images { TouchGuard, SpecialGiftImage, SpecialGiftFill }
    public enum Texts { SpecialGiftPointText, SpecialLevelText }

    RecyclingList _scroll = null!;
    List<TribeGiftData> _giftDatas = [];

    public override void FirstSetting()
    {
        base.FirstSetting();
        _scroll = Part<RecyclingList>("Scroll");
        _scroll.Fill += (i, row) => row.Get<UI_TribeGiftItem>()!.SetGiftData(_giftDatas[i]);
        GetButton(Buttons.GiftRewardTableBtn).AddButtonEvent(() => UI.ShowPopupUI<Tribe_GiftRewardTable_Popup>());
        GetButton(Buttons.SpecialGiftClaimBtn).AddButtonEvent(ClaimChest);
    }

    public override void Init()
    {
        base.Init();
        Follow(_ => RefreshUI());
        this.SetListener(GameObserverType.Game.TIMER, Timer);
    }

    static List<TribeGiftData> GetGiftData()
    {
        var now = TimeManager.CurrentTime.ToUnixTimeSeconds();
        return Tribe?.GetMine() is not { } mine
            ? []
            : [.. Tribe.Gifts.Where(gift => now < gift.ExpireAt && gift.IsFor(mine)).OrderByDescending(gift => gift.CreatedAt)];
    }

    void RefreshUI()
    {
        _giftDatas = GetGiftData();
        _scroll.Refresh(_giftDatas.Count);
        if (Tribe is not { } tribe) return;
        var (level, progress) = (tribe.RewardChest.GetLevel(), tribe.RewardChest.GetExpProgress());
        var need = DataRepository.Instance.Tribes.GetChestThreshold(level);
        GetTextMesh(Texts.SpecialLevelText).Text = $"Lv{Math.Min(level, DataRepository.Instance.Tribes.LastChestLevel)}";
        GetTextMesh(Texts.SpecialGiftPointText).Text = $"{progress} / {need}";
        GetImage(Images.SpecialGiftFill).Fill = (float)progress / need;
        GetButton(Buttons.SpecialGiftClaimBtn).Object.Active = Me.ClaimedChest < level && (tribe.GetMine()?.ClaimedChest ?? level) < level;
    }

    void ClaimChest()
    {
        if (Tribe is not { } tribe) return;
        var (level, before) = (tribe.RewardChest.GetLevel(), Me.ClaimedChest);
        Api.ClaimSpecialGift(level).OnResult((ok, _) =>
        {
            if (!ok) return;
            Tribe?.GetMine()?.ClaimedChest = Me.ClaimedChest;
            if (Me.ClaimedChest > before)
                foreach (var item in DataRepository.Instance.Tribes.GetChestReward(level)) UI.StartNewsLetterEffect(item);
            if (IsAlive) RefreshUI();
        });
    }

    /// <summary>What has expired leaves the list.</summary>
    void Timer()
    {
        var isAllThere = true;
        foreach (var row in _scroll.LiveRows.Where(row => row.IsActive)) isAllThere &= row.Object.Get<UI_TribeGiftItem>()!.Timer();
        if (!isAllThere) RefreshUI();
    }
}
