namespace Game;

/// <summary>The wasteland.</summary>
sealed class PostApocalypseMode : PlayMode
{
    FieldLight? _light;

    public override Define.PlayType Type => Define.PlayType.PostApocalypse;
    public override float MusicVolume => 0.17f;

    public override void ShowHud()
    {
        var hud = UI.ShowSceneUI<UI_GameScene_PostApocalypse>();
        Services.postApocalypse.Setting();
        Services.postApocalypse.SetStage();
        Services.postApocalypse.StageStart();
        hud?.SetStageText();
        _light = FieldLight.Hang(Camera.Main!, "Waste_Light", 12500);
    }

    public override string Music(bool isWinter) => "TribeFieldBGM";

    public override int PosesPerSecond(int quality) => 20;

    public override void SetInput(bool isOn) => Services.PostApocalypseInput.SetInput(isOn);

    public override void PlaceCamera(Camera camera) => Services.PostApocalypseInput.PlaceCamera();

    public override (float From, float To) Approach(float z) => (z, (int)z - 25);

    public override void Leave()
    {
        Services.postApocalypse.ClearMap();
        _light?.Object.Destroy();
    }

    public override void Farewell()
    {
        if (DataRepository.Event.GetEventInOngoing(EventType.PostApocalypse) is { } running)
            Api.PostApocalypseStart(running.Id).OnResult((ok, reply) =>
            {
                if (!ok) return;
                if (Settings.TutorialDeadUnit || Services.Unit.GetDeadUnits() is not { Length: > 0 }) UI.ShowPopupUI<PostApocalypse_Event_Popup>();
                Services.postApocalypse.SetCurrentStageInfo(reply);
            });
    }
}
