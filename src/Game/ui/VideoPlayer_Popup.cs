namespace Game;

/// <summary>Plays a film over the whole screen.</summary>
public class VideoPlayer_Popup : UI_Popup
{
    public enum Buttons { SkipBtn }

    /// <summary>A film that takes longer to begin can be left.</summary>
    const float Patience = 3;

    bool _hasBegun;

    public VideoPlayer Player { get; set; } = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.SkipBtn).AddButtonEvent(Exit);
        Player.Prepared += OnVideoPrepared;
        Player.Ended += OnVideoFinished;
        Player.Failed += OnVideoFinished;
    }

    public void SetURL(string url)
    {
        Player.Play(url);
        TaskUtil.TaskDelay(this, Patience, () => GetButton(Buttons.SkipBtn).Object.Active = true, realtime: true);
    }

    public override void OnEscape() => Press(GetButton(Buttons.SkipBtn));

    void OnVideoPrepared()
    {
        _hasBegun = true;
        GetButton(Buttons.SkipBtn).Object.Active = true;
        Managers.Global.Sound.StopBG();
    }

    void OnVideoFinished()
    {
        Exit();
        if (!_hasBegun) UI.ShowTextNotify("comingsoon");
    }
}
