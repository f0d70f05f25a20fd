namespace Game;

/// <summary>A post. Between two of the same tribe that stand side by side there is a fence.</summary>
public class Wall : TribeStructure<WallComponentData>
{
    const float RubbleSeconds = 3;

    public override TribeItemType Item => TribeItemType.StructureWall;

    /// <summary>Looks anew at the walls around it; those look back when one comes or goes.</summary>
    public void ActivateWallObjects()
    {
        for (var direction = 0; direction < PositionExtension.Directions; direction++)
        {
            var next = Services.TribeBuild.GetOnTile<Wall>(EntityData.Position.GetDirectionPos(direction));
            Object.Child("Body")!.Child("Links")!.Child(direction)!.Active = next != null && next.EntityData.TribeId == EntityData.TribeId;
        }
    }

    public static void JoinAround(TilePosition pos)
    {
        foreach (var near in pos.Neighbours().Append(pos)) Services.TribeBuild.GetOnTile<Wall>(near)?.ActivateWallObjects();
    }

    /// <summary>Its neighbours let go. Where enemies have torn it down, rubble smoulders for a moment.</summary>
    public void Fall()
    {
        JoinAround(EntityData.Position);
        if (Hp > 0 || CurTile is not { } tile || Pictures.Instantiate("Tribe_WallRubble", Services.TribeField.Things) is not { } rubble) return;
        TribeSorting.Layer(rubble);
        rubble.Position = tile.Position;
        TribeSorting.SortAll(rubble);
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

    void ShowState() => Object.Child("Body")!.Child("Post")!.Get<SpriteView>()!.Sprite = Pictures.Load<Sprite>(Hp * 3 < MaxHp ? "Tribe_Wall_Hurt" : "Tribe_Wall");
}
