namespace Game;

/// <summary>
/// An enormous egg full of prizes. It rattles until somebody taps it, and what was drawn jumps out onto a ring. The shop
/// that it stands in makes the draw and hands over the result.
/// </summary>
public partial class UI_Gacha : Component
{
    const double EnterSeconds = 1;

    Group _canvasGroup = null!;
    Button _claimButton = null!, _10moreGachaButton = null!, _openButton = null!;
    SceneObject touchGuard = null!;
    Animator _animator = null!;
    SceneObject[] _itemPools = [];
    Image _pickupBackground = null!, _uniquepPickupBackground = null!;
    Image[] _pickupImages = [], _uniquePickupImages = [];
    SceneObject _pickupEffect = null!, lightWall = null!;
    ParticleView uniqueParticle = null!;
    Label gacha10CostText = null!;
    Routine? _entering;

    [FromTemplate] string _animEnterName = "Enter", _animWaitName = "Wait", _animOpenName = "Open";

    List<Item> _items = [], _pickupItems = [];
    Item? _pickupItem, _uniqueItem;
    Func<bool>? _moreGacahFunc;
    Func<int>? _getShopPoint;
    Action? _onClick10MoreGacha;

    /// <summary>Somebody has tapped it.</summary>
    public bool IsOpen { get; set; }

    /// <summary>What can be tapped now.</summary>
    public Button NextButton => _openButton.Object.Active ? _openButton : _claimButton;

    protected override void OnCreate()
    {
        _canvasGroup = Get<Group>()!;
        (_claimButton, _10moreGachaButton, _openButton) = (Part<Button>("ClaimBtn"), Part<Button>("MoreBtn"), Part<Button>("OpenBtn"));
        (touchGuard, _animator) = (Part("EnterGuard"), Get<Animator>()!);
        _itemPools = [.. Part("Prizes").Children];
        (_pickupBackground, _uniquepPickupBackground) = (Part<Image>("PickupGround"), Part<Image>("UniqueGround"));
        (_pickupImages, _uniquePickupImages) = ([.. Part("PickupImages").GetAllInChildren<Image>()], [.. Part("UniqueImages").GetAllInChildren<Image>()]);
        (_pickupEffect, lightWall) = (Part("PickupStar"), Part("LightWall"));
        uniqueParticle = Part<ParticleView>("UniqueSparks");
        gacha10CostText = _10moreGachaButton.Object.GetInChildren<Label>(inactive: true)!;
        _claimButton.AddButtonEvent(() =>
        {
            Gain();
            Hide();
        });
        _openButton.AddButtonEvent(() =>
        {
            IsOpen = true;
            _openButton.Object.Active = false;
        });
    }

    // --- One draw

    bool IsPickup(Item item) => _pickupItem?.IsSameItem(item) == true || _pickupItems.Exists(item.IsSameItem);

    /// <returns>Whether something that everybody hopes for is among it.</returns>
    public bool InitItems(List<Item> items, Item pickupItem, List<Item>? pickupItems, Item? uniqueItem, Func<bool> moreGacahFunc, Action moreGacha,
        Func<int> getShopPoint)
    {
        (_items, _pickupItem, _pickupItems, _uniqueItem) = (items, pickupItem, pickupItems ?? _pickupItems, uniqueItem);
        (_moreGacahFunc, _onClick10MoreGacha, _getShopPoint) = (moreGacahFunc, moreGacha, getShopPoint);
        IsOpen = lightWall.Active = _pickupEffect.Active = _claimButton.Object.Active = _10moreGachaButton.Object.Active = false;
        _openButton.Object.Active = true;
        LayOut(isShown: false);
        foreach (var (item, place) in items.Zip(_itemPools))
        {
            Pictures.ApplyIconImage(place.Part<Image>("Icon"), item);
            place.Part("PickupGlow").Active = _pickupItems.Exists(item.IsSameItem);
        }
        foreach (var light in (Image[])[_pickupBackground, _uniquepPickupBackground, .. _pickupImages, .. _uniquePickupImages]) light.SetAlpha(0);
        return items.Exists(IsPickup);
    }

    void LayOut(bool isShown)
    {
        foreach (var (i, place) in _itemPools.Index())
        {
            place.Rect!.AnchoredPosition = PrizeRing.PlaceOf(i);
            place.Active = isShown;
        }
    }

    /// <summary>All places at once, for whoever draws them.</summary>
    public void ItemPreview() => LayOut(isShown: true);

    /// <param name="quickOpen">It is there already, for the next draw.</param>
    public void Show(bool quickOpen)
    {
        Object.Active = true;
        _canvasGroup.Alpha = quickOpen ? 1 : 0;
        if (!quickOpen) _canvasGroup.FadeTo(1, 0.2);
        _entering?.Stop();
        _entering = StartRoutine(Enter());
    }

    public void Hide() => Object.Active = false;

    /// <summary>What was drawn flies to where it is kept.</summary>
    void Gain()
    {
        foreach (var item in _items)
            if (item.Type == Define.ItemType.FlowerAmber) UI.StartDirectEffect(item);
            else UI.StartNewsLetterEffect(item);
    }

    void DrawMore()
    {
        Gain();
        _10moreGachaButton.Object.Active = _claimButton.Object.Active = false;
        _onClick10MoreGacha?.Invoke();
    }

    void OfferMore()
    {
        _claimButton.Object.Active = true;
        _10moreGachaButton.Object.Active = _onClick10MoreGacha != null && _moreGacahFunc?.Invoke() == true;
        gacha10CostText.Text = $"100<size=70%><color=#FFB600>({_getShopPoint?.Invoke()})</color></size>";
        _10moreGachaButton.AddButtonEvent(DrawMore);
    }
}
