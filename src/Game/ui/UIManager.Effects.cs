namespace Game;

/// <summary>What the player gains flies to where it is counted.</summary>
public partial class UIManager
{
    /// <summary>A boost is shown as the one that runs, whatever it came as.</summary>
    static readonly Dictionary<Define.FeverType, Define.ItemType> Boosts = new()
    {
        [Define.FeverType.Mutation] = Define.ItemType.MutationRateFever,
        [Define.FeverType.CoolTime] = Define.ItemType.CoolTimeFever,
        [Define.FeverType.Food] = Define.ItemType.MeatFever,
        [Define.FeverType.MovingSpeed] = Define.ItemType.MovingSpeedFever,
    };

    UI_ItemEffect? _itemEffectCanvas;

    UI_ItemEffect? Effects
    {
        get
        {
            if (_itemEffectCanvas is not { IsAlive: true })
                _itemEffectCanvas = Pictures.Instantiate(nameof(UI_ItemEffect))?.Get<UI_ItemEffect>();
            _itemEffectCanvas?.Object.Active = true;
            return _itemEffectCanvas;
        }
    }

    static Define.ItemType TypeOf(Item item) => item is FeverItem fever ? Boosts.GetValueOrDefault(fever.FeverType, item.Type) : item.Type;

    static Define.EggType EggOf(Item item) => (item as EggItem)?.EggType ?? Define.EggType.NORMAL;

    public void StartDirectEffect(Define.ItemType type, Define.EggType eggType = Define.EggType.NORMAL, int emojiId = 0, Action? action = null) =>
        Effects?.StartDirectEffect(type, action, eggType, emojiId);

    public void StartDirectEffect(Item item)
    {
        if (item is HomeSkinItem skin) Effects?.StartDirectEffect(skin, null);
        else StartDirectEffect(item.Type, EggOf(item), (item as EmojiItem)?.EmojiId ?? 0);
    }

    /// <summary>All that a purchase brings.</summary>
    public void StartDirectEffect(List<Item> contents)
    {
        foreach (var item in contents)
            StartDirectEffect(TypeOf(item), EggOf(item), (item as EmojiItem)?.EmojiId ?? 0);
    }

    public void StartDirectEffect_TribeBeta(Define.TribeBetaPointType type) => Effects?.StartBetaPointEffect(type);

    public void StartNewsLetterEffect(Define.ItemType type, Define.EggType eggType = Define.EggType.NORMAL, Action? action = null) =>
        Effects?.StartNewsLetterEffect(type, eggType, action);

    public void StartNewsLetterEffect(Item item)
    {
        if (item is HomeSkinItem) StartDirectEffect(item);
        else StartNewsLetterEffect(TypeOf(item), EggOf(item));
    }

    /// <summary>Looks, emojis and passes are shown by the screens that give them.</summary>
    public void StartClaimEffect(Item? item)
    {
        if (item is not (null or HomeSkinItem or EmojiItem or LevelPassItem)) StartNewsLetterEffect(item);
    }

    public void StartInventoryEffect(Define.ItemType type) => Effects?.StartInventoryEffect(type);

    public void StartSpriteEffect(Sprite? spr, Vector2 screenPos, Action? onComplete = null) => Effects?.StartSpriteEffect(spr, screenPos, onComplete);

    public void ShowAddUnitCountUIEffect() => Effects?.StartAddUnitCountEffect();

    public void CloseUIEffect() => _itemEffectCanvas?.Object.Active = false;

    /// <summary>Explains an item beside the button that shows it.</summary>
    public void ShowItemInfoPanel(Button btn, Define.ItemType itemType)
    {
        var (texts, key) = (Words, $"{itemType}".ToLowerInvariant());
        if (!texts.HasText(key) || !texts.HasText(key + "_iteminfo")) return;
        if (Pictures.Instantiate(nameof(UI_ItemInfoPanel), btn.Object.GetInParent<Canvas>()!.Object)?.Get<UI_ItemInfoPanel>() is not { } panel) return;
        panel.SetItem(itemType);
        panel.MoveToScreenCenterBasedOnCurrentParent(btn.Object.Position, Math.Min(btn.Object.Rect!.Height * 0.35f, 100));
    }

    // --- Flags of tribe rankings

    public static Sprite? GetTribeRankingThemaPlagImage(TribeDefine.Season season) =>
        Pictures.Load<Sprite>(season == TribeDefine.Season.Undead ? "Rank_Flag_Undead" : "Rank_Flag_Tri");

    public static Sprite? GetTribeRankingPlagImamge(Define.TribeLeaderBoardType type)
    {
        return Constants.rankingTribeThema.TryGetValue(type, out var season)
            ? GetTribeRankingThemaPlagImage(season)
            : Pictures.GetRankingPlag(Constants.rankingTribeSortType[type]);
    }
}
