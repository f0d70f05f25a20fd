using Game;
using Newtonsoft.Json.Linq;
using System.Globalization;

namespace Server.Tests;

/// <summary>
/// One player without a server around, for what nobody can reach in a first hour of play: deaths, golden items, bones.
/// </summary>
public class Workshop
{
    PlayerDocument _document;

    public static IReadOnlyCollection<string> Paths =>
        [.. Operations.All.Keys.Where(path => !path.StartsWith("user/account", StringComparison.Ordinal) && path != "user/sign-in" && path != "user/sign-up")];

    public PlayerDocument Document => _document;

    public User Player => _document.Player;

    public PlayerNotes Notes => _document.Notes;

    /// <summary>What the player shares with others.</summary>
    public Desk Desk { get; } = new();

    /// <summary>What the store has sold, by transaction.</summary>
    public Dictionary<string, Sale> Sales { get; } = [];

    public Workshop()
    {
        var sheets = new DataRepository();
        var folder = new ServerFiles().Path("data");
        sheets.Apply(SheetFiles.Read(folder));
        sheets.TribeData = SheetFiles.ReadMapRules(folder);
        sheets.ConstantsData.RuneDatas = RuneTables.ReadFolder(Path.Combine(folder, "runes"));
        DataRepository.Use(sheets);
        _document = new PlayerDocument(NewPlayers.Make("ada", "Ada", Envelope(new JObject())), "identity");
        Player.TutorialCount = Define.TutorialEndCount[1];
    }

    static Envelope Envelope(JObject body) => new("ada", "1.0", "device", "identity", 0, null, new Body(body));

    public UnitInfo AddGrown(int hp = 10, int damage = 1, int speed = 1)
    {
        var unit = new UnitInfo { Id = ++Player.UnitCounter, Growth = null, Status = new() { Hp = hp, Damage = damage, Speed = speed } };
        Player.UnitDatas.Add(unit);
        return unit;
    }

    public JObject Do(string path, object body)
    {
        foreach (var (id, sale) in Sales) Desk.Add(id, sale);
        var call = new Call(Envelope(JObject.FromObject(body)), "identity", _document, TimeManager.CurrentTime, Desk);
        Operations.All[path](call);
        // Where there is nothing to tell, the whole reply may be one word.
        return call.Finish() is var reply and not "null" ? Json.ReadObject(reply) : [];
    }

    /// <summary>What happens by the clock before any request is heard.</summary>
    public void Arrive()
    {
        Desk.Add(_document);
        Calendar.BringUpToNow(Desk, _document, TimeManager.CurrentTime);
        Expeditions.BringUpToNow(_document, TimeManager.CurrentTime);
    }

    /// <summary>Of a refused request nothing stays.</summary>
    public void Try(string path, object body)
    {
        var (player, notes) = (Records.Write(Player), Records.Write(_document.Notes));
        if (Refuse(path, body) is not null) _document = new PlayerDocument(player, notes, "identity", 0, 1);
    }

    /// <summary>The code of the refusal, or null when there was none.</summary>
    public string? Refuse(string path, object body)
    {
        try
        {
            Do(path, body);
            return null;
        }
        catch (Refusal refusal)
        {
            return ((int)refusal.Code).ToString(CultureInfo.InvariantCulture);
        }
    }
}
