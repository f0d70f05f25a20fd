using System.Collections;

namespace Game;

/// <summary>What has come in the crate, and what is on its way. It starts over each day.</summary>
public class DailySupply_Popup : UI_Popup, ISkinable
{
    public enum Buttons { TipBtn, PingToggleBtn, ClaimBtn, BG }
    public enum Texts { AchieveTime, AchieveTimeText, ResetTimer, ClaimDoneText, EasterEggText, SupplyArrivedText }
    public enum Images { TouchGuard, Progress }
    public enum Animators { Art }
    public enum Transforms { Content }

    const float BubbleHeight = 190;

    readonly List<UI_DailySupplyItem> items = [];
    ScrollView scrollRect = null!;
    Image frontBody = null!, backBody = null!;
    RewardBubble? currentBubble;
    Tween? _scrolling;

    /// <summary>For a crate that has come, and for one that has not.</summary>
    [FromTemplate] Sprite[] _claimSpr = [];

    /// <summary>Seconds.</summary>
    public float ScrollDuration { get; set; } = 0.5f;

    public HomeSkinType _homeSkinType => HomeSkinType.dailysupply;

    SceneObject contentPanel => scrollRect.Content;

    static SupplyData Supply => DataRepository.Instance.SupplyData;

    static int Progress => Me.DailyCount.SupplyProgress;

    static bool IsAllClaimed => Progress >= Supply.SupplyRewards.Count;

    Animator Art => Get<Animator>(Animators.Art)!;

    public override void Init()
    {
        base.Init();
        Services.Game.AddSkinable(this);
        ChangeSkin_Default();
    }

    public override void FirstSetting()
    {
        base.FirstSetting();
        for (var i = 0; i < Supply.SupplyRewards.Count; i++)
        {
            var (index, item) = (i, Assets.Instantiate(nameof(UI_DailySupplyItem), GetObject(Transforms.Content))!.Get<UI_DailySupplyItem>()!);
            item.Init(index, card => Claim(index, card));
            items.Add(item);
        }
        (backBody, frontBody) = (Part<Image>("BackBody"), Part<Image>("FrontBody"));
        scrollRect = Object.GetInChildren<ScrollView>()!;
        scrollRect.Changed += _ => CloseBubble();
        scrollRect.DragBegan += OnStartDrag;
        scrollRect.DragEnded += OnEndDrag;
        this.StartRoutine(ShowLastClaimed());

        GetButton(Buttons.TipBtn).AddButtonEvent(() => UI.ShowPopupUI<Tip_DailySupply_Popup>());
        var ping = GetButton(Buttons.PingToggleBtn);
        ping.ShowSwitch(Settings.DailySupplyPing);
        ping.AddButtonEvent(() => ping.ShowSwitch(Settings.DailySupplyPing = !Settings.DailySupplyPing));
        GetButton(Buttons.ClaimBtn).AddButtonEvent(() => Claim(0, null));
        GetButton(Buttons.BG).AddButtonEvent(CloseBubble);
        this.SetListener(GameObserverType.Data.DailySupply, UpdateUI);
        this.SetListener(GameObserverType.Game.TIMER, UpdateUI);
        UpdateUI();
    }

    public override void Reset()
    {
        base.Reset();
        Services.Game.RemoveSkinable(this);
    }

    public void ChangeSkin_Default()
    {
        if (Me.HomeSkin.GetData(_homeSkinType) is not { } skin) return;
        foreach (var (look, body) in new[] { backBody, frontBody }.Index()) Pictures.ApplyHomeSkinImage(body, _homeSkinType, skin.id, look);
    }

