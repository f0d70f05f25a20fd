using System.Collections;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Engine;

namespace Game.Tests;

/// <summary>Tables of runes that come, come late, or make no sense.</summary>
public sealed class RuneDataReaderTests : HomeTest
{
    readonly HttpListener _host = new();
    string _page = "";

    public RuneDataReaderTests()
    {
        using var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        var address = $"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}/";
        free.Stop();
        _host.Prefixes.Add(address);
        _host.Start();
        _ = Serve();
        Servers.Source = () => Task.FromResult($$"""{"api":"http://game.test/","runes":"{{address}}"}""");
        Managers.Instance.StartRoutine(Servers.Find());
        Loop.Step(1 / 60d);
    }

    public override void Dispose()
    {
        _host.Close();
        base.Dispose();
    }

    async Task Serve()
    {
        try
        {
            while (true)
            {
                var asked = await _host.GetContextAsync();
                asked.Response.Close(Encoding.UTF8.GetBytes(_page), willBlock: false);
            }
        }
        catch (Exception ended) when (ended is HttpListenerException or ObjectDisposedException) { }
    }

    static Dictionary<int, RuneData> Runes
    {
        get => DataRepository.Instance.ConstantsData.RuneDatas;
        set => DataRepository.Instance.ConstantsData.RuneDatas = value;
    }

    static Dictionary<string, string> Tables() =>
        RuneTables.Names.ToDictionary(name => name, name => File.ReadAllText(Path.Combine(Assets.Root, "data", "runes", name + ".csv")));

    static readonly int Shipped = RuneTables.ReadFolder(Path.Combine(Assets.Root, "data", "runes")).Count;

    void Load()
    {
        var isOver = false;
        IEnumerator Wait()
        {
            yield return new RuneDataReader().LoadRune();
            isOver = true;
        }
        Managers.Instance.StartRoutine(Wait());
        Assert.True(Comes(() => isOver));
    }

    [Fact]
    public void An_altar_without_tables_fetches_them_and_shows_the_page_anew()
    {
        Runes = [];
        User.Me.Runes = new() { [4] = new() };
        Server.KeepPlayer();
        _page = Newtonsoft.Json.JsonConvert.SerializeObject(Tables());
        var host = Open<Altar_Base_Popup>();
        Tap(host, "ManagementBtn");
        Assert.True(Comes(() => Runes.Count == Shipped));
        Loop.Advance(0.3);
        Assert.Equal((2, Words("rune_vigour")), (UI.GetPopupCount(), NameOf(UI.GetCurrentPopup<Altar_RuneManagement_Popup>()!)));
    }

    static string NameOf(Altar_RuneManagement_Popup page)
    {
        page.QuickShow(4);
        return TextOf(page, "RuneNameText").Split("> ")[^1];
    }

    [Fact]
    public void Nonsense_leaves_the_tables_that_are_there()
    {
        _page = "<html>";
        Load();
        Assert.Equal(Shipped, Runes.Count);
    }

    [Fact]
    public void A_table_ends_at_a_broken_row_and_the_others_are_read()
    {
        var tables = Tables();
        tables["passive"] = "h\nh\n4,0,Hp,Percentage,0.02\n99,0,Hp,Percentage,1\n5,0,Damage,Percentage,0.02\n";
        tables.Remove("buff");
        _page = Newtonsoft.Json.JsonConvert.SerializeObject(tables);
        Load();
        Assert.Equal((Shipped, 1, 0), (Runes.Count, Runes.Values.Count(rune => rune.Passive.Any(level => level != null)),
            Runes.Values.Count(rune => rune.Buff.Any(level => level != null))));
        Assert.Contains("rune_passive", Assert.Single(Errors));
        Errors.Clear();
    }
}
