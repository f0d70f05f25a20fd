namespace Game;

/// <summary>Lays the pieces of a large figure over each other where it stands: the first in front, the last keeps its own order.</summary>
public class Raid : Component
{
    protected override void OnCreate() => Sort(Object, own: 1);

    public static void Sort(SceneObject figure, int own)
    {
        var (rig, order) = (figure.Child(0)!, FieldGround.Order(figure.Position.Y));
        for (var i = 0; i < rig.ChildCount - own; i++) rig.Child(i)!.Get<SpriteView>()?.Order = order - i;
    }
}
