using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>Asks before something is not made after all.</summary>
public class CancelCrafting_Popup : UI_Popup
{
    public enum Buttons { YesBtn, NoBtn, BGExitBtn }
    public enum Images { TouchGuard }

    int _queueIndex, _queueId;
    List<CraftingInfo> _line = [];

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.YesBtn).AddButtonEvent(CancelCrafting);
        GetButton(Buttons.NoBtn).AddButtonEvent(Exit);
        TribeBattleReceiver.OnCraftingUpdated.Listen(this, Follow);
    }

    public void SetCancelItem(int queueId, int queueIndex, List<CraftingInfo> line) => (_queueId, _queueIndex, _line) = (queueId, queueIndex, line);

    /// <summary>When the first piece gets ready, the others move up. A question about one that has gone goes too.</summary>
    void Follow(int queueId, List<CraftingInfo> line)
    {
        if (queueId != _queueId || !Object.IsActive) return;
        var asked = _line[_queueIndex].ItemType;
        if (line.FirstOrDefault()?.StartTime != _line[0].StartTime) _queueIndex -= _line.Count - line.Count;
        _line = line;
        if (_queueIndex < 0 || line.ElementAtOrDefault(_queueIndex)?.ItemType != asked) ClosePopupUI();
    }

    void CancelCrafting()
    {
        Services.Tribe.Order(new CancelCraftingCommandWrapper { Command = new() { QueueId = _queueId, QueueIndex = _queueIndex } });
        Exit();
    }
}
