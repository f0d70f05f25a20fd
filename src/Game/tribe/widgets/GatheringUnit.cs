namespace Game;

/// <summary>A group at work: since when, what it has found, and how soon the next piece comes.</summary>
public class GatheringUnit : Component, IAboutOneGroup
{
    GatherData? _gather;
    GatheringType _tribeGatheringType;

    Label _gatheringTimeText = null!, _yieldText = null!;
    Image _gatheringFill = null!, _resourceImg = null!;

    public TribeUnitGroup? Group { get; private set; }

    protected override void OnCreate()
    {
        (_gatheringTimeText, _yieldText) = (Part<Label>("GatheringTimeText"), Part<Label>("YieldText"));
        (_gatheringFill, _resourceImg) = (Part<Image>("GatheringFill"), Part<Image>("ResourceImg"));
    }

    public void SetUnit(GatherData gather, GatheringType type)
    {
        (_gather, _tribeGatheringType, Group) = (gather, type, Services.TribeGroup.GetTribeUnitGroup(gather.EntityId));
        if (Group != null) GroupOwner.Show(Object, Group);
        _yieldText.Text = $"{gather.MainGatherCount}";
        _resourceImg.Sprite = Pictures.GetTribeGatheringNodeSprite(type);
    }

    protected override void OnUpdate()
    {
        if (_gather == null) return;
        // The server's clock may be a little ahead.
        var elapsed = TimeSpan.FromTicks(Math.Max(0, (TimeManager.CurrentTime.UtcDateTime - _gather.StartTime).Ticks));
        _gatheringTimeText.Text = $"{(int)elapsed.TotalMinutes:00}:{elapsed.Seconds:00}";
        var rate = DataRepository.Instance.TribeData.GatheringNodeProperties.GetValueOrDefault(_tribeGatheringType)?.MainGatheringRate.TotalSeconds ?? 0;
        _gatheringFill.Fill = rate > 0 ? (float)Math.Clamp(elapsed.TotalSeconds % rate / rate, 0, 1) : 0;
    }
}
