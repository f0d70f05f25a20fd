namespace Game;

/// <summary>Wood, stone, metal or fish: groups gather here until nothing is left.</summary>
public class GatheringNode : TribeStructure<GatheringNodeComponentData>
{
    public override bool IsOpenToMe => true;

    /// <summary>An emptied wood is no wound: it never turns red.</summary>
    static readonly (float Share, Color Color)[] _resourceBarGradient = [(0.5f, Color.Parse("#F5A83A")), (1, Color.Parse("#7CD45F"))];

    readonly Inquiry _inquiry = new();
    bool _updateUnits;

    HpBar _hp => Part<HpBar>("HPBar");

    public override void Init(ComponentData data)
    {
        base.Init(data);
        _hp.Gradient = _resourceBarGradient;
        SetNode();
        SetGauge();
    }

    /// <summary>It has no hit points; its bar tells what is left of it.</summary>
    public override void InitHp() { }

    public override void ShowHPBar() { }

    public override void CloseHPBar() { }

    /// <summary>Somebody has come, gone or gathered. Only the server knows how things stand now.</summary>
    public Task UpdateNode(bool updateUnits)
    {
        _updateUnits |= updateUnits;
        return _inquiry.Follow(Ask);
    }

    async Task Ask()
    {
        (var updateUnits, _updateUnits) = (_updateUnits, false);
        var known = Data.ActiveGatherings?.Select(gather => gather.EntityId).ToHashSet() ?? [];
        if (await GatheringRows.Ask(Id) is not { } now || !IsAlive) return;
        base.Init(now);
        foreach (var gather in now.ActiveGatherings ?? [])
            if (!known.Contains(gather.EntityId)) Services.TribeGroup.GetTribeUnitGroup(gather.EntityId)?.ResetUnit();
        if (updateUnits) CurTile?.SetTileGroupPos();
        SetGauge();
    }

    public bool IsGatheringUnit(int entityId) => Data.ActiveGatherings?.Exists(gather => gather.EntityId == entityId) == true;

    public void SetNode()
    {
        var (look, height) = (Data.NodeType, Data.Level) switch
        {
            (GatheringType.Wood, _) => ("wood", 1.85f),
            (GatheringType.Stone, 3) => ("stone", 2.5f),
            (GatheringType.Stone, _) => ("stone", 1.85f),
            (GatheringType.RealMetal, 3) => ("realmetal", 3),
            (GatheringType.RealMetal, 2) => ("realmetal", 2.5f),
            (GatheringType.RealMetal, _) => ("realmetal", 1.85f),
            _ => ("", 0f),
        };
        _hp.Object.LocalPosition = new(0, height, 0);
        _hp.Object.Active = Data.NodeType != GatheringType.Fishing;
        var picture = Data.NodeType == GatheringType.Fishing ? "Fishing" : $"{look}{Data.Level}_NodeImg";
        Part<SpriteView>("ResourceImg").Sprite = Pictures.Load<Sprite>(picture);
    }

    public void SetGauge() => _hp.SetFill((float)Data.Remaining / Data.Capacity);
}
