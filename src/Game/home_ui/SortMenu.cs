namespace Game;

/// <summary>The order of a list: a button that names it, one that turns it round, and the menu of all orders. It is remembered.</summary>
public abstract class SortMenu<T> : UI_Base where T : struct, Enum
{
    Menu _menu = null!;

    /// <summary>Another order, or the other direction.</summary>
    public event Action? OnChanged;

    /// <summary>The orders with their buttons and their words.</summary>
    protected abstract (T Type, Enum Button, string Key)[] Keys { get; }

    protected abstract T Current { get; set; }

    protected abstract bool IsDescending { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _menu = new Menu(Get<Button>()!, Part("SortBtnSet"));
        Part<Button>("SortBtn").AddButtonEvent(() => _menu.Toggle());
        Part<Button>("AscendingBtn").AddButtonEvent(OnAscendingSort);
        foreach (var (type, button, _) in Keys) GetButton(button).AddButtonEvent(() => OnSort(type));
    }

    public void RefreshUI()
    {
        RefreshSortText(Current);
        RefreshAscendingBtn();
    }

    public void RefreshSortText(T type)
    {
        if (Keys.FirstOrDefault(key => key.Type.Equals(type)).Key is { } text) Part<Label>("SortText").Say(text);
    }

    public void RefreshAscendingBtn() =>
        Part<Button>("AscendingBtn").Get<Overlay>()!.Sprite = Pictures.Load<Sprite>(IsDescending ? "DescendingImage" : "AscendingImage");

    public void OnOffExitBtn(bool isOn) => _menu.Show(isOn);

    public void OnSort(T type)
    {
        OnOffExitBtn(false);
        if (type.Equals(Current)) return;
        Current = type;
        Change();
    }

    public void OnAscendingSort()
    {
        IsDescending = !IsDescending;
        Change();
    }

    void Change()
    {
        RefreshUI();
        OnChanged?.Invoke();
    }
}
