using Newtonsoft.Json.Linq;
using Server;

// Whoever has a name in this data folder has played for weeks from now on: everything is open.
var file = Path.Combine(Device.DataFolder, "server", "game.db");
if (!File.Exists(file))
{
    Console.Error.WriteLine($"Nobody has played in {Device.DataFolder} yet.");
    return 1;
}
Loop.Start();
SampleHome.Boot();
// There are no frames here that could go on after a wait.
SynchronizationContext.SetSynchronizationContext(null);
await using var database = new Database(file);
string[] own = ["Id", "DeviceId", "UserName", "InviteCode", "SignUpVersion", "IDFA", "IDFV", "TribeId", "UserField"];
await new Archive(database).Change(desk =>
{
    var weeks = JObject.Parse(Difference.Join(Records.WriteMembers(SampleHome.MakePlayer())));
    foreach (var name in own) weeks.Remove(name);
    foreach (var id in desk.Everybody().Select(player => player.Id).ToList())
    {
        Json.Populate(weeks, desk.Find(id)!.Player);
        Console.WriteLine($"{desk.Find(id)!.Player.UserName} has a best level of {desk.Find(id)!.Player.Record.BestLevel}.");
    }
    return 0;
});
return 0;
