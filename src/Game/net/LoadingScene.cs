using System.Collections;

namespace Game;

/// <summary>The way from the first picture to the game: versions, settings, design data, sign-in, assets.</summary>
public class LoadingScene : Component
{
    const float Pause = 1;

    /// <summary>How often the version service is asked before the game does without it.</summary>
    const int VersionTries = 3;

    public UI_LoadingScene _loadingScene { get; set; } = null!;

    /// <summary>The player knows about the download.</summary>
    public bool alertResponse { get; private set; }

    protected override void OnStart() => StartRoutine(Boot());

    IEnumerator Boot()
    {
        while (!AuthManager.IsInitialized) yield return null;
        if (!CanRemember()) yield break;
        _loadingScene.ShowVersionAndUserId();

        yield return Servers.Find();
        if (!Servers.IsKnown)
        {
            Notice.Show("server_error", Words.GetDynamicText(Servers.Trouble != "" ? Servers.Trouble : "server_unavailable_desc", Device.DataFolder),
                NoticeButtonType.Restart);
            yield break;
        }
        yield return VersionValidate.Validate();
        for (var tries = 1; tries < VersionTries && VersionValidate.Validation == null; tries++)
        {
            yield return Wait.RealSeconds(Pause);
            yield return VersionValidate.Validate();
        }
        if (VersionValidate.RequireUpdate()) yield break;

        yield return Managers.Global.Config.LoadConfig();
        if (!Words.IsInitialized)
        {
            DataLoadFailed();
            yield break;
        }

        NetworkManager.Clear();
        NetworkManager.CreateClient();
        yield return DataRepository.LoadData();
        if (!DataRepository.Instance.IsComplete)
        {
            Log.Info("Data Error");
            // A request that failed has told the player already.
            if (!NetworkManager.IsStopped) DataLoadFailed();
            yield break;
        }

        yield return SignIn();
        if (AuthManager.GetCurrentUser() == null || NetworkManager.IsStopped) yield break;

        _loadingScene.ShowTip();
        ConsentFlow.StartConsentFlow(Me.ShowToS);
        Managers.Global.ChatHub.InitializeConnection();
        var servers = ServerInfo.FetchServerList();
        yield return LoadAssets();
        yield return servers;

        if (Device.Id != Me.DeviceId)
        {
            _loadingScene.ShowChooseDevicePopup();
            while (!_loadingScene.IsChooseDevice) yield return null;
        }
        yield return UserEvent.GetUserEvent(true);
        if (NetworkManager.IsStopped) yield break;
        Scenes.Load(nameof(Define.Scene.Game));
    }

    /// <summary>Without the device's own files nobody knows who plays. One that cannot be read may be free again in a moment.</summary>
    static bool CanRemember()
    {
        if (Device.Files.Unreadable == null) return true;
        Device.Files.TryAgain();
        Words.Init();
        AuthManager.Recall();
        if (Device.Files.Unreadable is not { } file) return true;
        Notice.Show("file_unreadable_title", Words.GetDynamicText("file_unreadable", file), NoticeButtonType.Restart);
        return false;
    }

    IEnumerator SignIn()
    {
        if (AuthManager.IsLeaving)
        {
            yield return AuthManager.HearWhetherLeft();
            if (NetworkManager.IsStopped || AuthManager.GetCurrentUser() == null) yield break;
        }
        var account = AuthManager.AuthInfo;
        if (AuthManager.GetCurrentUser() != null)
        {
            if (string.IsNullOrEmpty(account.UserId)) yield return AuthManager.FindAccount();
            if (NetworkManager.IsStopped) yield break;
        }
        else if (!string.IsNullOrEmpty(account.UserId) && !string.IsNullOrEmpty(account.Email))
        {
            _loadingScene.ShowReAuthorize();
            while (!_loadingScene.IsComplete) yield return null;
        }

        if (AuthManager.GetCurrentUser() == null || string.IsNullOrEmpty(account.UserId))
        {
            NetworkManager.ForgetParked();
            // Signing up, or taking over a linked account, signs in to the game too.
            _loadingScene.ShowUserNameInputField();
            while (!_loadingScene.IsComplete) yield return null;
            yield break;
        }
        yield return AuthManager.LoginWithIdentityOrGuest();
        yield return NetworkManager.SendParked();
        yield return AuthManager.SignInWithAPI();
        if (string.IsNullOrEmpty(AuthManager.AuthInfo.UserId)) yield return SignIn();
    }

