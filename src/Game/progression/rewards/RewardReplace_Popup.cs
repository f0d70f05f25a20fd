namespace Game;

/// <summary>Gifts that were left too long, and what the player gets instead.</summary>
public class RewardReplace_Popup : UI_Popup
{
    public enum Buttons { ClaimBtn, BGExitBtn }
    public enum Images { TouchGuard }

    SceneObject _prevContent = null!, _replaceContent = null!;
    Item[] _prevItems = [], _replaceItems = [];

    public override void FirstSetting()
    {
        base.FirstSetting();
        _prevContent = Part("PrevItems").Part("Content");
        _replaceContent = Part("ReplaceItems").Part("Content");
        GetButton(Buttons.ClaimBtn).AddButtonEvent(Exit);
    }

    public void SetItems(Item[] prevItems, Item[] replaceItems)
    {
        (_prevItems, _replaceItems) = (prevItems, replaceItems);
        Show(_prevContent, _prevItems);
        Show(_replaceContent, _replaceItems);
    }

    static void Show(SceneObject content, Item[] items)
    {
        foreach (var old in content.Children.ToList()) Pictures.Destroy(old);
        foreach (var item in items)
        {
            if (Pictures.Instantiate("RewardReplaceItem", content) is not { } icon) continue;
            Pictures.ApplyIconImage(icon.GetInChildren<Image>()!, item);
            icon.GetInChildren<Label>(inactive: true)!.Text = $"{item.Amount}";
        }
    }

    public override void Exit()
    {
        foreach (var item in _replaceItems) UI.StartDirectEffect(item);
        base.Exit();
    }
}
