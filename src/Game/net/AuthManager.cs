using System.Collections;
using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>Who is playing: signs players in, links their accounts and remembers them.</summary>
public partial class AuthManager : SingletonStatic<AuthManager>
{
    static Identity? _identity;

    /// <summary>An identity has signed in over one of the sign-in buttons.</summary>
    public static event Action<IdentityUser, AuthType>? OnLogin;

    public static event Action<IdentityUser, AuthType>? OnLink;

    /// <summary>Nobody signed in, whatever the reason.</summary>
    public static event Action? OnCancel;

    /// <summary>The identity belongs to somebody already.</summary>
    public static event Action? OnExists;

    /// <summary>The game server has said whose identity this is, if anybody's.</summary>
    public static event Action<User?, AuthInfo>? OnCheckAccount;

    public static AuthInfo AuthInfo { get; private set; } = new();

    public static bool IsInitialized { get; private set; }

    public static void LoadInit() => _ = Instance;

    protected override void OnCreate()
    {
        ResetEvent();
        Recall();
        IsInitialized = true;
    }

    /// <summary>Who plays on this device. The identity alone says it; the player's id beside it saves a question to the server.</summary>
    public static void Recall()
    {
        _identity = Identity.Open();
        AuthInfo = new AuthInfo
        {
            UserId = Prefs.Has("UserId") ? Prefs.GetString("UserId") : null,
            Email = Prefs.Has("AuthEmail") ? Prefs.GetString("AuthEmail") : null,
            Token = GetCurrentUser()?.Id,
        };
        Velkard.SetUserId(AuthInfo.UserId);
    }

    protected override void OnDestroy() => IsInitialized = false;

    /// <summary>Drops all listeners but the service's own.</summary>
    public static void ResetEvent()
    {
        OnLogin = (user, type) =>
        {
            NetworkLoading.HideNormal();
            var info = new AuthInfo { Type = type, Token = user.Id, Email = user.Email };
            if (user.Email is { Length: > 0 } mail) EventTracker.InitiateOnDeviceConversion(mail);
            Instance.StartRoutine(CheckAccount(info));
        };
        OnLink = (user, type) =>
        {
            NetworkLoading.HideNormal();
            Instance.StartRoutine(LinkAccount(new AuthInfo { Type = type, Token = user.Id, Email = user.Email, UserId = Me.Id }));
        };
        OnCancel = NetworkLoading.HideNormal;
        OnCheckAccount = (_, _) => NetworkLoading.HideNormal();
        OnExists = () =>
        {
            NetworkLoading.HideNormal();
            Managers.Game?.UI.ShowPopupUI<AccountDuplicate_Popup>();
        };
    }

    public static IdentityUser? GetCurrentUser() => _identity?.CurrentUser;

    /// <summary>Proves to the server who sends; renewed once it has run out.</summary>
    public static async Task<string?> GetUserToken()
    {
        if (GetCurrentUser() == null) return null;
        var token = await _identity!.GetToken(refresh: false);
        return token == null || JwtUtils.GetExpirationTime(token) < TimeManager.CurrentTime ? await _identity.GetToken(refresh: true) : token;
    }

    public static void SaveAuthInfo(AuthInfo info)
    {
        Remember("AuthEmail", info.Email);
        Remember("UserId", info.UserId);
        Prefs.Save();
        AuthInfo = info;
    }

    static void Remember(string key, string? value)
    {
        if (value == null) Prefs.Delete(key);
        else Prefs.SetString(key, value);
    }

    // --- Signing in

    /// <summary>Afterwards somebody is signed in, or the player has been told that it is not possible.</summary>
    public static IEnumerator LoginWithIdentityOrGuest()
    {
        if (GetCurrentUser() == null) yield return LoginGuest();
        AuthInfo.Token = GetCurrentUser()?.Id;
    }

    public static IEnumerator LoginGuest()
    {
        var login = _identity!.SignInAsGuest();
        yield return login;
        if (login.IsCompletedSuccessfully) yield break;
        Log.Warning($"[Auth] No guest account: {login.Exception?.GetBaseException().Message}");
        Notice.Show("server_error", Words.GetText("token_error"), NoticeButtonType.Restart);
    }

    /// <summary>Afterwards the player's id is gone if it belongs to somebody else than the identity.</summary>
    public static IEnumerator SignInWithAPI()
    {
        yield return Api.SignIn().OnSuppress(ForgetStranger).OnResult((ok, text) =>
        {
            if (!ok || text == "") return;
            var reply = Json.ReadObject(text);
            if (reply["AuthInfo"] is JObject info) SaveAuthInfo(Json.Read<AuthInfo>(info)!);
            OneTimePopup.Keep(reply);
        });
    }

