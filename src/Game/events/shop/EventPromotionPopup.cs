using System.Collections;

namespace Game;

/// <summary>A chain of four packs on the first days of an event. The popup shows the first one that the player has not bought.</summary>
public abstract class EventPromotionPopup : UI_Popup
{
    public enum Buttons { PurchaseBtn, BG }
    public enum Images { TouchGuard, Frame, Title, Line }
    public enum Texts { TimerText, OriginPriceText, PromoPriceText, WorthText, TitleText }

    /// <param name="OriginPriceOf">The product whose price stands crossed out beside it.</param>
    /// <param name="Worth">In percent.</param>
    protected sealed record Step(string Product, string OriginPriceOf, int Worth);

    const float Swap = 0.3f;

    static readonly TimeSpan _window = TimeSpan.FromDays(3);

    protected abstract EventType Event { get; }

    protected abstract string NameKey { get; }

    protected abstract Step[] Steps { get; }

    protected int Current { get; private set; }

    bool IsOngoing => DataRepository.Event.IsOngoing(Event);

    /// <summary>Of each step: those of the page, of the rewards, of their edge and of the places in them.</summary>
    protected virtual string[][] Colors { get; } =
    [
        ["#FEEDC6", "#FDEAB7", "#FEA440", "#FFB75D"],
        ["#FFE1C9", "#FFD5B6", "#F18945", "#FA9751"],
        ["#FFD3C9", "#FFB9A7", "#FD6955", "#FF7664"],
        ["#F1D2FF", "#EABFFF", "#BA63E2", "#BE6EE7"],
    ];

    /// <summary>Shows what is in a pack, and paints itself.</summary>
    protected abstract void ShowGoods(List<Item> goods);

    protected void Paint(Image page, Image rewards, Image edge, IEnumerable<Image> places)
    {
        var colors = Colors[Current].Select(Util.HtmlToColor).ToArray();
        (page.Color, rewards.Color, edge.Color) = (colors[0], colors[1], colors[2]);
        foreach (var place in places) place.Color = colors[3];
    }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.BG).AddButtonEvent(Exit);
        GetButton(Buttons.PurchaseBtn).AddButtonEvent(() =>
        {
            if (IsOngoing) Managers.PurchaseProduct(Steps[Current].Product);
            else
            {
                Exit();
                UI.ShowTextNotify("event_mbr_claim_invalid");
            }
        });
    }

    public override void Init()
    {
        base.Init();
        UpdateTimer();
        Refresh();
        this.SetListener(GameObserverType.Game.TIMER, UpdateTimer);
        this.SetListener(GameObserverType.Event.ON_DATA_UPDATE, UpdateUI);
    }

    void UpdateTimer() =>
        GetTextMesh(Texts.TimerText).Text = TextUtils.GetRemainHourFormat2(Settings.EventPromotionStart[Event] + _window - TimeManager.CurrentTime);

    int NextStep => Array.FindIndex(Steps, step => (UserEvent.Instance.GetUserEvent(Event)?.GetIAPPurchaseCount(step.Product) ?? 0) < 1);

    void UpdateUI()
    {
        if (!IsOngoing) Exit();
        else if (NextStep >= 0 && NextStep != Current) StartRoutine(Change());
    }

    /// <summary>One pack goes, the next one comes.</summary>
    IEnumerator Change()
    {
        KeepGuard(true);
        yield return Panel.ScaleTo(0, Swap).Ease(Ease.InBack);
        Refresh();
        yield return Panel.ScaleTo(1, Swap).Ease(Ease.OutBack);
        KeepGuard(false);
    }

    void Refresh()
    {
        Current = Math.Max(0, NextStep);
        var step = Steps[Current];
        GetTextMesh(Texts.TitleText).Text = $"{Words.GetText(NameKey)} {TextUtils.Number09ToRoman(Current + 1)}";
        GetTextMesh(Texts.OriginPriceText).Text = TextUtils.GetProductLocalPrice(step.OriginPriceOf);
        GetTextMesh(Texts.PromoPriceText).Text = TextUtils.GetProductLocalPrice(step.Product);
        GetTextMesh(Texts.WorthText).Text = $"{step.Worth}%";
        GetImage(Images.Title).Sprite = Pictures.Load<Sprite>($"Event_Promotion_Title_{Current}");
        GetImage(Images.Frame).Sprite = Pictures.Load<Sprite>($"Event_Promotion_Frame_{Current}");
        GetImage(Images.Line).Sprite = Pictures.Load<Sprite>($"Event_Promotion_Progress_{Current}");
        ShowGoods(DataRepository.Instance.IAPData.IAP.GetValueOrDefault(step.Product, []));
    }
}
