using Newtonsoft.Json;
using Zorvik.Tribe.Battle.Shared.Api;

namespace Game;

/// <summary>All fields of a battle server from above, with what the player should know of each. A tap goes there.</summary>
public class WideMap : Component
{
    /// <summary>Half of what all fields cover together, and how far the clouds go beyond.</summary>
    const int HalfWidth = 775, HalfHeight = 900, Beyond = 520;

    readonly List<WideMapBtn> _wideMapBtns = [];
    readonly List<SpriteView> _clouds = [];

    /// <summary>Its fields; the last child is none of them.</summary>
    public void Init()
    {
        var look = TribeDefine.GetLook(TribeDefine.CurrentSeason);
        foreach (var (i, child) in Object.Children.SkipLast(1).Index())
        {
            var field = child.Get<WideMapBtn>()!;
            field.Init(i + 1, look);
            _wideMapBtns.Add(field);
            Load(field).Forget();
        }
        SpreadClouds(Object.Children[^1]);
    }

    /// <summary>Where the world ends.</summary>
    void SpreadClouds(SceneObject beyond)
    {
        const int apart = 170, overlap = 60;
        var (picture, dice) = (Pictures.Load<Sprite>("TransitionCloud"), new Random(1));
        for (var x = -HalfWidth - Beyond; x <= HalfWidth + Beyond; x += apart)
            for (var y = -HalfHeight - Beyond; y <= HalfHeight + Beyond; y += apart)
            {
                if (Math.Abs(x) < HalfWidth + overlap && Math.Abs(y) < HalfHeight + overlap) continue;
                var cloud = new SceneObject("Cloud", beyond).Add<SpriteView>();
                (cloud.Sprite, cloud.Order) = (picture, -60500 + y / 4);
                (cloud.Object.LocalPosition, cloud.Object.LocalScale) = (new(x + dice.Next(40), y + dice.Next(40), 0), new(26 + dice.Next(8)));
                _clouds.Add(cloud);
            }
    }

    /// <summary>Each field answers for itself; one that does not shows no marks.</summary>
    async Task Load(WideMapBtn field)
    {
        var server = new ServerInfo();
        server.SetUrlsFromServerFieldIndex(Services.Tribe.CurrentServerInfo.ServerName, field.FieldIndex);
        var status = WebRequest.GetAsync($"{server.HttpUrl}/server/GetFieldStatus?userId={Me.Id}");
        var detail = WebRequest.GetAsync($"{server.HttpUrl}/server/GetFieldDetail");
        if (Read<FieldStatus>(await status) is { } marks && field.IsAlive) field.SetFieldData(marks);
        if (Read<FieldInformation>(await detail) is { } crowd && field.IsAlive) field.SetPopulationDot(crowd.TotalPlayerCount);
    }

    static T? Read<T>(WebRequest answer) where T : class
    {
        if (!answer.IsSuccess) return null;
        try
        {
            return Json.Read<T>(answer.Text);
        }
        catch (JsonException failure)
        {
            Log.Warning($"A field told nonsense about itself: {failure.Message}");
            return null;
        }
    }

    public void SetAlpha(float alpha)
    {
        var markSize = 1 - 0.9f * Services.TribeInput.GetCurrentZoomRatio();
        foreach (var field in _wideMapBtns) field.SetAlpha(alpha, markSize);
        foreach (var cloud in _clouds) cloud.Color = Color.White.WithAlpha(alpha);
    }

    WideMapBtn? At(Vector2 screen) => Picking.All(screen).Select(hit => hit.Object.Get<WideMapBtn>()).FirstOrDefault(found => found != null);

    /// <summary>The place of the field there among the others, from 0. Between two of them the nearer one counts.</summary>
    public int GetFieldAt(Vector2 screen)
    {
        var there = Services.TribeInput.mainCamera!.ScreenToPlane(screen, Object.Position, Vector3.Transform(Vector3.UnitZ, Object.Rotation));
        return _wideMapBtns.MinBy(field => Vector3.Distance(field.Object.Position, there))!.FieldIndex - 1;
    }

    public void Hit(Vector2 screen)
    {
        if (At(screen) is { } field && !Services.Tribe.IsConnecting) field.Join();
    }
}
