namespace Game;

/// <summary>What the player has never seen before goes into the collection book.</summary>
public partial class NewUnit_Popup
{
    const string ReviewAsked = "StoreReview";

    static readonly string[] _tierTextKeys = ["normal", "rare", "epic", "unique", "legendary", "mystery", "limited", "eternal"];

    Tween? _collectionTw;

    static LocalDataManager News => Managers.Global.LocalData;

    /// <summary>Notes all new traits and names the one to be shown.</summary>
    static (Define.CollectionType Type, int Number)? CollectNewTraits(Skin skin)
    {
        (Define.CollectionType, int)? shown = null;
        var isLook = false;

        bool Add(CollectionType type, int id)
        {
            var known = Managers.Game!.Collection.Collections;
            if (known.HasCollection(type, id)) return false;
            known.AddCollection(type, id);
            Note(type, id);
            if (type == CollectionType.PatternColor) shown ??= ((Define.CollectionType)type, id);
            else (shown, isLook) = (((Define.CollectionType)type, id), true);
            return true;
        }

        if (skin.IsBodyMutation() && !Add(CollectionType.BodyColor, skin.BodyColorNum)) Add(CollectionType.BellyColor, skin.BellyColorNum);
        if (skin.IsPatternMutation())
        {
            Add(CollectionType.Pattern, skin.PatternNum);
            Add(CollectionType.PatternColor, skin.PatternColorNum);
        }
        if (skin.Skin_0 > 0) Add(CollectionType.SkinBody, skin.Skin_0);
        if (skin.Skin_1 > 0) Add(CollectionType.SkinHead, skin.Skin_1);
        if (skin.Skin_2 > 0) Add(CollectionType.SkinLeg, skin.Skin_2);
        if (isLook) AskForReview();
        return shown;
    }

    /// <summary>The book marks it as new until the player has looked at its page.</summary>
    static void Note(CollectionType type, int id)
    {
        string With(string list) => list == "" ? $"{id}" : $"{list},{id}";
        switch (type)
        {
            case CollectionType.BodyColor: News.NewCollection_BodyColor = With(News.NewCollection_BodyColor); break;
            case CollectionType.BellyColor: News.NewCollection_BellyColor = With(News.NewCollection_BellyColor); break;
            case CollectionType.Pattern: News.NewCollection_Pattern = With(News.NewCollection_Pattern); break;
            case CollectionType.PatternColor: News.NewCollection_PatternColor = With(News.NewCollection_PatternColor); break;
            case CollectionType.SkinBody: News.NewCollection_Skin_0 = With(News.NewCollection_Skin_0); break;
            case CollectionType.SkinHead: News.NewCollection_Skin_1 = With(News.NewCollection_Skin_1); break;
            case CollectionType.SkinLeg: News.NewCollection_Skin_2 = With(News.NewCollection_Skin_2); break;
        }
    }

    /// <summary>Once for each installation, at a happy moment.</summary>
    static void AskForReview()
    {
        if (Prefs.Has(ReviewAsked) || !Managers.Game!.Collection.Collections.HasCollection(CollectionType.SkinBody, 1)) return;
        Managers.Game.Game.ShowStoreReview();
        Prefs.SetInt(ReviewAsked, 1);
        Prefs.Save();
    }

    void ShowNewCollection(Define.CollectionType type, int number)
    {
        UI.GetSceneUI<UI_GameScene_Home>()?.ShowReddot_Collection();
        var tag = GetImage(Images.TierTag).Object;
        tag.Active = true;
        tag.LocalScale = new Vector3(0, 1, 1);
        tag.ScaleTo(1, 0.2f).Delay(Awe + RiseSeconds).Ease(Ease.OutBack);
        var collection = Managers.Game!.Collection;
        var tier = collection.GetTier((CollectionType)type, number);
        GetImage(Images.TierColor).Color = collection.GetTierColor(tier);
        GetTextMesh(Texts.TierText).Text = Managers.Global.Text.GetText(_tierTextKeys[(int)tier]);

        var badge = GetImage(Images.NewTag).Object;
        _collectionTw = Stamp(badge, () => _collectionTw = Pulse(badge));
    }

    void CloseNewCollection()
    {
        _collectionTw?.Kill();
        GetImage(Images.TierTag).Object.Active = false;
    }
}
