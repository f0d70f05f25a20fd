using System.Net;
using Newtonsoft.Json;

namespace Game;

/// <summary>The two providers that vouch for an e-mail address.</summary>
public partial class AuthManager
{
    /// <summary>With a callback, only that hears of the success.</summary>
    public static void LoginGoogle(Action? onOnlySuccess = null) => Login(AuthType.GOOGLE, onOnlySuccess).Forget();

    public static void LoginApple(Action? onOnlySuccess = null) => Login(AuthType.APPLE, onOnlySuccess).Forget();

    public static void LinkGoogle() => Link(AuthType.GOOGLE).Forget();

    public static void LinkApple() => Link(AuthType.APPLE).Forget();

    static async Task Login(AuthType type, Action? onOnlySuccess, Credential? last = null, bool isRefused = false)
    {
        if (await Ask(type, last, isRefused) is not { } credential) return;
        try
        {
            var user = await _identity!.SignIn(credential);
            NetworkLoading.HideNormal();
            if (onOnlySuccess != null) onOnlySuccess();
            else OnLogin?.Invoke(user, type);
        }
        catch (HttpRequestException refusal) when (refusal.StatusCode == HttpStatusCode.Unauthorized)
        {
            await Login(type, onOnlySuccess, credential, isRefused: true);
        }
        catch (Exception failure) when (IsTrouble(failure))
        {
            TellOfNoConnection(failure, () => Login(type, onOnlySuccess, credential));
        }
    }

    static async Task Link(AuthType type, Credential? last = null)
    {
        if (await Ask(type, last) is not { } credential) return;
        try
        {
            OnLink?.Invoke(await _identity!.Link(credential), type);
        }
        catch (HttpRequestException refusal) when (refusal.StatusCode == HttpStatusCode.Conflict)
        {
            Log.Warning("[Auth] The address belongs to somebody else");
            OnExists?.Invoke();
        }
        catch (Exception failure) when (IsTrouble(failure))
        {
            TellOfNoConnection(failure, () => Link(type, credential));
        }
    }

    /// <summary>The line, or a disk without room for who has signed in.</summary>
    static bool IsTrouble(Exception failure) =>
        failure is HttpRequestException or OperationCanceledException or IOException or UnauthorizedAccessException or JsonException;

    /// <summary>The game goes on meanwhile: only this has to be tried again, and the player may think better of it.</summary>
    static void TellOfNoConnection(Exception failure, Func<Task> retry)
    {
        Log.Warning($"[Auth] SignIn encountered an error: {failure.Message}");
        OnCancel?.Invoke();
        NetworkLoading.ShowConnectionPopup(() => retry().Forget());
    }

    static async Task<Credential?> Ask(AuthType type, Credential? last, bool isRefused = false)
    {
        NetworkLoading.ShowNormal();
        if (await ProviderSheet.Ask(type, last, isRefused) is { } credential) return credential;
        Log.Warning("[Auth] SignIn was canceled.");
        OnCancel?.Invoke();
        return null;
    }
}
