namespace Game;

/// <summary>Resources for others of the same worth: what the player wants, and what is given for it.</summary>
public class ResourceWeek_Shop : UI_Page
{
    public enum Buttons { ClaimBtn }
    public enum Texts { ValueText, ClaimableItemCount }
    public enum Images { OutputItemImage }

    readonly List<ResourceWeekExchangeSlot> slots = [];
    readonly List<ResourceWeekExchangeBtn> selectBtns = [];

    /// <summary>What is given, of each resource.</summary>
    readonly Dictionary<Define.ItemType, int> _exchangeableItemType = [];

    SceneObject _inputGrid = null!, _valueGrid = null!;
    Define.ItemType currentType;
    ResourceWeekExchangeBtn? selectedBtn;
    bool _isExchanging;

    static ResourceWeekData Data => DataRepository.Event.ResourceWeekData;

    int currentItemValue => Data.ResourceWeekItemValues.GetValueOrDefault(currentType);

    /// <summary>What comes back for it.</summary>
    int claimableItemcount => Data.Exchange(_exchangeableItemType, currentType);

    public override void FirstSetting()
    {
        base.FirstSetting();
        var choices = Part("ShopGrid");
        (_inputGrid, _valueGrid) = (Part("InputGrid"), Part("ValueGrid"));
        GetButton(Buttons.ClaimBtn).AddButtonEvent(Claim);
        foreach (var type in Data.ResourceWeekItemValues.Keys)
        {
            _exchangeableItemType[type] = 0;
            var button = Pictures.Instantiate(nameof(ResourceWeekExchangeBtn), choices)!.Get<ResourceWeekExchangeBtn>()!;
            button.Setting(type, () => Select(button));
            selectBtns.Add(button);
            var row = Pictures.Instantiate(nameof(ResourceWeekValueSlot), _valueGrid)!.Get<ResourceWeekValueSlot>()!;
            row.Setting(type);
        }
    }

    public override void Init()
    {
        base.Init();
        Select(selectBtns[0]);
        this.SetListener(GameObserverType.Data.OnChangeExchangeItemCount, UpdateUI);
    }

    void Select(ResourceWeekExchangeBtn button)
    {
        selectedBtn?.UnSelect();
        selectedBtn = button;
        button.Select();
        CreateSliders(button.ItemType);
    }

    /// <summary>Begins anew, for another resource.</summary>
    public void CreateSliders(Define.ItemType output)
    {
        foreach (var slot in slots) Pictures.Destroy(slot.Object);
        slots.Clear();
        foreach (var type in _exchangeableItemType.Keys.ToList()) _exchangeableItemType[type] = 0;
        currentType = output;
        foreach (var type in _exchangeableItemType.Keys)
            if (type != output) SettingInputSlot(type);
        GetImage(Images.OutputItemImage).Sprite = Pictures.GetItemSprite(output, Define.EggType.NORMAL);
        GetTextMesh(Texts.ValueText).Say("exchange_value", $"{currentItemValue}");
        UpdateUI();
    }

    void SettingInputSlot(Define.ItemType input)
    {
        var slot = Pictures.Instantiate("ResourceExchange_InputSlot", _inputGrid)!.Get<ResourceWeekExchangeSlot>()!;
        slots.Add(slot);
        slot.Setting(input, currentItemValue, OnChangeExchangeItem);
    }

    public void OnChangeExchangeItem(Define.ItemType type, int amount)
    {
        if (!_exchangeableItemType.ContainsKey(type)) return;
        _exchangeableItemType[type] = amount;
        GameObserver.Call(GameObserverType.Data.OnChangeExchangeItemCount);
    }

    public void UpdateUI() => GetTextMesh(Texts.ClaimableItemCount).Text = $"{claimableItemcount}";

    void Claim()
    {
        if (!DataRepository.Event.IsOngoing(EventType.ResourceWeek)) UI.ShowTextNotify("resource_exchange_invaild");
        else if (Data.availableResourceExchange != 1) UI.ShowTextNotify("event_resource_unavilable_exchange");
        else if (claimableItemcount > 0 && !_isExchanging) Exchange(currentType);
    }

    void Exchange(Define.ItemType output)
    {
        _isExchanging = true;
        Api.ResourceExchange(_exchangeableItemType, output).OnResult((ok, _) =>
        {
            _isExchanging = false;
            if (!ok) return;
            if (IsAlive) slots.ForEach(slot => slot.ResetUI());
            UI.StartDirectEffect(new Item(output, 1));
        });
    }

    public override void Close() { }
}
