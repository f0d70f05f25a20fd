namespace Game;

/// <summary>Asks whether a ticket shall bring a new egg with new guards.</summary>
public class LootRefresh_Popup : UI_Popup
{
    static readonly Vector3 _view = new(0, 5, -15);

    public enum Buttons { BGExitBtn, LeftBtn, RightBtn }
    public enum Images { TouchGuard }
    public enum Texts { LootRefresgCountText }

    int _lootIndex;
    Action? _exitAction;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.LeftBtn).AddButtonEvent(Refresh);
        GetButton(Buttons.RightBtn).AddButtonEvent(Exit);
    }

    public override void Init()
    {
        base.Init();
        GetButton(Buttons.LeftBtn).Interactable = true;
        GetTextMesh(Texts.LootRefresgCountText).Text = $"{Me.GetItem(Define.ItemType.LootRefreshTicket)}";
    }

    public void SetLootIndexAndExitAction(int index, Action action) => (_lootIndex, _exitAction) = (index, action);

    void Refresh()
    {
        GetButton(Buttons.LeftBtn).Interactable = false;
        Api.LootRefresh(_lootIndex).OnResult((ok, _) =>
        {
            if (Services.Loot.GetLootPoint(_lootIndex) is { } point)
            {
                if (ok) point.RefreshLootPoint();
                Services.Input.CamFollowTarget(point.Object.Position + _view, null, isRaid: false);
            }
            if (!IsAlive) return;
            UI.ClosePopupUI(this);
            _exitAction?.Invoke();
        });
    }
}