    /// <summary>Somebody new has signed in here and got no further. Each start would end in the same refusal.</summary>
    static bool ForgetStranger(int code)
    {
        if (code != (int)NetworkErrorCode.LoginError) return false;
        SaveAuthInfo(new AuthInfo { Token = AuthInfo.Token, Email = GetCurrentUser()?.Email });
        return true;
    }

    /// <summary>
    /// The identity service no longer takes the proof that lies here. Who has an address can prove it anew at the next start; a guest
    /// has nothing else, and keeps it.
    /// </summary>
    public static void DropRefusedProof()
    {
        if (!string.IsNullOrEmpty(GetCurrentUser()?.Email ?? AuthInfo.Email)) SignOut();
    }

    /// <summary>Finds the account of the identity when this device has forgotten which one it is. There may be none.</summary>
    public static IEnumerator FindAccount()
    {
        AuthInfo.Token = GetCurrentUser()?.Id;
        yield return Api.AccountCheck(AuthInfo).OnResult((ok, text) =>
        {
            if (!ok || text is "" or "null" || (string?)Json.ReadObject(text)["User"]?["Id"] is not { } id) return;
            AuthInfo.UserId = id;
            SaveAuthInfo(AuthInfo);
        });
    }

    public static void SignOut() => _identity?.SignOut();

    /// <summary>Takes everything from this device that tells of the player: identity, preferences and lists.</summary>
    public static void ForgetPlayer()
    {
        SignOut();
        Prefs.DeleteAll();
        Device.Files.DeleteAll();
        Attribution.UserId = "";
        ServiceLog.Delete();
        AuthInfo = new AuthInfo();
        Prefs.Save();
    }

    // --- Leaving for good

    const string Leaving = "ACCOUNT_DELETE";

    /// <summary>Seconds in which the identity service may answer.</summary>
    const float Patience = 10;

    /// <summary>The player has asked for the account's end, and has not heard yet what became of it.</summary>
    public static bool IsLeaving
    {
        get => Prefs.Has(Leaving) && GetCurrentUser() != null;
        set
        {
            if (value) Prefs.SetInt(Leaving, 1);
            else Prefs.Delete(Leaving);
            Prefs.Save();
        }
    }

    /// <summary>The account is gone. Whether the identity service answers or not, nothing of the player stays here.</summary>
    public static IEnumerator Leave()
    {
        var isDone = false;
        Instance.StartRoutine(DeleteIdentity());
        for (var since = Time.RealNow; !isDone && Time.RealNow - since < Patience;) yield return null;
        ForgetPlayer();

        IEnumerator DeleteIdentity()
        {
            yield return DeleteAccount();
            isDone = true;
        }
    }

    /// <summary>The answer was lost on its way. Either the account is still there, or the last words come now.</summary>
    public static IEnumerator HearWhetherLeft()
    {
        AuthInfo.Token = GetCurrentUser()?.Id;
        var check = Api.AccountCheck(AuthInfo);
        yield return check;
        if (!check.IsSuccess) yield break;
        if (check.Result is not ("" or "null"))
        {
            IsLeaving = false;
            yield break;
        }
        yield return Leave();
        Notice.Show("delete_done", Words.GetText("delete_done_info"), NoticeButtonType.Quit);
    }

    public static IEnumerator DeleteAccount()
    {
        var deletion = _identity!.Delete();
        yield return deletion;
        if (!deletion.IsCompletedSuccessfully) Log.Warning($"[Auth] The identity stays: {deletion.Exception?.GetBaseException().Message}");
    }

    // --- What the game server knows about an identity

    static IEnumerator CheckAccount(AuthInfo info)
    {
        AuthInfo.Token = info.Token;
        yield return Api.AccountCheck(info).OnResult((ok, text) =>
        {
            if (!ok) return;
            AuthInfo.Token = null;
            if (text is "" or "null") OnCheckAccount?.Invoke(null, info);
            else if (Json.ReadObject(text)["User"] is JObject user) OnCheckAccount?.Invoke(Json.Read<User>(user), info);
        });
    }

    static IEnumerator LinkAccount(AuthInfo info)
    {
        yield return Api.AccountLink(info).OnResult((ok, _) =>
        {
            if (!ok) return;
            SaveAuthInfo(info);
            GameObserver.Call(GameObserverType.Game.ON_AUTH_UPDATE);
        });
    }
}
