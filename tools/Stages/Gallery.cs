namespace Stages;

/// <summary>Pictures of whole maps, with all that stands on them, in each of their looks.</summary>
static class Gallery
{
    const int Height = 1000;

    static readonly Vector3 Above = new(1150, -185, -375);

    internal static void Show(string folder, string[] names)
    {
        Explorer.Open();
        Managers.Game!.UI.Root.Active = false;
        Screen.Width = Screen.Height * 1.25f;
        var camera = new SceneObject("Above") { Position = Above }.Add<Camera>();
        (camera.Order, camera.FieldOfView) = (1000, 32);
        var maps = PostApocalypseMapEditor.GetMapList();
        foreach (var (i, map) in maps.Index().Where(map => names.Length == 0 || names.Any(map.Item.Name.Contains)))
            for (var look = 0; look < 3; look++)
            {
                SampleStage.Open(i + look * maps.Count);
                camera.Background = PostApocalypseDefine.FieldBGColors[look];
                Loop.Advance(0.5);
                var file = Path.Combine(folder, $"{map.Name} {look}.png");
                Drawing.SavePicture(file, Height);
                Console.WriteLine(file);
            }
    }
}
