namespace Game;

/// <summary>What the start may still have to ask: about a download, and about another device.</summary>
public partial class UI_LoadingScene
{
    const float PromptSeconds = 0.2f, FadeSeconds = 1;

    bool _isDownloadTransition;

    public SceneObject _downloadAlert { get; set; } = null!;
    public SceneObject _downloadPopup { get; set; } = null!;
    public Label _downloadSizeText { get; set; } = null!;
    public List<Button> _downloadOKButtons { get; set; } = [];

    public SceneObject _chooseDeviceBG { get; set; } = null!;
    public Button _chooseDeviceBtn { get; set; } = null!;
    public Button _notChooseDeviceBtn { get; set; } = null!;
    public Image _fadeImage { get; set; } = null!;

    /// <summary>The account is at home on this device now.</summary>
    public bool IsChooseDevice { get; private set; }

    public void DownloadAlert(long size, Action onClosed)
    {
        foreach (var button in _downloadOKButtons) button.AddButtonEvent(() => Confirm(onClosed));
        _downloadSizeText.Text = Util.ToSizeString(size);
        _isDownloadTransition = true;
        _downloadAlert.Active = true;
        _downloadPopup.LocalScale = Vector3.Zero;
        _downloadPopup.ScaleTo(1, PromptSeconds).Ease(Ease.OutBack).Real().OnComplete(() => _isDownloadTransition = false);
    }

    void Confirm(Action onClosed)
    {
        if (_isDownloadTransition) return;
        _isDownloadTransition = true;
        _downloadPopup.ScaleTo(0, PromptSeconds).Ease(Ease.InBack).Real().OnComplete(() =>
        {
            _isDownloadTransition = false;
            onClosed();
            _downloadAlert.Active = false;
        });
    }

    public void ShowChooseDevicePopup()
    {
        IsChooseDevice = false;
        _chooseDeviceBG.Active = true;
        _chooseDeviceBtn.AddButtonEvent(() =>
        {
            _chooseDeviceBG.Active = false;
            Api.AccountChangeDevice().OnResult((ok, _) => IsChooseDevice = ok);
        });
        _notChooseDeviceBtn.AddButtonEvent(() =>
        {
            _fadeImage.Object.Active = true;
            _fadeImage.FadeTo(1, FadeSeconds).Ease(Ease.OutSine).Real().OnComplete(Loop.Quit);
        });
    }
}
