namespace Game;

/// <summary>The fight of many against one enormous boss, high above home.</summary>
sealed class MutantRaidMode : PlayMode
{
    public override Define.PlayType Type => Define.PlayType.MutantRaid;
    public override bool ShowsHerd => true;

    public override void ShowHud() => UI.ShowSceneUI<UI_GameScene_Mutant>();

    public override string Music(bool isWinter) => isWinter ? "Christmas_MutantRaidBGM" : "MutantRaidBGM";

    public override int PosesPerSecond(int quality) => 30 + 10 * quality;

    public override void PlaceCamera(Camera camera)
    {
        camera.Background = ((Color)Define.MutantRaidBG[0]).WithAlpha(1);
        camera.Object.Position = new(0, 500, -20);
    }

    public override (float From, float To) Approach(float z) => (-36, -33);

    public override void Farewell()
    {
        if (Services.MutantBoss.GetPlayMode() == MutantBossRaidManager.PlayMode.Event && IsOngoing(EventType.MBR))
            UI.ShowPopupUI<MutantBossRaid_Event_Popup>();
    }
}
