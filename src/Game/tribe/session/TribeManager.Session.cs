using Zorvik.Tribe.Battle;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>Onto a field, from field to field, and home again.</summary>
public partial class TribeManager
{
    /// <summary>Every server answers there where a player belongs.</summary>
    const int LookupField = 26;

    const int MostCalls = 4;
    static readonly TimeSpan BetweenCalls = TimeSpan.FromSeconds(1.5);

    /// <summary>How often the player has wanted to go home. Whoever was on the way to a field then gives up.</summary>
    int _homecomings;

    /// <summary>Without a server and a field the player comes to where the own base stands.</summary>
    public void MakeConnection(string? serverName = null, int? fieldIndex = null)
    {
        if (IsConnecting)
        {
            Log.Warning("Already connecting to server");
            return;
        }
        (IsConnecting, IsLoaded) = (true, false);
        var homecomings = _homecomings;
        MainThread.Post(() => Connect(serverName, fieldIndex, () => IsAlive && homecomings == _homecomings).Forget());
    }

    async Task Connect(string? serverName, int? fieldIndex, Func<bool> isWanted)
    {
        NetworkLoading.ShowNormal();
        // The way there takes longer than this.
        Task.Run(HubBody.Prepare).Forget();
        try
        {
            var field = await Call(serverName, fieldIndex, isWanted);
            if (!isWanted()) await Handler.DisconnectFromServerAsync();
            else if (field != null) Show(field);
            else await TurnBack();
        }
        catch (Exception failure) when (!isWanted())
        {
            Log.Info("The player did not wait for the field: " + failure.Message);
            await Handler.DisconnectFromServerAsync();
        }
        catch (Exception failure)
        {
            Log.Exception(failure);
            Managers.ThrowSlackError(failure.ToString(), nameof(TribeManager), nameof(MakeConnection), "", Define.TribeUrl);
            await TurnBack();
        }
        finally
        {
            IsConnecting = false;
            NetworkLoading.HideNormal();
            if (IsAlive) Services.Game.SyncUserField(() =>
            {
                Services.Unit.RefreshUnitState();
                SyncTribeData(forceSync: true);
            });
        }
    }

    /// <summary>Whoever was on the map a moment ago does not give up at once: a server that has died needs a while to come back.</summary>
    async Task<FieldDetails?> Call(string? serverName, int? fieldIndex, Func<bool> isWanted)
    {
        for (var calls = 1; ; calls++)
        {
            var field = await Join(serverName, fieldIndex);
            if (field != null || calls == MostCalls || !isWanted() || Services.Game.PlayType != Define.PlayType.Tribe) return field;
            await Handler.DisconnectFromServerAsync();
            await Task.Delay(BetweenCalls);
        }
    }

    /// <summary>The field as it stands, or null where nothing more than bad luck has kept the player out.</summary>
    async Task<FieldDetails?> Join(string? serverName, int? fieldIndex)
    {
        if (serverName != null && fieldIndex is { } index) CurrentServerInfo.SetUrlsFromServerFieldIndex(serverName, index);
        else if (!await FindOwnField()) return null;

        if (!await ConnectToTribeBattleServerAsync()) return Fail("Failed to connect to server");
        var hub = Handler.Sender!;
        if (await hub.JoinAsync() is not { } welcome) return Fail("Failed to join to server");
        SelectServerName = welcome.BaseServerName ?? "";
        if (await hub.RequestDataAsync(new TribePropertiesRequest()) is not TribePropertiesResponse { TribePropertyJson: { } rules })
            return Fail("Failed to get tribe properties");
        DataRepository.Instance.TribeData = Json.Read<TribeProperty>(rules)!;
        return await hub.GetFieldDetailsAsync();
    }

    static FieldDetails? Fail(string why)
    {
        Log.Warning(why);
        return null;
    }

    /// <summary>Any server knows it.</summary>
    async Task<bool> FindOwnField()
    {
        if (ServerInfo.ServerList.Count == 0) await ServerInfo.FetchServerList();
        if (ServerInfo.ServerList.Count == 0)
        {
            Log.Warning("No server is known");
            return false;
        }
        var any = ServerInfo.ServerList[Random.Shared.Next(ServerInfo.ServerList.Count)];
        CurrentServerInfo.SetUrlsFromServerFieldIndex(any, LookupField);
        var answer = await WebRequest.GetAsync(CurrentServerInfo.HttpUrl + "/lookup/initial", await AuthManager.GetUserToken());
        if (!answer.IsSuccess || answer.Text == "")
        {
            Log.Warning("Initial response is empty");
            return false;
        }
        CurrentServerInfo.SetUrlsFromTargetUrl(answer.Text);
        Me.UserField.BaseLocation ??= new BaseLocation();
        Me.UserField.UserId = Me.Id;
        return true;
    }