    IEnumerator LoadAssets()
    {
        var assets = Managers.Global.Addressable;
        Show(0, 1, Words.GetText("data_check"));
        yield return assets.CalculateUpdateSizeAsync();
        // What a broken download leaves out is asked for again.
        while (assets.GetRequireUpdateSize() >= 1)
        {
            alertResponse = false;
            _loadingScene.DownloadAlert(assets.GetRequireUpdateSize(), () => alertResponse = true);
            while (!alertResponse) yield return null;
            yield return assets.DownloadDependenciesAsync(
                (done, total) => Show(done, total, Words.Embed($"{Util.ToSizeString(done)}/{Util.ToSizeString(total)}")), null);
            yield return assets.CalculateUpdateSizeAsync();
        }
        var news = StartRoutine(Pictures.AnnouncementFetch());
        var runes = StartRoutine(new RuneDataReader().LoadRune());
        yield return assets.LoadMultipleLabelsInParallel(
            (loaded, total) => Show(loaded, total, Words.GetDynamicText("data_loading", $"{loaded}", $"{total}")));
        yield return news;
        yield return runes;
    }

    void Show(float current, float total, string text) => _loadingScene.ShowProgress(SafeFillAmount(current, total), text);

    public static float SafeFillAmount(float current, float total) =>
        float.IsFinite(current) && float.IsFinite(total) && current > 0 && total > 0 ? Math.Min(1, current / total) : 0;

    /// <summary>The tables of texts may be what is missing, so the words stand here.</summary>
    public static void DataLoadFailed() =>
        Notice.Show("error", FailureTexts.GetValueOrDefault(SystemLanguage.Name, FailureTexts["English"]), NoticeButtonType.Quit);

    static readonly Dictionary<string, string> FailureTexts = new()
    {
        ["Arabic"] = "فشل في تحميل البيانات. يرجى إعادة تشغيل اللعبة.",
        ["Czech"] = "Nepodařilo se načíst data. Restartujte prosím hru.",
        ["French"] = "Échec du chargement des données. Veuillez redémarrer le jeu.",
        ["German"] = "Daten konnten nicht geladen werden. Bitte starten Sie das Spiel neu.",
        ["Hungarian"] = "Nem sikerült betölteni az adatokat. Kérjük, indítsa újra a játékot.",
        ["Indonesian"] = "Gagal memuat data. Silakan mulai ulang permainan.",
        ["Italian"] = "Caricamento dei dati fallito. Riavvia il gioco, per favore.",
        ["Japanese"] = "データのロードに失敗しました。ゲームを再起動してください。",
        ["Korean"] = "데이터 로드에 실패했습니다. 게임을 재시작 해주세요.",
        ["Portuguese"] = "Falha ao carregar os dados. Por favor, reinicie o jogo.",
        ["Russian"] = "Не удалось загрузить данные. Пожалуйста, перезапустите игру.",
        ["Spanish"] = "Error al cargar los datos. Por favor, reinicie el juego.",
        ["Swedish"] = "Misslyckades med att ladda data. Vänligen starta om spelet.",
        ["Thai"] = "ไม่สามารถโหลดข้อมูลได้ โปรดรีสตาร์ทเกม",
        ["Turkish"] = "Veri yüklenemedi. Lütfen oyunu yeniden başlatın.",
        ["Ukrainian"] = "Не вдалося завантажити дані. Будь ласка, перезавантажте гру.",
        ["Vietnamese"] = "Không tải được dữ liệu. Vui lòng khởi động lại trò chơi.",
        ["ChineseTraditional"] = "資料載入失敗。請重新啟動遊戲。",
        ["English"] = "Failed to load data. Please restart the game.",
    };
}
