namespace Game;

/// <summary>Icons of what the player gains, on their way to where it is counted. Those places stand in the template.</summary>
public class UI_ItemEffect : Component
{
    const double Pause = 0.25, Flight = 1, LetterSeconds = 0.4;

    /// <summary>Icons that start together don't hide each other.</summary>
    const int Scatter = 50;

    /// <summary>The middle of the screen belongs to the egg there.</summary>
    static readonly Vector2 BesideIncubator = new(200, -750);

    readonly HashSet<SceneObject> _flying = [];
    SceneObject _newsletter = null!;
    Tween? _newsletterOpenTw, _newsletterCloseTw;

    public int _effectCount => _flying.Count;

    protected override void OnCreate() => _newsletter = Object.Child(0)!;

    public void StartDirectEffect(Define.ItemType type, Action? action, Define.EggType eggType, int emojiId)
    {
        var sprite = type == Define.ItemType.Emoji ? Pictures.GetEmoji(emojiId)?.Sprites?.FirstOrDefault() : Pictures.GetItemSprite(type, eggType);
        var isAside = type == Define.ItemType.Bone && UI.IsShowPopup(popup => popup.HidesCounters);
        Fly(sprite, TargetOf(type), action, from: isAside ? BesideIncubator : default);
    }

    static string TargetOf(Define.ItemType type) => type switch
    {
        Define.ItemType.Food => "_foodTartgetPos",
        Define.ItemType.Bone => "_boneTartgetPos",
        Define.ItemType.Egg => "_eggTargetPos",
        Define.ItemType.Ammonite => "_normalShopTargetPos",
        Define.ItemType.Emoji => "ChatTargetPos",
        Define.ItemType.CoolTimeFever => "_cooltimeFeverTargetPos",
        Define.ItemType.MutationRateFever => "_mutationFeverTargetPos",
        Define.ItemType.MeatFever => "_meatFeverTargetPos",
        Define.ItemType.MovingSpeedFever => "_movingFeverTargetPos",
        Define.ItemType.GoldClaw or Define.ItemType.FlowerAmber => "_itemTargetPos_Home",
        _ => Services.Game.PlayType == Define.PlayType.Tribe ? "_itemTargetPos_Tribe" : "_itemTargetPos_Home",
    };

    public void StartDirectEffect(HomeSkinItem item, Action? action) => Fly(Pictures.GetItemSprite(item), "_HomeSkinTargetPos", action);

    /// <summary>From the very middle to a place that is measured from there.</summary>
    public void StartSpriteEffect(Sprite? spr, Vector2 screenPos, Action? onComplete) =>
        Fly(spr, screenPos, Vector2.Zero, onComplete);

    /// <summary>For what comes by mail. It flies even while the game stands still.</summary>
    public void StartNewsLetterEffect(Define.ItemType type, Define.EggType eggType, Action? action)
    {
        OpenNewsletter();
        Fly(Pictures.GetItemSprite(type, eggType), "_letterTargetPos", action, isReal: true);
    }

    public void StartInventoryEffect(Define.ItemType type) => Fly(Pictures.GetItemSprite(type), "InventoryTargetPos", null, isReal: true);

    public void StartAddUnitCountEffect() => Fly(Pictures.Load<Sprite>("UnitCount_Icon"), "_unitCountTargetPos", null);

    public void StartBetaPointEffect(Define.TribeBetaPointType type) => Fly(Pictures.Load<Sprite>(type switch
    {
        Define.TribeBetaPointType.TribeShop => "Tribe_TribePoint_Icon",
        Define.TribeBetaPointType.TribeRank => "Tribe_TribeRank_Icon",
        Define.TribeBetaPointType.PersonalShop => "Tribe_PersonalPoint_Icon",
        _ => "Tribe_PersonalRank_Icon",
    }), type is Define.TribeBetaPointType.TribeShop or Define.TribeBetaPointType.PersonalShop ? "ShopPointTargetPos" : "RankPointTargetPos", null);

    // --- The way

    void Fly(Sprite? sprite, string target, Action? action, Vector2 from = default, bool isReal = false)
    {
        var place = Object.ToLocal(Part<ItemGoal>(target).Place);
        from += new Vector2(Device.Random.Next(-Scatter, Scatter), Device.Random.Next(-Scatter, Scatter));
        Fly(sprite, new Vector2(place.X, place.Y), from, action, isReal);
    }

    /// <summary>Both ends are measured from the middle of the screen.</summary>
    void Fly(Sprite? sprite, Vector2 to, Vector2 from, Action? action, bool isReal = false)
    {
        if (Pictures.Instantiate("UI_ItemEffectIcon", Object) is not { } icon) return;
        _flying.Add(icon);
        icon.Get<Image>()!.Sprite = sprite;
        icon.LocalScale = Vector3.Zero;
        icon.Rect!.AnchoredPosition = from;

        Tweens.Sequence(icon).Append(icon.ScaleTo(1.5f, 0.3).Ease(Ease.OutBack)).Join(icon.ScaleTo(1, 1).Delay(Pause).Ease(Ease.InQuint)).Real(isReal);
        icon.Rect.AnchorTo(to, Flight).Delay(Pause).Ease(Ease.InBack).Real(isReal).OnComplete(() =>
        {
            CheckFinishedEffect(icon);
            action?.Invoke();
        });
    }

    /// <summary>The last one to land turns off the light.</summary>
    public void CheckFinishedEffect(SceneObject icon)
    {
        _flying.Remove(icon);
        Pictures.Destroy(icon);
        if (_effectCount > 0) return;
        if (_newsletter.Active) CloseNewsletter();
        else UI.CloseUIEffect();
    }

    // --- The letter

    public void OpenNewsletter()
    {
        _newsletterCloseTw?.Kill();
        if (_newsletterOpenTw is { IsPlaying: true }) return;
        if (!_newsletter.Active) _newsletter.LocalScale = Vector3.Zero;
        _newsletter.Active = true;
        _newsletterOpenTw = _newsletter.ScaleTo(1, LetterSeconds).Ease(Ease.OutBack).Real();
    }

    public void CloseNewsletter()
    {
        if (_newsletterCloseTw is { IsPlaying: true }) return;
        _newsletterCloseTw = _newsletter.ScaleTo(0, LetterSeconds).Ease(Ease.InBack).Real().OnComplete(() =>
        {
            _newsletter.Active = false;
            if (_effectCount == 0) UI.CloseUIEffect();
        });
    }
}
