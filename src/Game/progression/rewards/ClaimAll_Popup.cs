namespace Game;

/// <summary>
/// What a claim of everything brings, one picture for each kind. A tap beside it thinks better of it, but newcomers just want
/// their rewards.
/// </summary>
public class ClaimAll_Popup : UI_Popup
{
    public enum Images { Background }
    public enum Buttons { ClaimBtn }

    const int PerRow = 3;
    const float Width = 750, FirstRow = 280, NextRow = 230, ButtonGap = 130, PopSeconds = 0.2f;

    Button _selfButton = null!;
    bool _isPurchase;
    Tween? _backgroundTween, _claimBtnTween;

    SceneObject Background => GetImage(Images.Background).Object;

    SceneObject ClaimButton => GetButton(Buttons.ClaimBtn).Object;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _selfButton = Get<Button>()!;
        // The second half of a double tap on what opened this is no second thought.
        _selfButton.AddButtonEvent(() =>
        {
            if (_backgroundTween is { IsPlaying: true }) return;
            if (Me.IsNewcomer && !_isPurchase) GetButton(Buttons.ClaimBtn).Click();
            else Exit();
        });
    }

    public override void Init()
    {
        base.Init();
        _backgroundTween = Pop(Background, _backgroundTween);
        _claimBtnTween = Pop(ClaimButton, _claimBtnTween);
    }

    /// <summary>Collects as well, but what was bought stays packed, as it does after a tap beside it.</summary>
    public override void OnEscape()
    {
        if (_isPurchase) Exit();
        else Press(GetButton(Buttons.ClaimBtn));
    }

    static Tween Pop(SceneObject part, Tween? running)
    {
        running?.Kill();
        part.LocalScale = Vector3.Zero;
        return part.ScaleTo(1, PopSeconds).Ease(Ease.OutBack).Real();
    }

    /// <summary>Shows what there is and sends the request on a yes. The summary stays when that fails.</summary>
    public static void Ask(List<Item> items, Func<NetworkRequest> send, Action<List<Item>, string> onClaimed)
    {
        var summary = UI.ShowPopupUI<ClaimAll_Popup>();
        var isAsking = false;
        summary.SetItems(items, claimed =>
        {
            // A second tap would celebrate what is paid only once.
            if (isAsking) return;
            isAsking = true;
            var request = send();
            request.OnResult((ok, reply) =>
            {
                isAsking = false;
                if (ok) onClaimed(claimed, reply);
                if (ok || request.IsTooLate) summary.Exit();
            });
        }, isIapClaim: false);
    }

    /// <summary>Hands the merged list to the action. Whoever opened it closes it, once the server has paid.</summary>
    public void SetItems(List<Item> items, Action<List<Item>> onClaim, bool isIapClaim)
    {
        _isPurchase = isIapClaim;
        var merged = Managers.Global.Data.MergeItems(items);
        merged.RemoveAll(item => DataRepository.Event.ResourceWeekData.IsPoint(item.Type));
        foreach (var item in merged) Show(item, isIapClaim);

        var rows = Math.Max(1, (merged.Count + PerRow - 1) / PerRow);
        var height = FirstRow + NextRow * (rows - 1);
        Background.Rect!.SizeDelta = new Vector2(Width, height);
        ClaimButton.SetPositionY(-(height / 2 + ButtonGap));
        GetButton(Buttons.ClaimBtn).AddButtonEvent(() => onClaim(merged));
    }

    void Show(Item item, bool isIapClaim)
    {
        if (Pictures.Instantiate("ClaimAllItemImage", Background) is not { } icon) return;
        Pictures.ApplyIconImage(icon.GetInChildren<Image>()!, item);
        var label = icon.GetInChildren<Label>(inactive: true)!;
        if (isIapClaim && IsBoost(item.Type)) ShowDuration(label, item);
        else label.SayNumber($"x {Math.Max(1, item.Amount)}");
    }

    static bool IsBoost(Define.ItemType type) => type is Define.ItemType.Fever or (>= Define.ItemType.CoolTimeFever and <= Define.ItemType.MovingSpeedFever);

    public static void ShowDuration(Label label, Item item) => label.SayWords(DurationOf(item));

    /// <summary>In words, for the lengths that are sold.</summary>
    public static string DurationOf(Item item) => item is not FeverItem fever ? "" : fever.Day switch
    {
        0 => Words.GetText("everlast"),
        1 or 3 or 7 => Words.GetText($"day{fever.Day}"),
        _ => "",
    };

    public override void Exit()
    {
        if (!IsAlive) return;
        foreach (var icon in Background.Children.ToList()) Pictures.Destroy(icon);
        ClosePopupUI();
    }
}
