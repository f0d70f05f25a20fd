namespace Game;

/// <summary>The map on which groups hunt, loot and raid.</summary>
sealed class FieldMode : PlayMode
{
    /// <summary>The field lies this far below home, and its ground rises by so much for each unit that it goes back.</summary>
    public const float Depth = 500, Slope = 1.192f;

    public static readonly Vector3 Center = new(0, -Depth, -35);

    public override Define.PlayType Type => Define.PlayType.Field;
    public override bool UsesHomeInput => true;
    public override bool ShowsHerd => true;
    public override CameraArea? Area { get; } = new(0.028f, 210, -410, -572, Define.FieldMoveOffSet);
    public override float ZoomSpeed => 0.08f;

    /// <summary>The ground beyond the edge of the map.</summary>
    public static Color Ground => ((Color)Util.SafeGet(Define.FieldBGColors, Math.Clamp(Me.Map.Level, 0, Define.MapMaxLevel - 1))).WithAlpha(1);

    public override void ShowHud() => UI.ShowSceneUI<UI_GameScene_Field>();

    public override string Music(bool isWinter) => isWinter ? "Christmas_FieldBGM" : "FieldBGM";

    public override float ClampZoom(float z, float height)
    {
        var ground = (height + Depth) / Slope;
        return Math.Clamp(z, ground - 65, ground - 25);
    }

    public override void PlaceCamera(Camera camera)
    {
        camera.Background = Ground;
        camera.Object.Position = Center;
    }

    public override (float From, float To) Approach(float z) => (-70, -50);

    public override void Tap(IHitCasting? hit) => Services.Input.HitActionField(hit);

    public override void Enter() => Services.Field.OnOffField(Type);

    public override void Leave()
    {
        if (Services.Game.Mode != this) Services.Field.OnOffField(Services.Game.PlayType);
    }

    /// <summary>A boost that the running event sells, once a run.</summary>
    public override void Welcome()
    {
        if (!OfferOnce<BestHunter_Food_Popup>(EventType.BestHunter, Define.FeverType.EventFood, "FoodFever"))
            OfferOnce<ResourceWeek_Boost_Popup>(EventType.ResourceWeek, Define.FeverType.EventResource, "ResourceFever");
    }

    static bool OfferOnce<T>(EventType type, Define.FeverType fever, string flag) where T : UI_Popup
    {
        if (!IsOngoing(type) || Session.ReadData<bool>(flag) || Me.Fever.IsEventFever(type, fever)) return false;
        UI.ShowPopupUI<T>();
        Session.WriteData(flag, true);
        return true;
    }
}
