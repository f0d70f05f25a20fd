namespace Game;

/// <summary>What has happened on the map, the newest first, and the way to the alerts about it.</summary>
public class TribeLog_Popup : UI_Popup
{
    const float RowHeight = 181;

    public enum Buttons { BGExitBtn, NotiBtn, TipBtn }
    public enum Images { TouchGuard, BG }
    public enum GameObjects { TribeLogParent }

    RecyclingList _logScroll = null!;
    List<FieldInboxMessage> _news = [];

    public override void FirstSetting()
    {
        base.FirstSetting();
        _logScroll = Part<RecyclingList>("TribeLog");
        _logScroll.HeightOf = _ => RowHeight;
        _logScroll.Fill += (i, row) => OnFillLog(i, row.Get<UI_TribeLogBtn>()!);
        GetButton(Buttons.NotiBtn).AddButtonEvent(ShowTribeNotiPopup);
        GetButton(Buttons.TipBtn).AddButtonEvent(() => UI.ShowPopupUI<Tip_TribeLog_Popup>());
        TribeLogSort.OnLogTypeChanged.Listen(this, Choose);
        this.SetListener(GameObserverType.Data.FieldInboxMessages, () => RefreshUI(keepRefresh: true));
    }

    public override void Init()
    {
        base.Init();
        RefreshUI(keepRefresh: false);
    }

    void Choose(TribeDefine.TribeLogType type) => RefreshUI(keepRefresh: false);

    void RefreshUI(bool keepRefresh)
    {
        var isAll = TribeLogSort.Chosen == TribeDefine.TribeLogType.TribeServerLog;
        _news = [.. Me.FieldInboxMessages.Where(message => isAll || message.IsOfTribe()).OrderByDescending(message => message.GetDate())];
        if (keepRefresh) _logScroll.Refresh(_news.Count);
        else _logScroll.Init(_news.Count);
    }

    void OnFillLog(int index, UI_TribeLogBtn row)
    {
        var news = _news[index];
        row.StateLogImg.Sprite = Pictures.Load<Sprite>($"{news.InboxType}_Icon");
        row.TribeLogText.Say(news.TitleKey);
        row.DateLogText.Text = news.GetDateText();
        row.TilePosLogText.Text = news.Data?.FirstOrDefault(detail => detail.Key.EndsWith("Position", StringComparison.Ordinal)).Value ?? "";
    }

    static void ShowTribeNotiPopup() => UI.ShowPopupUI<TribeNoti_Popup>();
}
