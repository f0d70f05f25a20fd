namespace Game;

/// <summary>
/// What can be made out from afar: the flags of the tribes, the heads of the player's groups, and signs for bases, bosses and
/// places to gather. They keep their size on the screen.
/// </summary>
public class TribeFarMarks : Component
{
    const float Own = 125, Foreign = 92, Pin = 104, Sign = 66;

    readonly List<(SceneObject Mark, float Pixels)> _marks = [];
    readonly Dictionary<TribeUnitGroup, SceneObject> _pins = [];

    public static void Show(bool isFar)
    {
        if (Services.TribeField.Things is not { } things) return;
        var old = things.GetInChildren<TribeFarMarks>();
        if (isFar == (old != null)) return;
        if (isFar) new SceneObject("FarMarks", things).Add<TribeFarMarks>().Place();
        else old!.Object.Destroy();
    }

    void Place()
    {
        foreach (var store in Services.TribeBuild.All<Warehouse>()) PlaceFlag(store).Forget();
        foreach (var thing in Services.TribeBuild.All<TribeEntity>())
            if (IconOf(thing) is { } icon) PlaceSign(thing, Pictures.Load<Sprite>(icon)!);
        FollowGroups();
        Stay();
    }

    void PlaceSign(TribeEntity thing, Sprite icon)
    {
        if (Add("TribeFarSign", thing.Object.Position, Sign)?.Part("Icon").Get<SpriteView>() is not { } view) return;
        view.Sprite = icon;
        view.Object.LocalScale = new(0.68f / icon.Bounds.Size.X);
    }

    static string? IconOf(TribeEntity thing) => thing switch
    {
        TribeBase { IsMine: true } => "nest",
        TribeFieldBoss => "skull",
        PointTower => "Tribe_PointTower_On_UIIcon",
        Tribe_FieldBuffTower tower => WideMapBtn.Towers[tower.Data.StructureType - TribeStructureType.BreedingBuffTower],
        GatheringNode { Data.NodeType: GatheringType.Wood } => "Wood_MiniIcon",
        GatheringNode { Data.NodeType: GatheringType.Stone } => "Stone_MiniIcon",
        GatheringNode { Data.NodeType: GatheringType.RealMetal } => "RealMetal_MiniIcon",
        GatheringNode => "Fishing_MiniIcon",
        _ => null,
    };

    async Task PlaceFlag(Warehouse store)
    {
        if (await TribeDataManager.GetTribeInfoAsync(store.EntityData.TribeId) is not { } tribe || !IsAlive) return;
        if (Add("TribeFarFlag", store.Object.Position, store.IsMyTribe ? Own : Foreign) is not { } flag) return;
        flag.GetInChildren<Sprite_TribeSymbol>()!.SetSymbolData(tribe.TribeSymbol);
        var tag = flag.Part<Label>("Tag");
        tag.Text = tribe.TribeTag ?? "";
        TribeNames.Paint(tag, store.EntityData);
        if (store.IsMyTribe) (tag.Color, tag.OutlineColor) = (TribeDefine.GroupNameColor[0], TribeNames.Dark);
        Stay();
    }

    /// <summary>Groups come, walk and go.</summary>
    void FollowGroups()
    {
        foreach (var group in Services.TribeGroup.TribeGroups.Values)
        {
            if (!group.IsMyGroup || group.IsDefender) continue;
            if (!_pins.TryGetValue(group, out var pin)) PlacePin(group);
            else if (pin.Position != group.Object.Position) Put(pin, group.Object.Position);
        }
        foreach (var (group, pin) in _pins)
        {
            if (group.IsAlive) continue;
            _pins.Remove(group);
            _marks.RemoveAll(known => known.Mark == pin);
            Pictures.Destroy(pin);
        }
    }

    void PlacePin(TribeUnitGroup group)
    {
        if (Add("TribeFarPin", group.Object.Position, Pin) is not { } pin) return;
        _pins[group] = pin;
        pin.Part<SpriteView>("Body").Color = Looks.GetColor(group.Skin?.BodyColorNum ?? 0);
        pin.Part<SpriteView>("Belly").Color = Looks.GetColor(group.Skin?.BellyColorNum ?? 0);
    }

    SceneObject? Add(string template, Vector3 place, float pixels)
    {
        if (Pictures.Instantiate(template, Object) is not { } mark) return null;
        mark.SetLayer("TribeLayer2");
        Put(mark, place);
        _marks.Add((mark, pixels));
        return mark;
    }

    static void Put(SceneObject mark, Vector3 place)
    {
        mark.Position = place;
        mark.Get<SortGroup>()!.Order = TribeSorting.Order(place.Y, TribeSorting.Above);
    }

    protected override void OnLateUpdate()
    {
        FollowGroups();
        Stay();
    }

    void Stay()
    {
        if (Services.TribeInput.mainCamera is not { } camera) return;
        var perPixel = 2 * MathF.Tan(camera.FieldOfView * MathF.PI / 360) / Screen.Height;
        foreach (var (mark, pixels) in _marks) mark.LocalScale = new(pixels * perPixel * (mark.Position.Z - camera.Object.Position.Z));
    }
}
