using System.Collections;

namespace Game;

/// <summary>The battle servers, with a sign where the player or the tribe has something.</summary>
public class Tribe_JoinServer_Popup : TribePopup
{
    public enum SortType { Name, UserCount }

    public enum Buttons { BGExitBtn, LastVisitServerBtn, UI_ServerSort, SortBtn, NameSortBtn, UserCountSortBtn }
    public enum Images { TouchGuard, ServerLoadingBG, ServerLoadingImage }
    public enum Texts { TribeNoticeText, SortText }

    SceneObject _mainSet = null!, _loading = null!, _sortSet = null!;
    RecyclingList _serverScroll = null!;
    List<(TribeServerInfo Info, int Players)> selectedServers = [];

    public override void FirstSetting()
    {
        base.FirstSetting();
        (_mainSet, _loading, _sortSet) = (Part("MainSet"), Part("LoadingImage"), Part("SortBtnSet"));
        _serverScroll = Part<RecyclingList>("ServerList");
        _serverScroll.Fill += (i, row) => row.Get<UI_TribeServerSlot>()!.SetData(selectedServers[i].Info);
        ShowOrder((SortType)Settings.ServerListSortType);
        GetButton(Buttons.SortBtn).AddButtonEvent(() => ShowMenu(true));
        GetButton(Buttons.UI_ServerSort).AddButtonEvent(() => ShowMenu(false));
        GetButton(Buttons.NameSortBtn).AddButtonEvent(() => Sort(SortType.Name));
        GetButton(Buttons.UserCountSortBtn).AddButtonEvent(() => Sort(SortType.UserCount));
    }

    public override void Init()
    {
        base.Init();
        (_loading.Active, _mainSet.Active) = (true, false);
        ShowMenu(false);
        this.SetListener(GameObserverType.Data.tribe, SettingTribeData);
        Services.Tribe.SyncTribeData(true);
        var isOpen = Managers.Global.Config.GetConfig<bool>("UseTribeBetaServer");
        GetTextMesh(Texts.TribeNoticeText).Object.Active = !isOpen;
        if (isOpen) StartRoutine(Load());
        else _loading.Active = false;
    }

    IEnumerator Load()
    {
        KeepGuard(true);
        List<(TribeServerInfo, int)> found = [];
        foreach (var name in ServerInfo.ServerList)
        {
            FieldSurvey fields = new();
            yield return fields.Ask(name);
            found.Add((new()
            {
                Name = name, HasBase = fields.Statuses.Any(field => field?.HasPlayerBase == true),
                HasWareHouse = fields.Statuses.Any(field => field?.HasWarehouse == true),
            }, fields.Details.Sum(field => field?.TotalPlayerCount ?? 0)));
        }
        KeepGuard(false);
        Show(found);
    }

    public void Show(List<(TribeServerInfo Info, int Players)> servers)
    {
        selectedServers = servers;
        (_loading.Active, _mainSet.Active) = (false, true);
        _serverScroll.Init(servers.Count);
    }

    void SettingTribeData()
    {
        // Sent away from the tribe: what is open speaks of a place where the player no longer belongs.
        if (Services.Tribe.HasTribe && Tribe?.Members?.ContainsKey(Me.Id) == false)
        {
            UI.CloseAllPopupUI();
            Services.Tribe.ClearData();
            return;
        }
        _mainSet.Active = true;
        _serverScroll.Refresh(selectedServers.Count);
    }

    void ShowMenu(bool isOpen) => GetButton(Buttons.UI_ServerSort).Object.Active = _sortSet.Active = isOpen;

    void ShowOrder(SortType type) => GetTextMesh(Texts.SortText).Say(type == SortType.UserCount ? "usercount" : "name");

    void Sort(SortType type)
    {
        Settings.ServerListSortType = (int)type;
        selectedServers = type == SortType.Name
            ? [.. selectedServers.OrderBy(server => server.Info.Name, StringComparer.CurrentCulture)]
            : [.. selectedServers.OrderByDescending(server => server.Players)];
        ShowOrder(type);
        _serverScroll.Init(selectedServers.Count);
        ShowMenu(false);
    }

    /// <summary>For whoever sends the player somewhere from here.</summary>
    public void ShowLoading() => GetImage(Images.ServerLoadingBG).Object.Active = true;

    public override void Exit()
    {
        base.Exit();
        Managers.Global.Sound.PlayBG(Services.Game.PlayType, Services.Game.Mode.MusicVolume);
        UI.OnCloseAction();
    }
}
