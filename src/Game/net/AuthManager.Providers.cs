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

    static async Task Login(AuthType type, Action? onOnlySuccess, Credential? refused = null)
    {
        if (await Ask(type, refused) is not { } credential) return;
        try
        {
            var user = await _identity!.SignIn(credential);
            NetworkLoading.HideNormal();
            if (onOnlySuccess != null) onOnlySuccess();
            else OnLogin?.Invoke(user, type);
        }
        catch (HttpRequestException refusal) when (refusal.StatusCode == HttpStatusCode.Unauthorized)
        {
            await Login(type, onOnlySuccess, credential);
        }
        catch (Exception failure) when (IsTrouble(failure))
        {
            TellOfNoConnection(failure);
        }
    }

    static async Task Link(AuthType type)
    {
        if (await Ask(type) is not { } credential) return;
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
            TellOfNoConnection(failure);
        }
    }

    /// <summary>The line, or a disk without room for who has signed in.</summary>
    static bool IsTrouble(Exception failure) =>
        failure is HttpRequestException or OperationCanceledException or IOException or UnauthorizedAccessException or JsonException;

    static void TellOfNoConnection(Exception failure)
    {
        Log.Warning($"[Auth] SignIn encountered an error: {failure.Message}");
        OnCancel?.Invoke();
        NetworkLoading.ShowConnectionPopup();
    }

    static async Task<Credential?> Ask(AuthType type, Credential? refused = null)
    {
        NetworkLoading.ShowNormal();
        if (await ProviderSheet.Ask(type, refused) is { } credential) return credential;
        Log.Warning("[Auth] SignIn was canceled.");
        OnCancel?.Invoke();
        return null;
    }
}
