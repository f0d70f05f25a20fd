namespace Game;

/// <summary>Sells a row of a level pass, or both rows together: what it brings, and what the player would have of it at once.</summary>
public class UI_PassButton : Component
{
    /// <summary>A picture and a number.</summary>
    sealed class ItemInfo(SceneObject place)
    {
        readonly Image _image = place.GetInChildren<Image>(inactive: true)!;
        readonly Label _text = place.GetInChildren<Label>(inactive: true)!;

        public void Show(Item? item)
        {
            place.Active = item != null;
            if (item == null) return;
            Pictures.ApplyIconImage(_image, item);
            _text.Text = TextUtils.FormatNumberWithUnits2(item.Amount);
        }
    }

    const LevelPassTierType AnyTier = LevelPassTierType.Tier2 | LevelPassTierType.Tier3;

    Image _purchaseImage = null!;
    Label _priceText = null!;
    Label? _discountText;
    ItemInfo? _mainItem;
    List<ItemInfo> _normalItems = [];
    SceneObject? _currentContent;
    LevelPassTierType _tierType;
    LevelPassData? _levelPassData;

    [FromTemplate] LevelPassType _passType;

    /// <summary>For the pass of an event.</summary>
    [FromTemplate] EventType _eventType;

    [FromTemplate] string _iapKey = "";

    /// <summary>Both rows together.</summary>
    [FromTemplate] bool _isPackage;

    /// <summary>Shown large.</summary>
    [FromTemplate] Define.ItemType _mainItemType;

    static EventData Calendar => DataRepository.Event;

    LevelPass? Pass => _passType != LevelPassType.EVENT ? LevelPasses.Of(Me, _passType)
        : Calendar.GetEventInValid(_eventType) is { } running ? UserEvent.Instance.GetMilestoneModule(running.Id)?.Milestone.LevelPass : null;

    List<LevelPassData> Rows => _passType != LevelPassType.EVENT ? LevelPasses.DataOf(_passType)
        : Calendar.GetEventInValid(_eventType)?.MetaData.MilestoneData?.LevelPassData ?? [];

    LevelPassTierType _funcTier => Pass?.Tier ?? LevelPassTierType.Tier1;

    /// <summary>Whoever has one of the rows pays too much for both.</summary>
    bool IsBought => _isPackage ? (_funcTier & AnyTier) != 0 : (_tierType & ~_funcTier) == 0;

    protected override void OnCreate()
    {
        AutoMatching();
        if (!DataRepository.Instance.IAPData.IAP.TryGetValue(_iapKey, out var goods))
        {
            Log.Error($"IAP Key Not Found : {_iapKey}");
            return;
        }
        _tierType = goods.OfType<LevelPassItem>().LastOrDefault()?.Tier ?? LevelPassTierType.Tier1;
        if (_tierType == LevelPassTierType.Tier1)
        {
            Log.Error($"Tier type not set for IAP key: {_iapKey}");
            return;
        }
        _priceText.Text = TextUtils.GetProductLocalPrice(_iapKey);
        var benefit = DataRepository.Instance.IAPAdditionalRepository.IAPAdditionalDatas.GetValueOrDefault(_iapKey)?.Benefit;
        _discountText?.Text = $"{benefit ?? 100}%";
        _levelPassData = Rows.Find(row => (_tierType & ~row.Tier) == 0);
        Init();
    }

    void AutoMatching()
    {
        _purchaseImage = Part<Image>("Purchase");
        _priceText = Part<Label>("PriceText");
        _discountText = FindChild<Label>("DiscountText");
        _currentContent = FindChild("CurrentContent");
        if (FindChild("MainItem") is { } main) _mainItem = new(main);
        if (FindChild("SubItems") is { } others) _normalItems = [.. others.Children.Select(place => new ItemInfo(place))];
    }

    void Init()
    {
        if (!_isPackage)
        {
            var items = MergedUpTo(int.MaxValue);
            if (items.Count > _normalItems.Count) Log.Error($"Too many items in tier {_tierType}");
            var main = items.Find(item => item.Type == _mainItemType);
            _mainItem?.Show(main);
            foreach (var (i, place) in _normalItems.Index()) place.Show(items.ElementAtOrDefault(i) is { } item && item != main ? item : null);
        }
        Get<Button>()!.AddButtonEvent_IAP(Buy, _iapKey, parent: FindChild("Btn"));
    }

    List<Item> MergedUpTo(int level) => Managers.Global.Data.MergeItems((_levelPassData?.RewardTable ?? []).Take(level).SelectMany(rewards => rewards));

    void Buy()
    {
        if (IsBought) UI.ShowTextNotify("pass_already_purchase");
        else if (_passType is LevelPassType.NORMALMBR2 or LevelPassType.NORMALMBR3 && Pass is not { Level: > 0 }) UI.ShowTextNotify("more_clear_normalmbr");
        else if (_passType == LevelPassType.EVENT) EventUtils.CheckPassWarn(_eventType, Purchase);
        else Purchase();
    }

    void Purchase() => Managers.PurchaseProduct(_iapKey);

    protected override void OnEnable()
    {
        UpdateUI();
        this.SetListener(GameObserverType.Event.ON_DATA_UPDATE, UpdateUI);
        this.SetListener(GameObserverType.Data.Quests, UpdateUI);
        this.SetListener(GameObserverType.Data.LevelPassData, UpdateUI);
    }

    protected override void OnDisable()
    {
        this.RemoveListener(GameObserverType.Event.ON_DATA_UPDATE);
        this.RemoveListener(GameObserverType.Data.Quests);
        this.RemoveListener(GameObserverType.Data.LevelPassData);
    }

    void UpdateUI()
    {
        _purchaseImage.Object.Active = IsBought;
        if (_isPackage || _currentContent == null) return;
        foreach (var place in _currentContent.Children.ToList()) Pictures.Destroy(place);
        var earned = MergedUpTo(Pass?.Level ?? 0);
        _currentContent.Parent!.Active = earned.Count > 0;
        foreach (var item in earned)
            if (Pictures.Instantiate("Pass_CurrentItem", _currentContent) is { } place) new ItemInfo(place).Show(item);
    }
}
