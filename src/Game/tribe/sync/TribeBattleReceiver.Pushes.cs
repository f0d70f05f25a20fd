using Zorvik.Tribe.Battle.Shared.Models.Event;
using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

namespace Game;

/// <summary>What the battle server tells this player alone.</summary>
public partial class TribeBattleReceiver
{
    /// <summary>A creature that was to be placed cannot be, so there is nothing left to choose.</summary>
    static readonly UserErrorType[] EndsPlacing =
    [
        UserErrorType.NotFoundData, UserErrorType.EnemyBehindNest, UserErrorType.MaxSupportUnitsReached,
        UserErrorType.MaxSummonUnitsReached, UserErrorType.SummonError, UserErrorType.LevelTooLow,
    ];

    public void OnErrorMessage(UserErrorMessage? errorMessage)
    {
        if (errorMessage?.ErrorType is not { } why) return;
        OnRefused.Raise(hear => hear());
        UI.TribeUnitSetting?.Refused();
        if (EndsPlacing.Contains(why)) UI.TribeUnitSetting?.ClosePopup();
        if (why == UserErrorType.HurtUnitExists)
        {
            var strong = Services.Unit.GetUnits(available: true, tagFilter: true, TribeData.LeastLevel).Select(unit => unit.UnitId);
            Api.SyncFieldCharacters([.. strong]).OnResult((ok, _) =>
            {
                if (ok) Managers.Game?.Unit.RefreshUnitState();
            });
        }
        UI.ShowAlertText(Words.GetText("tribe_error_" + why.ToString().ToLowerInvariant()));
    }

    public void OnFieldInboxMessage(FieldInboxMessage? message)
    {
        if (message == null || Util.IsProcessedFieldInbox(message.InboxId ?? "")) return;
        FieldInboxReddotController.Hear(message.InboxId);
        if (message.InboxType is FieldInboxType.Personal_Group_Death or FieldInboxType.Personal_DefenseGroup_Death) Services.Game.SyncUserField();
    }

    public void OnBaseKickMessage(PlayerBaseKickMessage? message)
    {
        if (message == null) return;
        var there = Me.UserField.BaseLocation = new BaseLocation { FieldIndex = message.FieldIndex, Server = message.ServerName ?? "" };
        if (Services.Game.PlayType != Define.PlayType.Tribe) return;
        if (Build.GetMyBase() is { } nest) Services.TribeInput.CamFollowTarget(nest.Object.Position + new Vector3(0, 0, 15));
        else
        {
            UI.CloseAllPopupUI();
            UI.ShowPopupUI<MoveField_Popup>().SetData(there, isBaseMove: true);
        }
    }

    public void OnUserInventoryUpdateMessage(UserInventoryUpdateMessage? message)
    {
        if (message?.FreeMove is { } used) Me.DailyCount.FreeBaseMoveCount = used;
        if (message?.InventoryAdd is not { } changes) return;
        foreach (var (item, change) in changes) Me.Inventory[(Define.ItemType)item] = Me.GetItem((Define.ItemType)item) + change;
        GameObserver.Call(GameObserverType.Data.Inventory);
    }

    /// <summary>Groups and bases show how their owner does in the clash.</summary>
    public void OnEventUserUpdateMessage(EventUserUpdateMessage? message)
    {
        if (message?.UserEvent is not EventUserPoint points) return;
        foreach (var id in message.TargetEntities ?? [])
        {
            Groups.GetTribeUnitGroup(id)?.SetTribalClashPointText(points.Point);
            Build.GetBase(id)?.SetTribalClashPoint(points.Point);
        }
    }

    public void OnServerShutdown() => Session.DisconnectFromTribeBattleServerAndGoHome();
}
