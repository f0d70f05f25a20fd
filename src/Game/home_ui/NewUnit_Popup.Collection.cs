namespace Game;

/// <summary>What the player has never seen before goes into the collection book.</summary>
public partial class NewUnit_Popup
{
    const string ReviewAsked = "StoreReview";

    static readonly string[] _tierTextKeys = ["normal", "rare", "epic", "unique", "legendary", "mystery", "limited", "eternal"];

    Tween? _collectionTw;

    /// <summary>Notes all new traits and names the one to be shown. Of body and belly only one colour counts.</summary>
    static (CollectionType Type, int Id)? CollectNewTraits(Skin skin)
    {
        var known = Services.Collection.Collections;
        var found = new List<(CollectionType Type, int Id)>();
        foreach (var trait in Looks.GetTraits(skin))
        {
            if (known.HasCollection(trait.Type, trait.Id) || trait.Type == CollectionType.BellyColor && found.Count > 0) continue;
            known.AddCollection(trait.Type, trait.Id);
            Settings.AddNewCollection(trait.Type, trait.Id);
            found.Add(trait);
        }
        // A pattern's colour is shown when there is nothing else.
        var looks = found.FindAll(trait => trait.Type != CollectionType.PatternColor);
        if (looks.Count > 0) AskForReview();
        return looks.Count > 0 ? looks[^1] : found.Count > 0 ? found[0] : null;
    }

    /// <summary>Once for each installation, at a happy moment.</summary>
    static void AskForReview()
    {
        if (Prefs.Has(ReviewAsked) || !Services.Collection.Collections.HasCollection(CollectionType.SkinBody, 1)) return;
        Services.Game.ShowStoreReview();
        Prefs.SetInt(ReviewAsked, 1);
        Prefs.Save();
    }

    void ShowNewCollection(CollectionType type, int id)
    {
        UI.GetSceneUI<UI_GameScene_Home>().ShowReddot_Collection();
        var tag = GetImage(Images.TierTag).Object;
        tag.Active = true;
        tag.LocalScale = new Vector3(0, 1, 1);
        tag.ScaleTo(1, 0.2f).Delay(Awe + RiseSeconds).Ease(Ease.OutBack);
        var tier = Services.Collection.GetTier(type, id);
        GetImage(Images.TierColor).Color = Services.Collection.GetTierColor(tier);
        GetTextMesh(Texts.TierText).Say(_tierTextKeys[(int)tier]);

        var badge = GetImage(Images.NewTag).Object;
        _collectionTw = Stamp(badge, () => _collectionTw = Pulse(badge));
    }

    void CloseNewCollection()
    {
        _collectionTw?.Kill();
        GetImage(Images.TierTag).Object.Active = false;
    }
}
