namespace Game;

/// <summary>
/// A page of the album: a place for every trait there is, tier by tier. It lies above the book, which opens and closes it.
/// </summary>
public abstract class UI_CollectionPopup : UI_Popup
{
    public enum Images { Normal_BG, Rare_BG, Epic_BG, Unique_BG, Legendary_BG }
    public enum Texts { Normal_CountText, Rare_CountText, Epic_CountText, Unique_CountText, Legendary_CountText }

    const float Step = 280, Top = -50;
    const int Across = 3;
    static readonly Vector2 NewTagPlace = new(0, -50);

    readonly Dictionary<Define.CollectionTierType, List<(CollectionType Type, int Id)>> _tierIndexDic = [];
    readonly Dictionary<(CollectionType Type, int Id), UI_CollectZorvik> _uiCollectImages = [];
    ScrollView _scroll = null!;
    SceneObject _body = null!;
    Collection_Popup? _collectionPopup;

    /// <summary>The places of the page, in the order of the book's numbers.</summary>
    protected abstract IEnumerable<(CollectionType Type, int Id)> Entries { get; }

    /// <summary>Its tab in the book.</summary>
    protected abstract int TabIndex { get; }

    protected abstract void Draw(UI_CollectZorvik place, CollectionType type, int id);

    /// <summary>What can be guessed of a look that is still missing.</summary>
    protected virtual Sprite? Outline(CollectionType type, int id) => null;

    protected virtual Image LabelOf(Define.CollectionTierType tier) => GetImage((Images)tier);

    protected virtual Label CountOf(Define.CollectionTierType tier) => GetTextMesh((Texts)tier);

    public override void FirstSetting()
    {
        base.FirstSetting();
        _scroll = Object.Child(0)!.Get<ScrollView>()!;
        _body = _scroll.Content.Child(0)!;
        foreach (var entry in Entries)
        {
            var tier = Services.Collection.GetTier(entry.Type, entry.Id);
            if (!_tierIndexDic.TryGetValue(tier, out var entries)) _tierIndexDic[tier] = entries = [];
            entries.Add(entry);
        }
        _scroll.Content.Rect!.Size = new Vector2(900, GetLineCount() * Step - 40);
        SetLabelPos();
    }

    public override void Init()
    {
        base.Init();
        SpawnCollectionImage(_body);
        SettingUI([.. Entries.Select(entry => entry.Type).Distinct().SelectMany(Settings.TakeNewCollection, (type, id) => (type, id))]);
    }

    /// <summary>The page belongs to the book below it.</summary>
    public void SetCollectionPopup(Collection_Popup book) => _collectionPopup = book;

    public override void OnEscape() => _collectionPopup?.OnEscape();

    public override void Reset() => _collectionPopup?.OffReddot(TabIndex);

    // --- The places

    IEnumerable<(Define.CollectionTierType Tier, List<(CollectionType Type, int Id)> Entries)> Tiers =>
        _tierIndexDic.OrderBy(tier => tier.Key).Select(tier => (tier.Key, tier.Value));

    static int Rows(int entries) => (entries + Across - 1) / Across;

    /// <summary>Each tier takes a line for its name.</summary>
    public int GetLineCount() => Tiers.Sum(tier => Rows(tier.Entries.Count) + 1);

    protected virtual void SetLabelPos()
    {
        var line = 0;
        foreach (var (tier, entries) in Tiers)
        {
            LabelOf(tier).Object.Rect!.AnchoredPosition = new Vector2(0, Top - Step * line);
            line += Rows(entries.Count) + 1;
        }
    }

    void SpawnCollectionImage(SceneObject parent)
    {
        var line = 1;
        foreach (var (tier, entries) in Tiers)
        {
            foreach (var (i, entry) in entries.Index())
            {
                var place = Pictures.Instantiate("CollectZorvikUI", parent)!.Get<UI_CollectZorvik>()!;
                place.Object.Rect!.AnchoredPosition = new Vector2(Step * (i % Across - 1), Top - Step * (line + i / Across));
                if (!Me.Collections.HasCollection(entry.Type, entry.Id)) place.SetMissing(tier, entry.Id, Outline(entry.Type, entry.Id));
                _uiCollectImages[entry] = place;
            }
            line += Rows(entries.Count) + 1;
        }
    }

    // --- What has been found

    void SettingUI(HashSet<(CollectionType, int)> news)
    {
        news.RemoveWhere(entry => !Me.Collections.HasCollection(entry.Item1, entry.Item2));
        OpenAt(Tiers.SelectMany(tier => tier.Entries).Where(news.Contains).Select(entry => _uiCollectImages[entry]).FirstOrDefault());
        foreach (var (tier, entries) in Tiers)
        {
            var found = entries.FindAll(entry => Me.Collections.HasCollection(entry.Type, entry.Id));
            foreach (var entry in found) ShowCollection(entry, news.Contains(entry));
            CountOf(tier).Text = $"{found.Count}/{entries.Count}";
        }
    }

    /// <summary>The page begins with what the player has not seen yet.</summary>
    void OpenAt(UI_CollectZorvik? place)
    {
        var hidden = _scroll.Content.Rect!.Height - _scroll.Object.Rect!.Height;
        var above = place == null ? 0 : -place.Object.Rect!.AnchoredPosition.Y - Step;
        _scroll.Position01 = new(0, 1 - Math.Clamp(above / Math.Max(1, hidden), 0, 1));
    }

    void ShowCollection((CollectionType Type, int Id) entry, bool isNew)
    {
        var place = _uiCollectImages[entry];
        place.ActiveImage();
        place.SetName(Services.Collection.GetName(entry.Type, entry.Id));
        Draw(place, entry.Type, entry.Id);
        place.Setting(entry.Type, entry.Id);
        if (isNew) Pictures.Instantiate("CollectionNewTag", place.Object)!.Rect!.AnchoredPosition = NewTagPlace;
    }
}
