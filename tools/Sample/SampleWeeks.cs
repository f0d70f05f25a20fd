using Engine;
using Newtonsoft.Json.Linq;
using Server;

namespace Game;

/// <summary>Weeks of play that pass in a moment.</summary>
static class SampleWeeks
{
    const int Days = 30;

    static readonly string[] Own = ["Id", "DeviceId", "UserName", "InviteCode", "SignUpVersion", "IDFA", "IDFV", "TribeId", "UserField"];

    internal static string FileIn(string dataFolder) => Path.Combine(dataFolder, "server", "game.db");

    /// <summary>Makes whoever has a name in a data folder somebody for whom everything is open. No game may run there.</summary>
    /// <returns>Their names.</returns>
    internal static List<string> Pass(string dataFolder)
    {
        Loop.Start();
        SampleHome.Boot();
        var weeks = JObject.Parse(Difference.Join(Records.WriteMembers(SampleHome.MakePlayer())));
        foreach (var name in Own) weeks.Remove(name);
        // There are no frames here that could go on after a wait.
        return Task.Run(async () =>
        {
            await using var database = new Database(FileIn(dataFolder));
            return await new Archive(database).Change(desk => desk.Everybody().Select(player => player.Id).ToList().ConvertAll(id =>
            {
                var document = desk.Find(id)!;
                var player = document.Player;
                Json.Populate(weeks, player);
                player.CreatedDate = TimeManager.CurrentTime.AddDays(-Days);
                foreach (var unit in player.UnitDatas) Looks.Collect(player, unit.Status.Skin);
                // Without a note the young would grow up on screen only.
                document.Notes.Growth = player.UnitDatas.Where(unit => !unit.IsGrowthCompleted).ToDictionary(unit => unit.Id, _ => new GrowthNote());
                return player.UserName;
            }));
        }).GetAwaiter().GetResult();
    }
}
