using Engine;
using Zorvik.Tribe.Battle.Shared.Models;

namespace Game.Tests;

/// <summary>Plays on the tribe map, with a battle server that the test speaks for.</summary>
public abstract class TribeTest : HomeTest
{
    protected List<BattleEnd> Ends { get; } = [];

    protected BattleEnd End => Ends[^1];

    /// <summary>What whoever joins finds; by default an empty field.</summary>
    protected FieldDetails? Field { get; set; }

    protected static TribeBattleHandler Handler => Game.Tribe.Handler;

    protected TribeTest()
    {
        new SceneObject("MainCam").Add<Camera>();
        Managers.Global.LocalData.HasSeenTribeGuide = true;
        ServerInfo.Read("""{"body":"{\"ServerUrlTemplate\":\"http://tribe-{0}.zz/some/path\",\"ServerList\":[\"001\"]}"}""");
        TribeBattleHandler.OpenLine = (_, _) =>
        {
            Ends.Add(new BattleEnd());
            if (Field != null) End.Answer(Zorvik.Tribe.Battle.HubMethod.GetFieldDetailsAsync, _ => Field);
            return Task.FromResult<IHubLine>(End);
        };
    }

    public override void Dispose()
    {
        base.Dispose();
        TribeBattleHandler.OpenLine = GrpcHubLine.Open;
    }

    protected static void Join()
    {
        Game.Tribe.MakeConnection("001", 7);
        Assert.True(Comes(() => Game.Tribe.IsLoaded));
        // Seconds fly by here while answers are still being read.
        Game.Tribe.StopHeartbeat();
    }
}
