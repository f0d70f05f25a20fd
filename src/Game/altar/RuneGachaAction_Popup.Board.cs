/*
 * Lays out the distinct runes of a call on a board and offers further calls. ShowRuneTotal,
 * reached after the last card or by skipping the cards, fills the slots and reveals them one after
 * another, while a tap runs SkipTotalAction, which shows them at once. ShowFinalUI then brings the
 * buttons. From there OpenInner_Gacha asks, OnemoreGacha sends the call, and its reply opens the
 * next reveal. Slots are kept in _totalRuneSlots and used again, so Reset has to clear what a
 * showing left on.
 */
namespace Game;

/// <summary>All runes of the call side by side, and the way to the next call.</summary>
public partial class RuneGachaAction_Popup
{
    const int PerRow = 5;

    /// <summary>The title rises with each further row.</summary>
    const float TitleHeight = 300, TitleStep = 115;

    const float TagTurn = 30;
    static readonly Vector2 TagPlace = new(-70, 70);

    readonly List<UI_RuneSlot> _totalRuneSlots = [];
    SceneObject _totalResultSet = null!, _resourceSet = null!, _rewardTitleBG = null!;
    Tween? _totalActionSeq;

    static int Tickets => Me.GetItem(Define.ItemType.RuneSummonTicket);

    // --- The board

    void ShowRuneTotal()
    {
        CloseDetailResultUI();
        SetActiveAndEventToActionBtn(true, SkipTotalAction);
        GetImage(Images.DetailRuneImage).Object.Active = false;
        // The division is in whole numbers: 5 runes give 4 / 5 = 0 further rows and a height of
        // 300, 6 give one and 415, 11 give two and 530.
        _rewardTitleBG.Rect!.AnchoredPosition = new Vector2(0, Math.Max(0, _runeIds.Count - 1) / PerRow * TitleStep + TitleHeight);
        // Makes just the slots that are lacking: 10 runes with 7 slots at hand add 3. A negative
        // count adds none, and the surplus slots stay hidden.
        AddRuneSlotUI(_runeIds.Count - _totalRuneSlots.Count);
        foreach (var slot in _totalRuneSlots) slot.Object.Active = false;
        _resultIndex = _runeIds.Count;
        _totalResultSet.Active = true;

        var reveal = Tweens.Sequence(this);
        for (var i = 0; i < _runeIds.Count; i++)
        {
            // The callback runs later, when i has moved on, so it needs its own copy.
            var index = i;
            FillSlot(i, 0);
            // Starts lie 0.1 apart and each growth takes 0.3, so neighbours overlap. The buttons
            // come when the last slot starts to grow, not when it is done.
            reveal.Insert(i * 0.1, _totalRuneSlots[i].Object.ScaleTo(1, 0.3).Ease(Ease.OutBack).OnStart(() =>
            {
                ShowSlot(index);
                if (index == _runeIds.Count - 1) ShowFinalUI();
            }));
        }
        _totalActionSeq = reveal;
    }

    void AddRuneSlotUI(int count)
    {
        var group = FindChild("RuneSlotLayoutGroup");
        for (; count > 0; count--)
        {
            if (Pictures.Instantiate(nameof(UI_RuneSlot), group)?.Get<UI_RuneSlot>() is not { } slot) return;
            if (Pictures.Instantiate("CollectionNewTag", slot.Object) is { } tag)
            {
                // The tag has to stay the last child, because ShowSlot and Reset reach it as
                // Children[^1].
                tag.SetAsLastSibling();
                tag.LocalAngles = new Vector3(0, 0, TagTurn);
                tag.Rect!.AnchoredPosition = TagPlace;
                tag.Active = false;
            }
            slot.Object.Active = false;
            _totalRuneSlots.Add(slot);
        }
    }

    void FillSlot(int index, float scale)
    {
        var slot = _totalRuneSlots[index];
        slot.SetRuneInfo_CountIcon(_runeIds[index], _runeCountDict[_runeIds[index]], isActive: true);
        slot.OnActiveRuneInfoUI();
        slot.Object.LocalScale = new Vector3(scale);
    }

