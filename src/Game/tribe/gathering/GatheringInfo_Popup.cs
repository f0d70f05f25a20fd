namespace Game;

/// <summary>All of the player's groups that gather, wherever they are.</summary>
public class GatheringInfo_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, ReceiveBtn }
    public enum GameObjects { Unit, TouchGuard, LoadingImage, MainSet }

    bool _isGatheringUnitSetting;

    /// <summary>The groups that stand where there is something to gather.</summary>
    static IEnumerable<(TribeUnitGroup Group, GatheringNode Node)> AtWork =>
        Services.TribeGroup.GetMyGroups().Select(group => (group, Services.TribeBuild.GetGatheringNodeOnTile(group.EntityData.Position)!))
            .Where(pair => pair.Item2 != null);

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ReceiveBtn).AddButtonEvent(ReceiveBtn);
        TribeBattleReceiver.OnAllGatheringNodeUpdated.Listen(this, SetMyGatheringUnits);
    }

    public override void Init()
    {
        base.Init();
        GetObject(GameObjects.LoadingImage).Active = true;
        GetObject(GameObjects.MainSet).Active = false;
        SetMyGatheringUnits();
    }

    /// <summary>News that come meanwhile are passed over: the next ones follow soon.</summary>
    void SetMyGatheringUnits()
    {
        if (_isGatheringUnitSetting) return;
        _isGatheringUnitSetting = true;
        Ask().Forget();
    }

    async Task Ask()
    {
        List<(GatherData, GatheringType)> gatherings = [];
        var isKnown = true;
        foreach (var (group, node) in AtWork.ToList())
        {
            var answer = await GatheringRows.Ask(node.Id);
            if (!IsAlive) return;
            isKnown &= answer != null;
            if (answer?.ActiveGatherings?.Find(gather => gather.EntityId == group.Id) is { } own) gatherings.Add((own, answer.NodeType));
        }
        _isGatheringUnitSetting = false;
        if (!isKnown) return;
        GatheringRows.Show(GetObject(GameObjects.Unit), gatherings);
        GetObject(GameObjects.LoadingImage).Active = false;
        GetObject(GameObjects.MainSet).Active = true;
        Part("None").Active = gatherings.Count == 0;
        GetButton(Buttons.ReceiveBtn).Interactable = gatherings.Count > 0;
    }

    static void ReceiveBtn()
    {
        foreach (var (group, node) in AtWork) GatheringRows.Claim(node.Id, group.Id);
    }
}
