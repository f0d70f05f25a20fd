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

    GatheringNodeComponentData _node = new();
    int _targetEntityId;

    IEnumerable<GatherData> MyGatherings => (_node.ActiveGatherings ?? []).Where(gather => gather.UserId == Me.Id);

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ReceiveBtn).AddButtonEvent(ReceiveBtn);
        TribeBattleReceiver.OnGatheringNodeUpdated += SetResourceNode;
    }

    public void SetStructure(TribeStructure structure)
    {
        (_targetEntityId, _node) = (structure.Id, ((GatheringNode)structure).Data);
        ShowLoading(true);
        SetResourceNode(_targetEntityId);
    }

    void ShowLoading(bool isLoading)
    {
        GetObject(GameObjects.LoadingImage).Active = isLoading;
        GetObject(GameObjects.MainSet).Active = !isLoading;
    }

    void SetResourceNode(int entityId)
    {
        if (entityId == _targetEntityId) SetNode().Forget();
    }

    async Task SetNode()
    {
        var answer = await GatheringRows.Ask(_targetEntityId);
        if (!IsAlive) return;
        if (answer != null)
        {
            _node = answer;
            if (_node.Remaining == 0) TaskUtil.TaskWaitUntil(this, Exit, () => !GetObject(GameObjects.TouchGuard).Active);
        }
        ShowLoading(false);
        GetTextMesh(Texts.CapacityText).Text = $"{Math.Max(0, _node.Remaining)}/{_node.Capacity}";
        GetImage(Images.HP).Fill = _node.Capacity < 1 ? 0 : Math.Clamp((float)_node.Remaining / _node.Capacity, 0, 1);
        SetNodeName();
        GatheringRows.Show(GetObject(GameObjects.Unit), [.. (_node.ActiveGatherings ?? []).Select(gather => (gather, _node.NodeType))]);
        GetButton(Buttons.ReceiveBtn).Object.Active = MyGatherings.Any();
    }

    void SetNodeName()
    {
        var (word, item) = _kinds[_node.NodeType];
        GetImage(Images.HpBar).Object.Active = _node.NodeType != GatheringType.Fishing;
        GetTextMesh(Texts.NameText).RightToLeft = Words.IsArabic;
        GetTextMesh(Texts.NameText).Text = $"{Words.Embed($"Lv.{Math.Clamp(_node.Level, 1, HighestLevel)}")} {Words.GetText($"{word}_node")}";
        GetTextMesh(Texts.ResourceInfoText).Say($"{word}_nodeinfo");
        var rules = DataRepository.Instance.TribeData.GatheringNodeProperties.GetValueOrDefault(_node.NodeType);
        GetTextMesh(Texts.YieldText).Text = rules?.GatherableItemsCountAndProbabilities.TryGetValue(item, out var yield) == true ? $"{yield.Item1}" : "-";
        GetTextMesh(Texts.AllYieldText).Text = $"{MyGatherings.Sum(gather => gather.MainGatherCount)}";
        GetImage(Images.ResourceImg).Sprite = Pictures.Load<Sprite>($"{word}{_node.Level}_Node_UIIcon");
        foreach (var icon in new[] { Images.ResourceIconImg1, Images.ResourceIconImg2, Images.ResourceIconImg3 }) GetImage(icon).Sprite = Pictures.GetTribeGatheringNodeSprite(_node.NodeType);
    }

    void ReceiveBtn()
    {
        foreach (var gather in MyGatherings) GatheringRows.Claim(_targetEntityId, gather.EntityId);
    }

    public override void Reset() => TribeBattleReceiver.OnGatheringNodeUpdated -= SetResourceNode;
}