    public Task<bool> ConnectToTribeBattleServerAsync() => Handler.ConnectToServerAsync(CurrentServerInfo);

    void Show(FieldDetails field)
    {
        LoadField(field);
        UI.CloseAllPopupUI();
        Services.Game.ChangePlayMode(Define.PlayType.Tribe);
        Handler.Receiver.OnInitialize(field.LastBroadcastedId);
        IsLoaded = true;
        StartHeartbeat();
    }

    /// <summary>Sets up everything that a picture of the field holds.</summary>
    public static void LoadField(FieldDetails field)
    {
        // Whoever has just left another one may be here before the clouds have hidden it.
        ClearMap();
        TribeDataManager.Players = field.Players?.ToDictionary(known => known.Key, known => (Player?)known.Value) ?? [];
        TribeDataManager.Tribes = field.Tribes?.ToDictionary(known => known.Key, known => (TribeInfo?)known.Value) ?? [];
        Services.TribeField.LoadTribeMap(field);
        Populate(field);
    }

    /// <summary>Groups and buildings. The bases stand already.</summary>
    static void Populate(FieldDetails field)
    {
        var parts = new SnapshotParts(field);
        foreach (var entity in field.Entities ?? [])
            foreach (var part in parts.Of(entity.EntityId))
                if (part is UnitGroupComponentData or DefenceUnitGroupComponentData or NPCUnitGroupComponentData) SpawnGroup(entity, part, parts);
                else if (part is not PlayerBaseComponentData) Services.TribeBuild.Build(parts.SiteOf(entity), part);
        Services.TribeField.SetBattleTile();
    }

    static void SpawnGroup(EntityData entity, ComponentData kind, SnapshotParts parts)
    {
        var id = entity.EntityId;
        var group = Services.TribeGroup.SpawnTribeUnitGroup(entity, kind, parts.Of<StatusComponentData>(id), parts.Of<RuneComponentData>(id),
            parts.Of<CombatTurnBasedComponentData>(id));
        if (kind is UnitGroupComponentData && parts.Of<MovementComponentData>(id) is { } walk) group?.SetPath(walk.Path);
    }

    /// <summary>Who has come from another field has no board to go back to.</summary>
    async Task TurnBack()
    {
        await Handler.DisconnectFromServerAsync();
        if (!IsAlive) return;
        UI.ShowAlertText(Words.GetText("tribe_unreachable"));
        if (Services.Game.PlayType == Define.PlayType.Tribe) DisconnectFromTribeBattleServerAndGoHome();
    }

    // --- Away again

    public Task DisconnectFromTribeBattleServerAsync()
    {
        ClearMap();
        return CloseHub();
    }

    async Task CloseHub()
    {
        IsLoaded = false;
        StopHeartbeat();
        UI.CloseAllPopupUI();
        await Handler.DisconnectFromServerAsync();
    }

    /// <summary>Nothing of the field is left.</summary>
    public static void ClearMap()
    {
        Services.TribeGroup.DestroyAll();
        Services.TribeBuild.DestroyAll();
        Services.Particle.ResetMap_Particle();
        Services.TribeField.DestroyAll();
    }

    public void DisconnectFromTribeBattleServerAndGoHome()
    {
        _homecomings++;
        MainThread.Post(() => GoHome().Forget());
    }

    async Task GoHome()
    {
        if (!IsAlive) return;
        Services.TribeInput.OffInput();
        // The board stays in sight until the clouds hide it.
        if (Services.Game.PlayType != Define.PlayType.Tribe) ClearMap();
        await CloseHub();
        if (!IsAlive || Services.Game.PlayType == Define.PlayType.Home) return;
        Api.GetTribeQuest();
        Services.Game.ChangePlayMode(Define.PlayType.Home);
    }

    /// <summary>To the same field.</summary>
    public void Reconnect() => MainThread.Post(() => MoveTo(CurrentServerInfo.ServerName, CurrentServerInfo.FieldIndex).Forget());

    /// <summary>Leaves this field for another one.</summary>
    public async Task MoveTo(string serverName, int fieldIndex)
    {
        if (!IsAlive) return;
        var homecomings = _homecomings;
        // A frozen server takes a while to let go, and there is nothing here any more that a button could lead to.
        NetworkLoading.ShowNormal();
        try
        {
            await DisconnectFromTribeBattleServerAsync();
        }
        finally
        {
            NetworkLoading.HideNormal();
        }
        if (IsAlive && homecomings == _homecomings) MakeConnection(serverName, fieldIndex);
    }
}