    public void UpdateUI()
    {
        foreach (var item in items) item.UpdateUI();
        GetTextMesh(Texts.ResetTimer).Say("quest_remaintime", TextUtils.GetRemainFormat(new TimeSpan(TimeManager.Instance.GetTomorrowRemain())));
        var left = Supply.GetRemainTime();
        GetButton(Buttons.ClaimBtn).Get<Image>()!.Sprite = _claimSpr[!IsAllClaimed && left <= TimeSpan.Zero ? 0 : 1];
        // It begins to shake early enough to open in time.
        Art.SetBool("Claimable", Supply.IsAchieveAvailable(Me, TimeSpan.FromSeconds(Art.Controller!.ClipLength("Claimable"))));
        if (IsAllClaimed)
        {
            ClaimedAllDone();
            return;
        }
        var hasCome = HasCome;
        GetTextMesh(Texts.ClaimDoneText).Object.Active = false;
        GetTextMesh(Texts.SupplyArrivedText).Object.Active = hasCome;
        GetTextMesh(Texts.AchieveTime).Object.Active = GetTextMesh(Texts.AchieveTimeText).Object.Active = !hasCome;
        GetTextMesh(Texts.AchieveTime).Text = TextUtils.GetRemainHourFormat2(left);
    }

    static bool HasCome => Supply.IsAchieveAvailable(Me, TimeSpan.Zero);

    public void ClaimedAllDone()
    {
        GetTextMesh(Texts.ClaimDoneText).Object.Active = true;
        GetImage(Images.Progress).Object.Active = false;
        foreach (var text in new[] { Texts.EasterEggText, Texts.AchieveTime, Texts.AchieveTimeText, Texts.SupplyArrivedText })
            GetTextMesh(text).Object.Active = false;
    }

    /// <summary>Whatever was pressed, the next crate is opened.</summary>
    public void Claim(int index, SceneObject? pos)
    {
        CloseBubble();
        if (IsAllClaimed) ClaimedAllDone();
        else if (HasCome)
        {
            if (IsGuarded) return;
            KeepGuard(true);
            Api.SupplyClaim().OnResult((ok, _) =>
            {
                if (ok) Receive(Progress - 1);
                else UpdateUI();
                KeepGuard(false);
            });
        }
        else if (pos != null && index == items.Count - 1) ShowRewardBubble(pos);
    }

    void Receive(int step)
    {
        var reward = Supply.SupplyRewards[step].GetCurrentReward();
        UI.StartNewsLetterEffect(reward);
        GameObserver.Call(GameObserverType.Data.DailySupply);
        MoveToIndex(step);
        Managers.Global.Event.SendEvent_DailySupplyClaim(step);
    }

    // --- What the last one holds is a secret

    public void ShowRewardBubble(SceneObject pos)
    {
        CloseBubble();
        if (Pictures.Instantiate("RewardBubble_Mystery", Object) is not { } bubble) return;
        currentBubble = bubble.Get<RewardBubble>();
        bubble.Position = pos.Position;
        bubble.LocalPosition += new Vector3(0, BubbleHeight, 0);
    }

    void CloseBubble()
    {
        if (currentBubble is { IsAlive: true }) currentBubble.Close();
        currentBubble = null;
    }

    // --- The row of crates

    IEnumerator ShowLastClaimed()
    {
        yield return null;
        MoveToIndex(Math.Max(Progress - 1, 0), immediately: true);
    }

    public void MoveToIndex(int index, bool immediately = false)
    {
        _scrolling?.Kill();
        var (from, to) = (scrollRect.Position01.X, PlaceOf(index));
        if (immediately) scrollRect.Position01 = new Vector2(to, 0);
        else _scrolling = Tweens.Value(this, ScrollDuration, done => scrollRect.Position01 = new Vector2(float.Lerp(from, to, done), 0)).Ease(Ease.InOutQuad);
    }

    /// <summary>Where the row stands when this one is in the middle.</summary>
    float PlaceOf(int index)
    {
        var (view, row, card) = (scrollRect.Object.Rect!.Width, contentPanel.Rect!.Width, items[index].Object);
        var middle = card.LocalPosition.X - card.Parent!.Child(0)!.LocalPosition.X + card.Rect!.Width / 2;
        return row <= view ? 0 : Math.Clamp((middle - view / 2) / (row - view), 0, 1);
    }

    void OnStartDrag()
    {
        _scrolling?.Kill();
        CloseBubble();
    }

    void OnEndDrag() => MoveToIndex(Enumerable.Range(0, items.Count).MinBy(index => Math.Abs(PlaceOf(index) - scrollRect.Position01.X)));
}
