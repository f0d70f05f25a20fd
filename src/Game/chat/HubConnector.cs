using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.Extensions.DependencyInjection;
using Newtonsoft.Json;
using Zorvik.Chat.Constants;
using Zorvik.Chat.Methods;

namespace Game;

/// <summary>A line to a server that both sides can speak on. Whatever goes wrong on it is logged and answered with nothing.</summary>
public class HubConnector : IDisposable
{
    const int LongestWait = 5;

    readonly Lock _retrying = new();
    HubConnection? _hubConnection;
    bool _isReconnecting, _isEnding;

    /// <summary>Heard on the game's own thread.</summary>
    public event Action? OnHubConnected;

    /// <summary>The line is down, and does not come back by itself. Not when the game has ended it.</summary>
    public event Action? OnHubClosed;

    public bool IsInitialized { get; private set; }

    public bool IsConnected => _hubConnection?.State == HubConnectionState.Connected;

    /// <summary>Another one after each break.</summary>
    public string? ConnectionId => _hubConnection?.ConnectionId;

    public void Initialize(string hubUrl, IReadOnlyDictionary<string, string> headers, Func<Task<string?>>? token = null)
    {
        if (_hubConnection != null)
        {
            VelkardLogger.Warn("Already initialized");
            return;
        }
        VelkardLogger.Info("Creating new HubConnection..");
        var builder = new HubConnectionBuilder().WithUrl(hubUrl, options =>
        {
            foreach (var (name, value) in headers) options.Headers.Add(name, value);
            options.AccessTokenProvider = token;
        });
        _hubConnection = builder.AddNewtonsoftJsonProtocol(options =>
        {
            options.PayloadSerializerSettings.TypeNameHandling = TypeNameHandling.None;
            options.PayloadSerializerSettings.MetadataPropertyHandling = MetadataPropertyHandling.Ignore;
            options.PayloadSerializerSettings.Error = (_, fault) => Log.Exception(fault.ErrorContext.Error);
        }).WithAutomaticReconnect().Build();
        _hubConnection.Closed += fault =>
        {
            Log.Warning($"Connection to Hub closed. {fault?.Message}");
            if (!_isEnding) MainThreadDispatcher.Enqueue(() => OnHubClosed?.Invoke());
            return Task.CompletedTask;
        };
        _hubConnection.Reconnecting += fault => Say($"Reconnecting to Hub... {fault?.Message}");
        _hubConnection.Reconnected += id =>
        {
            MainThreadDispatcher.Enqueue(() => OnHubConnected?.Invoke());
            return Say($"Reconnected to Hub with connectionId: {id}");
        };
        IsInitialized = true;
        VelkardLogger.Info("HubConnection initialized successfully");
    }

    static Task Say(string text)
    {
        Log.Warning(text);
        return Task.CompletedTask;
    }

    public async Task<bool> Connect()
    {
        if (_hubConnection is not { } connection) return Refuse("HubConnector is Not initialized.");
        if (connection.State == HubConnectionState.Connected) return Refuse("HubConnector is Already connected.");
        if (connection.State != HubConnectionState.Disconnected) return Refuse("HubConnector is Connecting..");
        _isEnding = false;
        VelkardLogger.Info("Starting Hub..");
        try
        {
            await connection.StartAsync();
        }
        // Whatever keeps it from coming up, the next try may do better.
        catch (Exception failure)
        {
            return Refuse($"Failed to start Hub: {failure.Message}");
        }
        return IsConnected && connection.ConnectionId != null || Refuse("Failed to connect to Hub");
    }

    static bool Refuse(string why)
    {
        VelkardLogger.Warn(why);
        return false;
    }

    /// <summary>Whoever listened to it coming and going is forgotten.</summary>
    public async Task Disconnect()
    {
        if (_hubConnection == null)
        {
            VelkardLogger.Warn("Not initialized");
            return;
        }
        (OnHubConnected, OnHubClosed) = (null, null);
        _isEnding = true;
        await _hubConnection.StopAsync();
    }

    /// <summary>Hangs up and calls again. Those who listened still do.</summary>
    public async Task Renew()
    {
        var (connected, closed) = (OnHubConnected, OnHubClosed);
        await Disconnect();
        OnHubConnected += connected;
        OnHubClosed += closed;
        await Task.Delay(Values.RETRY_DELAY_IN_MS);
        await Connect();
    }

    public void SubscribeMethod<T1>(SubscribeMethod method, Action<T1> handler)
    {
        if (_hubConnection == null)
        {
            VelkardLogger.Warn("Cannot add method to uninitialized HubConnection");
            return;
        }
        _hubConnection.Remove(method);
        _hubConnection.On(method, handler);
    }

    public void UnsubscribeMethod(SubscribeMethod method)
    {
        if (_hubConnection == null) VelkardLogger.Warn("Cannot remove method from uninitialized HubConnection");
        else _hubConnection.Remove(method);
    }

    public Task InvokeMethodAsync(InvokeMethod method) => Call(method, []);

    public Task InvokeMethodAsync<TData>(InvokeMethod method, TData data) => Call(method, [data]);

    public Task<(bool IsSuccess, TResult? Result)> InvokeMethodForResultAsync<TResult>(InvokeMethod method) => Call<TResult>(method, []);

    public Task<(bool IsSuccess, TResult? Result)> InvokeMethodForResultAsync<TResult, TData>(InvokeMethod method, TData data) => Call<TResult>(method, [data]);

    Task Call(InvokeMethod method, object?[] data) => Try(async connection =>
    {
        await connection.InvokeCoreAsync(method, data);
        return true;
    });

    Task<(bool IsSuccess, TResult? Result)> Call<TResult>(InvokeMethod method, object?[] data) =>
        Try(connection => connection.InvokeCoreAsync<TResult?>(method, data));

    async Task<(bool IsSuccess, T? Result)> Try<T>(Func<HubConnection, Task<T>> call)
    {
        if (_hubConnection is not { } connection || !IsConnected)
        {
            VelkardLogger.Warn("Not initialized or not connected..");
            return (false, default);
        }
        try
        {
            return (true, await call(connection));
        }
        // The server's own faults arrive as well as those of the line.
        catch (Exception failure)
        {
            Log.Warning($"Hub call failed: {failure.Message}");
            return (false, default);
        }
    }

    /// <summary>Tries until the line is up, with longer and longer waits.</summary>
    public void RetryConnectionAsync()
    {
        lock (_retrying)
        {
            _isEnding = false;
            if (_isReconnecting) return;
            _isReconnecting = true;
        }
        MainThreadDispatcher.Enqueue(() => Retry().Forget());
    }

    async Task Retry()
    {
        try
        {
            // A line that breaks at once is called for again here: whoever hears of its end leaves that to this loop.
            for (var tries = 1; !IsConnected; tries = Math.Min(tries + 1, LongestWait))
            {
                await Connect();
                await Task.Delay(tries * Values.RETRY_DELAY_IN_MS);
                if (_isEnding) return;
            }
            VelkardLogger.Info("Connected to Hub!");
            OnHubConnected?.Invoke();
        }
        catch (Exception failure)
        {
            VelkardLogger.Error($"RetryConnectionAsync failed: {failure.Message}");
        }
        finally
        {
            _isReconnecting = false;
        }
    }

    public void Dispose()
    {
        (OnHubConnected, OnHubClosed) = (null, null);
        _isEnding = true;
        _hubConnection?.DisposeAsync().AsTask().Forget();
        _hubConnection = null;
        VelkardLogger.Info("HubConnector disposed..");
    }
}
