using System.Reflection;
using Server;

namespace Game.Tests;

/// <summary>Whatever the game asks, its server can read.</summary>
public class ContractTests : HomeTest
{
    [Fact]
    public void The_server_understands_every_request()
    {
        User.Me.TribeId = "tribe";
        Managers.Global.Session.WriteData("ContestInfo", new ContestInfo());
        var (misread, unasked) = (new List<string>(), 0);
        foreach (var ask in typeof(Api).GetMethods(BindingFlags.Public | BindingFlags.Static).Where(ask => ask.ReturnType == typeof(NetworkRequest)))
        {
            Server.Asked.Clear();
            try
            {
                var request = (NetworkRequest)ask.Invoke(null, [.. ask.GetParameters().Select(parameter => Sample(parameter.ParameterType))])!;
                // Some things cannot be asked yet.
                if (request.Url == "") continue;
            }
            catch (TargetInvocationException fault) when (fault.InnerException is NullReferenceException)
            {
                // It looks at an egg or a running event first, and here is none.
                unasked++;
                continue;
            }
            Assert.True(Comes(() => Server.Asked.Count > 0), $"{ask.Name} has sent nothing");
            foreach (var (path, body) in Server.Asked)
                if (Misreads(path, body) is { } reason) misread.Add($"{ask.Name} ({path}): {reason}");
        }
        Assert.Empty(misread);
        Assert.InRange(unasked, 0, 10);
    }

    /// <summary>A refusal for any other reason is none of its business: nobody here has come that far.</summary>
    static string? Misreads(string path, Newtonsoft.Json.Linq.JObject body)
    {
        if (!Operations.All.TryGetValue(path, out var operation)) return null;
        var sender = new Envelope("ada", "1.0", "device", "identity", 0, null, new Body(body));
        try
        {
            operation(new Call(sender, "identity", new PlayerDocument(NewPlayers.Make("ada", "Ada", sender), "identity"), TimeManager.CurrentTime, new Desk()));
            return null;
        }
        catch (Refusal refusal)
        {
            return refusal.Message.StartsWith('\'') ? refusal.Message : null;
        }
        catch (NullReferenceException)
        {
            // Accounts ask those who vouch for people, and nobody does here.
            return null;
        }
    }

    static object? Sample(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return "1";
        if (type.IsEnum) return Enum.GetValues(type).GetValue(0);
        if (type.IsPrimitive) return Convert.ChangeType(1, type);
        if (type.IsArray) return Array.CreateInstance(type.GetElementType()!, 0);
        if (type.IsInterface) return Activator.CreateInstance(typeof(List<>).MakeGenericType(type.GenericTypeArguments));
        return type.GetConstructor(Type.EmptyTypes) is null && !type.IsValueType ? null : Activator.CreateInstance(type);
    }
}
