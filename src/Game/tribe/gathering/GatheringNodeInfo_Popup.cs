namespace Game;

/// <summary>What a place gives, how much of it is left, and who gathers there.</summary>
public class GatheringNodeInfo_Popup : UI_Popup, IAboutStructure
{
    public enum Buttons { BGExitBtn, ReceiveBtn }
    public enum Images { TouchGuard, ResourceImg, ResourceIconImg1, ResourceIconImg2, ResourceIconImg3, HP, HpBar }
    public enum Texts { NameText, ResourceInfoText, ServerBuffText, YieldText, AllYieldText, CapacityText }
    public enum GameObjects { Unit, TouchGuard, LoadingImage, MainSet }

    const int HighestLevel = 3;

    static readonly Dictionary<GatheringType, (string Word, TribeItemType Item)> _kinds = new()
    {
        [GatheringType.Wood] = ("wood", TribeItemType.Wood),
        [GatheringType.Stone] = ("stone", TribeItemType.Stone),
        [GatheringType.RealMetal] = ("realmetal", TribeItemType.RealMetal),
        [GatheringType.Fishing] = ("fishing", TribeItemType.BaseMoveTicket),
    };

    readonly Inquiry _inquiry = new();
    GatheringNodeComponentData gatheringNodeComponentData = new();
    int _targetEntityId;
    TribeStructure? _place;

    List<GatherData> Gatherings => gatheringNodeComponentData.ActiveGatherings ?? [];

    IEnumerable<GatherData> MyGatherings => Gatherings.Where(gather => gather.UserId == Me.Id);

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ReceiveBtn).AddButtonEvent(ReceiveBtn);
        TribeBattleReceiver.OnGatheringNodeUpdated.Listen(this, SetResourceNode);
    }

    public void SetStructure(TribeStructure structure)
    {
        (_place, _targetEntityId, gatheringNodeComponentData) = (structure, structure.Id, ((GatheringNode)structure).Data);
        ShowLoading(true);
        SetResourceNode(_targetEntityId);
    }

    void ShowLoading(bool isLoading)
    {
        GetObject(GameObjects.LoadingImage).Active = isLoading;
        GetObject(GameObjects.MainSet).Active = !isLoading;
    }

    void SetResourceNode(int entityid)
    {
        if (entityid == _targetEntityId) _inquiry.Follow(SetNode).Forget();
    }

    async Task SetNode()
    {
        var answer = await GatheringRows.Ask(_targetEntityId);
        if (!IsAlive) return;
        if (answer is { Remaining: 0 }) TaskUtil.TaskWaitUntil(this, Exit, () => !GetObject(GameObjects.TouchGuard).Active);
        var node = gatheringNodeComponentData = answer ?? gatheringNodeComponentData;
        ShowLoading(false);
        GetTextMesh(Texts.CapacityText).Text = $"{Math.Max(0, node.Remaining)}/{node.Capacity}";
        GetImage(Images.HP).Fill = node.Capacity < 1 ? 0 : Math.Clamp((float)node.Remaining / node.Capacity, 0, 1);
        SetNodeName(node);
        SetUIUnit();
        ActiveReceiveBtn();
    }

    /// <summary>Who gathers here, whoever it is.</summary>
    void SetUIUnit() => GatheringRows.Show(GetObject(GameObjects.Unit), [.. Gatherings.Select(gather => (gather, gatheringNodeComponentData.NodeType))]);

    void ActiveReceiveBtn() => GetButton(Buttons.ReceiveBtn).Object.Active = MyGatherings.Any();

    /// <summary>What the player's own groups have gathered here.</summary>
    int GetYield() => MyGatherings.Sum(gather => gather.MainGatherCount);

    void SetNodeName(GatheringNodeComponentData node)
    {
        var (word, item) = _kinds.GetValueOrDefault(node.NodeType, ("Unknown", TribeItemType.BaseMoveTicket));
        GetImage(Images.HpBar).Object.Active = node.NodeType != GatheringType.Fishing;
        GetTextMesh(Texts.NameText).SayWords($"{Words.Embed($"Lv{Math.Clamp(node.Level, 1, HighestLevel)}")} {Words.GetText($"{word}_node")}");
        GetTextMesh(Texts.ResourceInfoText).Say($"{word}_nodeinfo");
        var rules = DataRepository.Instance.TribeData.GatheringNodeProperties.GetValueOrDefault(node.NodeType);
        GetTextMesh(Texts.YieldText).Text = rules?.GatherableItemsCountAndProbabilities.TryGetValue(item, out var yield) == true ? $"{yield.Item1}" : "-";
        GetTextMesh(Texts.AllYieldText).Text = $"{GetYield()}";
        GetImage(Images.ResourceImg).Sprite = Pictures.Load<Sprite>($"{word}{node.Level}_Node_UIIcon");
        foreach (var icon in new[] { Images.ResourceIconImg1, Images.ResourceIconImg2, Images.ResourceIconImg3 })
            GetImage(icon).Sprite = Pictures.GetTribeGatheringNodeSprite(node.NodeType);
    }

    void ReceiveBtn()
    {
        foreach (var gather in MyGatherings) GatheringRows.Claim(_targetEntityId, gather.EntityId);
    }

    /// <summary>Others may have taken the last of it.</summary>
    protected override void OnUpdate()
    {
        if (_place is { IsAlive: false } && !IsGuarded) Exit();
    }
}