    void ShowSlot(int index)
    {
        var slot = _totalRuneSlots[index].Object;
        slot.Active = true;
        slot.Children[^1].Active = _newTagList.Contains(_runeIds[index]);
    }

    void SkipTotalAction()
    {
        // Killed first, or the remaining tweens would go on scaling slots that are set to full
        // size here.
        _totalActionSeq?.Kill();
        for (var i = 0; i < _runeIds.Count; i++)
        {
            FillSlot(i, 1);
            ShowSlot(i);
        }
        ShowFinalUI();
    }

    // --- Once more?

    void BindAgain()
    {
        GetButton(Buttons.InnerOnemoreCheckPopup).AddButtonEvent(CloseInner);
        GetButton(Buttons.OnemoreCancelBtn).AddButtonEvent(CloseInner);
        GetButton(Buttons.OnemoreGachaBtn).AddButtonEvent(() =>
        {
            // After a call of a hundred ShowFinalUI offers ten on this button, so the type has to
            // become Ten, or the question would ask for 100.
            if (_gachaType is GachaType.Hundred or GachaType.All) _gachaType = GachaType.Ten;
            OpenInner_Gacha(_gachaType);
        });
        // All turns into the number of tickets held, Hundred into a fixed 100.
        GetButton(Buttons.AllGachaBtn).AddButtonEvent(() => OpenInner_Gacha(Tickets <= Runes.MostCalled ? GachaType.All : GachaType.Hundred));
    }

    void ShowFinalUI()
    {
        SetActiveAndEventToActionBtn(false);
        _resourceSet.Active = true;
        GetTextMesh(Texts.RunePowderText).Text = $"{Me.GetItem(Define.ItemType.RunePowder)}";
        GetTextMesh(Texts.RuneSummonTicketText).Text = $"{Tickets}";
        if (_gachaType != GachaType.All)
        {
            var (more, all) = (_gachaType == GachaType.One ? 1 : 10, Math.Min(Tickets, Runes.MostCalled));
            Offer(Buttons.OnemoreGachaBtn, Texts.OnemoreGachaText, Texts.OnemoreGachaCountText, more, Tickets >= more);
            // After a ten call, 25 tickets bring both buttons and 7 bring this one alone. With
            // exactly 10 it is hidden, as it would repeat the other offer.
            Offer(Buttons.AllGachaBtn, Texts.AllGachaText, Texts.AllGachaCountText, all, Tickets >= 1 && Tickets != more);
        }
        Show(true, Buttons.OkBtn);
    }

    void Offer(Buttons button, Texts text, Texts price, int count, bool isShown)
    {
        GetTextMesh(text).Say("rune_gacha_count", $"{count}");
        GetTextMesh(price).Text = $"x {count}";
        Show(isShown, button);
    }

    void OpenInner_Gacha(GachaType type)
    {
        var count = type == GachaType.All ? Tickets : (int)type;
        GetTextMesh(Texts.NeedsTicketText).Text = $"{count}";
        GetTextMesh(Texts.GachaNotiText).Say("rune_gacha_noti", $"{count}");
        GetTextMesh(Texts.InnerCheckBtnText).Say("rune_gacha_count", $"{count}");
        GetButton(Buttons.OnemoreCheckBtn).AddButtonEvent(() => OnemoreGacha(count));
        OpenInner(GetButton(Buttons.InnerOnemoreCheckPopup));
    }

    void OnemoreGacha(int count)
    {
        CloseInner();
        Ask(Api.RuneGacha(count), (ok, text) =>
        {
            if (!ok) return;
            // On success this popup closes before Reveal opens the next showing with the same
            // _basePopup. On failure the board stays.
            ClosePopupUI();
            Altar_RuneShop_Popup.Reveal(text, _basePopup);
        });
    }

    public override void Reset()
    {
        // A reveal that ran on would activate slots again after the reset.
        _totalActionSeq?.Kill();
        _totalResultSet.Active = _resourceSet.Active = false;
        Show(false, Buttons.OkBtn, Buttons.OnemoreGachaBtn, Buttons.AllGachaBtn);
        SetActiveAndEventToActionBtn(false);
        foreach (var slot in _totalRuneSlots) slot.Object.Children[^1].Active = false;
        base.Reset();
    }
}
