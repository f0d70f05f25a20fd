using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>Off it goes, if the server lets it.</summary>
public partial class TribeSetUnit_Popup
{
    List<int> ChosenIds => [.. GetSelectUnits().Select(unit => unit.UnitId)];

    void Spawn()
    {
        var most = Groups.GetMaxUnitGroup();
        if (Groups.GetMyGroups().Count >= most) UI.ShowToast(Words.GetDynamicText("base_maxgroup", $"{most}"));
        else if (Services.TribeBuild.GetMyBase() is not { } nest) return;
        else if (nest.IsBubble) UI.ShowPopupUI<DisappearBubble_Popup>().SetAction(TrySpawn);
        else TrySpawn();
    }

    void TrySpawn()
    {
        if (Services.TribeBuild.GetMyBase()?.CurTile is not { } tile || ChosenIds is not { Count: > 0 } ids) return;
        Util.Haptic(2);
        var isLast = Groups.GetMyGroups().Count == Groups.GetMaxUnitGroup() - 1;
        Send(new SpawnCommandWrapper { Command = new() { UnitIds = ids, Position = tile.Pos, RunePresetId = _runePresetIndex } });
        if (isLast) ClosePopup();
    }

    void Support()
    {
        if (Services.TribeField.SelectedTile is { IsBattleTile: true } or { IsAttackStructure: true }) UI.ShowTextNotify("baseunit_deploy_isbattle");
        else UI.ShowPopupUI<SupportDefenseUnit_Popup>().SetAction(this);
    }

    /// <summary>The player has confirmed. The creature lives in that base from then on.</summary>
    public void TrySupportUnits()
    {
        if (ChosenIds is not { Count: > 0 } ids) return;
        Util.Haptic(2);
        Send(new AddUnitBaseCommandWrapper
        {
            Command = new() { UnitIds = ids, RunePresetId = _runePresetIndex, TargetBaseEntityId = _targetBaseEntityId },
        });
    }

    /// <summary>A second tap would send the same creature again.</summary>
    void Send(CommandUnion command)
    {
        Wait(true);
        // Orders take another line, and would overtake the news that the creature has just grown up.
        if (NetworkManager.Instance.CheckInsertUpdateUnit() is { } news) news.AddResult((_, _) => Order(command).Forget());
        else Order(command).Forget();
    }

    async Task Order(CommandUnion command)
    {
        try
        {
            if (Services.Tribe.Handler.Sender is { } hub) await hub.SendCommand(command);
            else Refused();
        }
        catch (Exception failure) when (failure is IOException or TimeoutException or HubException or Grpc.Core.RpcException or InvalidOperationException)
        {
            Log.Warning("Nobody heard the order: " + failure.Message);
            Refused();
        }
    }

    /// <summary>Nobody goes anywhere; the player may try again.</summary>
    public void Refused()
    {
        if (IsAlive) Wait(false);
    }

    void Wait(bool isSending)
    {
        if (isSending != _isSending) KeepGuard(isSending);
        _isSending = isSending;
    }
}
