namespace Game;

/// <summary>A post. Between two of the same tribe that stand side by side there is a fence.</summary>
public class Wall : TribeStructure<WallComponentData>
{
    const float RubbleSeconds = 3;

    public override TribeItemType GetStructureType() => TribeItemType.StructureWall;

    SceneObject Link(int direction) => Object.Child("Body")!.Child("Links")!.Child(direction)!;

    Wall? Next(int direction) => Services.TribeBuild.GetOnTile<Wall>(EntityData.Position.GetDirectionPos(direction));

    /// <summary>It has come: it and the walls around it join.</summary>
    public void InitWall()
    {
        ActivateWallObjects();
        for (var direction = 0; direction < PositionExtension.Directions; direction++) Next(direction)?.ActivateWallObjects();
    }

    /// <summary>Looks anew at the walls around it.</summary>
    void ActivateWallObjects()
    {
        for (var direction = 0; direction < PositionExtension.Directions; direction++)
            Link(direction).Active = Next(direction) is { } next && next.EntityData.TribeId == EntityData.TribeId;
    }

    /// <summary>Its neighbours let go.</summary>
    void DeactivateWallConnections()
    {
        for (var direction = 0; direction < PositionExtension.Directions; direction++) Next(direction)?.Link(GetOppositeBridgeIndex(direction)).Active = false;
    }

    static int GetOppositeBridgeIndex(int direction) => (direction + PositionExtension.Directions / 2) % PositionExtension.Directions;

    /// <summary>Where enemies have torn it down, rubble smoulders for a moment.</summary>
    public void Fall()
    {
        DeactivateWallConnections();
        if (Hp > 0 || CurTile is not { } tile || Pictures.Instantiate("Tribe_WallRubble", Services.TribeField.Things) is not { } rubble) return;
        TribeSorting.Layer(rubble);
        rubble.Position = tile.Position;
        TribeSorting.InitAllTribeSortings(rubble);
        Assets.ReleaseAfter(rubble, RubbleSeconds);
    }

    // Below a third of its points the post shows its cracks.
    public override void InitHp()
    {
        base.InitHp();
        ShowState();
    }

    public override void ShowHPBar()
    {
        base.ShowHPBar();
        ShowState();
    }

    void ShowState() =>
        Object.Child("Body/Post")!.Get<SpriteView>()!.Sprite = Pictures.Load<Sprite>(Hp * 3 < MaxHp ? "Tribe_Wall_Hurt" : "Tribe_Wall");
}
