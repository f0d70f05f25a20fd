namespace Game;

/// <summary>A group at work: since when, what it has found, and how soon the next piece comes.</summary>
public class GatheringUnit : Component, IAboutOneGroup
{
    GatherData? _gather;
    GatheringType _tribeGatheringType;

    public TribeUnitGroup? Group { get; private set; }

    Label Text(string name) => Object.FindChild(name)!.Get<Label>()!;

    public void SetUnit(GatherData gather, GatheringType type)
    {
        (_gather, _tribeGatheringType, Group) = (gather, type, Services.TribeGroup.GetTribeUnitGroup(gather.EntityId));
        if (Group != null) GroupOwner.Show(Object, Group);
        Text("YieldText").Text = $"{gather.MainGatherCount}";
        Object.FindChild("ResourceImg")!.Get<Image>()!.Sprite = Pictures.GetTribeGatheringNodeSprite(type);
    }

    protected override void OnUpdate()
    {
        if (_gather == null) return;
        var elapsed = Device.UtcNow.UtcDateTime - _gather.StartTime;
        Text("GatheringTimeText").Text = $"{(int)elapsed.TotalMinutes:00}:{elapsed.Seconds:00}";
        var rate = DataRepository.Instance.TribeData.GatheringNodeProperties.GetValueOrDefault(_tribeGatheringType)?.MainGatheringRate.TotalSeconds ?? 0;
        Object.FindChild("GatheringFill")!.Get<Image>()!.Fill = rate > 0 ? (float)Math.Clamp(elapsed.TotalSeconds % rate / rate, 0, 1) : 0;
    }
}
