using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>Asks before something is not made after all.</summary>
public class CancelCrafting_Popup : UI_Popup
{
    public enum Buttons { YesBtn, NoBtn, BGExitBtn }
    public enum Images { TouchGuard }

    int _queueIndex, _queueId;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.YesBtn).AddButtonEvent(CancelCrafting);
        GetButton(Buttons.NoBtn).AddButtonEvent(Exit);
    }

    public void SetCancelItem(int queueId, int queueIndex) => (_queueId, _queueIndex) = (queueId, queueIndex);

    void CancelCrafting()
    {
        Services.Tribe.Order(new CancelCraftingCommandWrapper { Command = new() { QueueId = _queueId, QueueIndex = _queueIndex } });
        Exit();
    }
}
