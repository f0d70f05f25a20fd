namespace Game;

/// <summary>One ranking from the first place down, with the own place below. What was fetched stays until the next one is made.</summary>
public abstract class RankingList<TKind, TRow> : UI_Popup where TKind : struct, Enum where TRow : class
{
    const float SlotHeight = 190;

    /// <param name="Tribe">The player's own at that time.</param>
    protected sealed record Page(List<TRow> Rows, int MyRank, int Score, DateTimeOffset Fetched, string? Tribe);

    readonly Dictionary<TKind, Page> rankingDatas = [];
    RecyclingList _list = null!;
    SceneObject _loading = null!, _content = null!;

    protected TKind currentType { get; private set; }

    protected SceneObject MyRow { get; private set; } = null!;

    protected Page? Current => rankingDatas.GetValueOrDefault(currentType);

    public override void FirstSetting()
    {
        base.FirstSetting();
        _list = Object.GetInChildren<RecyclingList>(inactive: true)!;
        _list.RowHeight = SlotHeight;
        _list.Fill += OnFillItem;
        (_loading, _content, MyRow) = (Part("LoadingImage"), Part("Content"), Part("MyRanking"));
        Part<Button>("ExitBtn").AddButtonEvent(Exit);
    }

    public void Setting(TKind type)
    {
        Managers.Global.Event.SendEvent_Ranking_Action($"{type}");
        Request(type);
    }

    void Request(TKind type)
    {
        currentType = type;
        ShowTitle();
        if (Current is { Rows.Count: > 0 } known && known.Tribe == Me.TribeId && Util.IsFresh(known.Fetched))
        {
            ShowRows(true);
            SetRankingUI();
            return;
        }
        _list.RecycleAll();
        ShowFirst(null);
        ShowRows(false);
        KeepGuard(true);
        Fetch(type).OnResult((ok, text) =>
        {
            if (!IsAlive) return;
            KeepGuard(false);
            if (!ok) return;
            var reply = Json.ReadObject(text);
            rankingDatas[type] = new(reply["rankings"]?.ToObject<List<TRow>>() ?? [], (int?)reply["myRank"] ?? 0, (int?)reply["score"] ?? 0,
                Util.FetchTime(TimeManager.CurrentTime), Me.TribeId);
            if (!type.Equals(currentType)) return;
            ShowRows(true);
            SetRankingUI();
        });
    }

    void ShowRows(bool isThere)
    {
        _loading.Active = !isThere;
        _content.Active = MyRow.Active = isThere;
    }

    public void SetRankingUI()
    {
        _list.StopMotion();
        _list.Init(Current?.Rows.Count ?? 0);
        ShowFirst(Current?.Rows.FirstOrDefault());
        SetMyRank();
    }

    void OnFillItem(int index, SceneObject row) => Fill(row, Current!.Rows[index]);

    protected abstract NetworkRequest Fetch(TKind type);
    protected abstract void ShowTitle();

    /// <summary>Nothing while the list is not there.</summary>
    protected abstract void ShowFirst(TRow? first);
    protected abstract void Fill(SceneObject row, TRow ranking);
    protected abstract void SetMyRank();
}
