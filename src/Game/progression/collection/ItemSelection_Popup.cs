using System.Globalization;
using System.Text.RegularExpressions;

namespace Game;

/// <summary>Changes vouchers into one thing of a choice, several at a time.</summary>
public partial class ItemSelection_Popup : UI_Popup
{
    public enum Buttons { ClaimBtn, BGExitBtn, MinusBtn, PlusBtn }
    public enum Images { Panel, CheckImage, UseItemImage, TouchGuard }
    public enum Texts { ItemNameText }

    /// <summary>The voucher, and what it is to become.</summary>
    readonly record struct SelectInfo(Define.ItemType UseType, int RewardIndex, Item? RewardItem);

    const int PerRow = 3, MostFlying = 10;
    const float Width = 750, FirstRow = 280, NextRow = 230, Middle = 560, Chosen = 1.3f, CheckSize = 0.8f;

    [GeneratedRegex("[^0-9]")]
    private static partial Regex NoDigit { get; }

    Slider _countSlider = null!;
    TextInput _countInput = null!;
    SceneObject _backgroundRect = null!;
    SceneObject? _selectedButton;
    SelectInfo _selectInfo;
    int _countLimit;
    Inventory_Popup? _inventoryPopup;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _backgroundRect = Part("Background");
        _countSlider = Part<Slider>("Slider");
        _countInput = Part<TextInput>("CountInput");
        _countSlider.Whole = true;
        _countSlider.Min = 1;
        _countSlider.Changed += value => _countInput.SetQuietly($"{(int)value}");
        _countInput.Changed += text => _countInput.SetQuietly(NoDigit.Replace(text, ""));
        _countInput.Ended += text =>
        {
            if (long.TryParse(text, CultureInfo.InvariantCulture, out var count)) _countSlider.Value = Math.Clamp(count, 1, _countLimit);
            _countInput.SetQuietly($"{(int)_countSlider.Value}");
        };
        GetButton(Buttons.ClaimBtn).AddButtonEvent(Select);
        GetButton(Buttons.MinusBtn).AddButtonEvent(() => AddCount(-1));
        GetButton(Buttons.PlusBtn).AddButtonEvent(() => AddCount(1));
    }

    /// <summary>Which bag to bring up to date afterwards.</summary>
    public void SetInventoryPopup(Inventory_Popup inventory) => _inventoryPopup = inventory;

    public void SetItems(Define.ItemType useType)
    {
        var rewards = DataRepository.Instance.SelectionItemData.SelectionRewardList.GetValueOrDefault((int)useType) ?? [];
        _selectInfo = new SelectInfo(useType, -1, null);
        _countLimit = Me.GetItem(useType);
        _countSlider.Max = _countLimit;
        _countInput.SetQuietly($"{(int)_countSlider.Value}");
        foreach (var (index, reward) in rewards.Index())
        {
            if (Pictures.Instantiate(nameof(UI_SelectionItemButton), _backgroundRect)?.Get<UI_SelectionItemButton>() is not { } choice) continue;
            choice.SetInfo(reward);
            choice.Button.AddButtonEvent(() => OnClickSelectionItem(index, reward, choice.Object));
        }
        var height = FirstRow + NextRow * Math.Max(0, (rewards.Count + PerRow - 1) / PerRow - 1);
        _backgroundRect.Rect!.SizeDelta = new Vector2(Width, height);
        _backgroundRect.Rect.AnchoredPosition = new Vector2(0, (height - Middle) * -0.5f);
        GetImage(Images.UseItemImage).Sprite = Pictures.GetItemSprite(useType);
    }

    void OnClickSelectionItem(int index, Item reward, SceneObject button)
    {
        _selectedButton?.LocalScale = Vector3.One;
        _selectedButton = button;
        button.LocalScale = new Vector3(Chosen);
        _selectInfo = _selectInfo with { RewardIndex = index, RewardItem = reward };

        var check = GetImage(Images.CheckImage).Object;
        check.SetParent(button, keepWorld: false);
        check.Rect!.AnchoredPosition = Vector2.Zero;
        check.LocalScale = new Vector3(CheckSize);
        check.Active = true;
        GetTextMesh(Texts.ItemNameText).SayWords(Words.GetItemName(reward));
        GetTextMesh(Texts.ItemNameText).Object.Active = true;
        GetButton(Buttons.ClaimBtn).Interactable = true;
    }

    void AddCount(int step) => _countSlider.Value = Math.Clamp(_countSlider.Value + step, 1, _countLimit);

    void Select()
    {
        if (_selectInfo.RewardItem is not { } reward) return;
        var count = (int)_countSlider.Value;
        KeepGuard(true);
        Api.UseSelectionItem(_selectInfo.UseType, _selectInfo.RewardIndex, count).OnResult((ok, _) =>
        {
            if (!IsAlive) return;
            KeepGuard(false);
            if (!ok) return;
            for (var i = 0; i < Math.Clamp(count, 1, MostFlying); i++)
                UI.StartNewsLetterEffect(reward.Type, (reward as EggItem)?.EggType ?? Define.EggType.NORMAL);
            if (_inventoryPopup is { IsAlive: true }) _inventoryPopup.UseItemRefresh();
            Exit();
        });
    }
}
