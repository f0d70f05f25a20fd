using System.Threading.Channels;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game.Tests;

/// <summary>The other end of the line to a battle server, in this process. What crosses it does so as bytes.</summary>
public sealed class BattleEnd : IHubLine
{
    readonly Channel<byte[]> _toClient = Channel.CreateUnbounded<byte[]>();
    readonly Dictionary<HubMethod, Func<HubFrame, byte[]?>> _answers = [];

    /// <summary>The field that whoever joins receives.</summary>
    public FieldDetails Field { get; } = new() { FieldIndex = 7, Entities = [], Components = [], Players = [], Tribes = [], LastBroadcastedId = 100 };

    public List<HubMethod> Asked { get; } = [];

    /// <summary>Commands that have arrived.</summary>
    public List<CommandUnion> Commands { get; } = [];

    public BattleEnd()
    {
        Field.Tiles = [.. Enumerable.Range(0, 10000).Select(i => new TileInfo { Pos = new(i % 100, i / 100), Flag = TileFlag.Walkable | TileFlag.Occupiable })];
        Answer(HubMethod.JoinAsync, _ => new FieldJoinResult { BaseServerName = "001", BaseFieldIndex = 7 });
        Answer(HubMethod.LeaveAsync, _ => (object?)null);
        Answer(HubMethod.RequestDataAsync,
            _ => (DataResponseUnion)new TribePropertiesResponse
            {
                TribePropertyJson = File.ReadAllText(Path.Combine(Engine.Assets.Root, "data", "tribe_properties.json")),
            });
        Answer(HubMethod.GetFieldDetailsAsync, _ => Field);
        Answer(HubMethod.GetServerTimeAsync, _ => TimeManager.CurrentTime);
        Answer(HubMethod.GetLatesteBroadcastables, _ => new List<BroadcastedMessageUnion?>());
        Answer(HubMethod.GetPlayerAsync, frame => new Player { UserId = HubBody.Read<string>(frame.Body), Name = "Somebody" });
        Answer(HubMethod.GetTribeInfoAsync, _ => new TribeInfo { TribeName = "Some", TribeTag = "SOME", TribeSymbol = new() });
        Answer(HubMethod.GetEventUserAsync, _ => (EventUserUnion?)null);
        Answer(HubMethod.SendCommand, frame =>
        {
            Commands.Add(HubBody.Read<CommandUnion>(frame.Body));
            return (object?)null;
        });
    }

    public void Answer<T>(HubMethod method, Func<HubFrame, T> answer) =>
        _answers[method] = frame => HubFrame.Write(frame.MessageId, method, answer(frame));

    public void Refuse(HubMethod method) => _answers[method] = frame => HubFrame.Write(frame.MessageId!.Value, new HubError(13, "No", "never"));

    /// <summary>Takes questions without ever answering.</summary>
    public void FallSilent(HubMethod method) => _answers[method] = _ => null;

    public void Push<T>(HubMethod method, T message) => _toClient.Writer.TryWrite(HubFrame.Write(null, method, message));

    /// <summary>Bytes as they are, whatever they mean.</summary>
    public void Push(byte[] bytes) => _toClient.Writer.TryWrite(bytes);

    public void Broadcast(params BroadcastedMessageUnion?[] messages) => Push(HubMethod.OnBroadcastMessages, messages);

    /// <summary>Ends the line from this side.</summary>
    public void End() => _toClient.Writer.TryComplete();

    public Task Send(byte[] message)
    {
        var frame = HubFrame.Read(message);
        lock (Asked) Asked.Add(frame.Method);
        if (_answers[frame.Method](frame) is { } answer && frame.MessageId != null) _toClient.Writer.TryWrite(answer);
        return Task.CompletedTask;
    }

    public async Task<byte[]?> Read() => await _toClient.Reader.WaitToReadAsync() && _toClient.Reader.TryRead(out var next) ? next : null;

    public ValueTask DisposeAsync()
    {
        End();
        return ValueTask.CompletedTask;
    }
}
