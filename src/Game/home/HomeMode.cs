namespace Game;

/// <summary>The home base.</summary>
sealed class HomeMode : PlayMode
{
    /// <summary>How high the ground rises for each unit that it goes back.</summary>
    const float Slope = 1.72f;

    public static Color Ground => Me.HomeSkin.GetData(HomeSkinType.background)?.groundColor ?? Color.White;

    public override Define.PlayType Type => Define.PlayType.Home;
    public override bool UsesHomeInput => true;
    public override bool ShowsHerd => true;
    public override CameraArea? Area { get; } = new(0.01f, 36, 30, -17, Define.HomeMoveOffSet);
    public override float ZoomSpeed => 0.02f;

    public override void ShowHud() => UI.ShowSceneUI<UI_GameScene_Home>();

    public override string Music(bool isWinter) => isWinter ? "Christmas_HomeBGM" : "HomeBGM";

    public override float ClampZoom(float z, float height) => Math.Clamp(z, height / Slope - 35, height / Slope - 10);

    public override void PlaceCamera(Camera camera)
    {
        camera.Background = Ground;
        camera.Object.Position = Services.Input.LeftHomeAt ?? new(0, 8, -26);
    }

    /// <summary>Whoever comes back sees the home as they left it.</summary>
    public override (float From, float To) Approach(float z) => (-53, Services.Input.LeftHomeAt?.Z ?? -30);

    public override void Tap(IHitCasting? hit) => Services.Input.HitActionHome(hit);

    public override void Leave() => Services.Input.LeftHomeAt = Services.Input.MainCamTr.Position;

    public override void Enter()
    {
        Services.Game.HomeSkinCheck();
        Services.Field.OnOffField(Type);
    }
}
