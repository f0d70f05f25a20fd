namespace Game;

/// <summary>The map of the tribes.</summary>
sealed class TribeMode : PlayMode
{
    public override Define.PlayType Type => Define.PlayType.Tribe;
    public override float MusicVolume => 0.17f;

    public override void ShowHud()
    {
        Services.Tribe.IsConnecting = false;
        UI.ShowSceneUI<UI_GameScene_Tribe>().SetBattleMode(false);
        Services.Chat.SetTribeChat();
    }

    public override string Music(bool isWinter) => Services.Tribe.CurFieldName == "TribeMap_4" ? "Christmas_TribeBGM" : "TribeFieldBGM";

    public override int PosesPerSecond(int quality) => 20;

    public override void SetInput(bool isOn) => Services.TribeInput.SetInput(isOn);

    public override void PlaceCamera(Camera camera) => Services.TribeInput.PlaceCamera();

    public override (float From, float To) Approach(float z) => (z, (int)z - TribeInputManager.Arrival);

    /// <summary>Creatures may have fallen or come back.</summary>
    public override void Leave()
    {
        // From field to field the next board lies there already.
        if (Services.Game.PlayType == Define.PlayType.Tribe) return;
        Services.TribeInput.ReturnCamera();
        TribeManager.ClearMap();
        Services.Game.SyncUserField();
    }
}
