namespace Game;

/// <summary>What gifts and the chest can hold.</summary>
public class Tribe_GiftRewardTable_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, GiftRewardTableBtn, SpecialGiftTableBtn }
    public enum Images { TouchGuard }
    public enum Texts { TitleText, InfoText }

    const float ChosenSide = 150, OtherSide = 120;

    RecyclingList _giftScroll = null!, _specialGiftScroll = null!;

    static TribeRepository Sheet => DataRepository.Instance.Tribes;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _giftScroll = Part<RecyclingList>("RewardList");
        _giftScroll.Fill += (i, row) => row.Get<UI_TribeGiftRewardItem>()!.SetInfo(i + 1);
        _specialGiftScroll = Part<RecyclingList>("SpecialRewardList");
        _specialGiftScroll.Fill += (i, row) => row.Get<UI_TribeSpecialGiftRewardItem>()!.SetInfo(i + 1);
        GetButton(Buttons.GiftRewardTableBtn).AddButtonEvent(() => SelectTab(false));
        GetButton(Buttons.SpecialGiftTableBtn).AddButtonEvent(() => SelectTab(true));
    }

    public override void Init()
    {
        base.Init();
        SelectTab(false);
    }

    public void SelectTab(bool isSpecial)
    {
        GetButton(Buttons.GiftRewardTableBtn).Object.Rect!.Size = new(isSpecial ? OtherSide : ChosenSide);
        GetButton(Buttons.SpecialGiftTableBtn).Object.Rect!.Size = new(isSpecial ? ChosenSide : OtherSide);
        GetTextMesh(Texts.TitleText).Say(isSpecial ? "tribe_specialgift_box" : "tribe_gift_box");
        GetTextMesh(Texts.InfoText).Say(isSpecial ? "tribe_specialgift_reward_info" : "tribe_gift_reward_info");
        _giftScroll.Object.Parent!.Active = !isSpecial;
        _specialGiftScroll.Object.Parent!.Active = isSpecial;
        if (isSpecial) _specialGiftScroll.Init(Sheet.TribeSpecialGiftRewardTable.Count);
        else _giftScroll.Init(Sheet.TribeGiftRewardTable.Count);
    }
}
