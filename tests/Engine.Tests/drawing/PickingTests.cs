namespace Engine.Tests;

public class PickingTests : LoopTest
{
    static Collider Put(string name, Vector3 position, Vector3 angles = default) =>
        new SceneObject(name) { Position = position, Angles = angles }.Add<Collider>();

    [Fact]
    public void A_ray_meets_flat_shapes_near_to_far()
    {
        var camera = new SceneObject("Camera") { Position = new(0, 0, -10) }.Add<Camera>();
        Put("far", new(0, 0, 5));
        Put("near", Vector3.Zero, new(40, 0, 0));
        Put("hidden", Vector3.Zero).Object.Active = false;
        Put("other layer", Vector3.Zero).Object.Layer = 3;
        Put("beside", new(1.2f, 0, 0));
        var ring = Put("hexagon", new(0, 0, 2));
        ring.Points = [new(-1, 0), new(-0.5f, 0.9f), new(0.5f, 0.9f), new(1, 0), new(0.5f, -0.9f), new(-0.5f, -0.9f)];

        string Under(Vector3 place) => string.Join(' ', Picking.All(camera.WorldToScreen(place), layers: ~8).Select(h => h.Object.Name));

        Assert.Equal("near hexagon far", Under(Vector3.Zero));
        Assert.Equal("hexagon", Under(new(0.8f, 0, 2)));
        Assert.Equal("", Under(new(0.9f, 0.8f, 2)));
    }

    [Fact]
    public void A_shape_is_met_where_it_has_moved()
    {
        var moving = Put("moving", new(5, 0, 0));
        new SceneObject("Camera") { Position = new(0, 0, -10) }.Add<Camera>();
        Assert.Null(Picking.At(Screen.Size / 2));

        moving.Object.Position = Vector3.Zero;

        Assert.Equal(moving.Object, Picking.At(Screen.Size / 2));
    }

    [Fact]
    public void A_circle_touches_shapes_whatever_their_depth()
    {
        Put("box", new(2, 0, 50));
        Put("disc", new(0, 3, 0)).Radius = 1;
        Put("away", new(-5, 0, 0));

        string Around(float radius) => string.Join(' ', Picking.Around(Vector2.Zero, radius).Select(c => c.Name));

        Assert.Equal("", Around(1.4f));
        Assert.Equal("box", Around(1.6f));
        Assert.Equal("box disc", Around(2.1f));
        Assert.Equal("disc", string.Join(' ', Picking.Around(new(0, 3.5f), 0).Select(c => c.Name)));
    }
}
