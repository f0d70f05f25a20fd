namespace Game;

/// <summary>The game of tiles.</summary>
sealed class AdventureMode : PlayMode
{
    public override Define.PlayType Type => Define.PlayType.Adventure;
    public override float MusicVolume => 0.13f;

    public override void ShowHud() => UI.ShowSceneUI<UI_GameScene_Adventure>();

    public override string Music(bool isWinter) => "MiniGameBGM";

    public override int PosesPerSecond(int quality) => 20;

    public override void PlaceCamera(Camera camera) => camera.Object.Position = new(-500, 0, 0);

    /// <summary>A film explains the game to whoever is new here; as long as there is none, a page does.</summary>
    public override void Welcome()
    {
        if (UserEvent.Instance.Adventure?.Ranking.Score > 0) return;
        if (Managers.Global.Config.GetConfig<string>("Url.Adventure.Guide") is { Length: > 0 } film) UI.ShowPopupUI<VideoGuide_Popup>().SetUrl(film);
        else UI.ShowPopupUI<Event_Tip_Adventure_Triple_Popup>();
    }

    public override void Farewell()
    {
        if (IsOngoing(EventType.Adventure)) UI.ShowPopupUI<Adventure_Event_Popup>().ShowPassExpEffect();
    }
}
