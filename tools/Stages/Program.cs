using Stages;

// The maps of the wasteland are text files in assets/stages, one character for each tile. Any text editor paints them too.
//   new NAME [SEED]     a land made by chance, to be painted on
//   paint NAME          a map in a window: type one of its signs, then paint with the mouse
//   fix                 closes ground that nobody can reach
//   list                the maps and the thoughts behind them
//   show FOLDER [NAME]...       pictures of whole maps, in olive, snow and ash
//   check               whether each map can be played
//   play [FROM] [TO]    the lowest level of creatures that clears each stage in one visit
//   try FILE            one stage with other values, given as JSON: {"stageNum": 7, "playerUnitHp": 900, "playerHpOverride": true, "bossHpFactors": [...]}
//   balance             tables for the event, so that each stage asks a little more than the one before
//   tiles [DEALS] [FROM] [TO]   how often each of the adventure's boards is cleared
Environment.SetEnvironmentVariable("ZORVIK_DATA", TemporaryFolder.Make());
switch (args)
{
    case ["new", var name, .. var seed]:
        Workshop.Create(name, seed is [var number] ? int.Parse(number) : name.Length);
        return 0;
    case ["paint", var name]:
        return Easel.Run(name) ? 0 : 1;
    case ["fix"]:
        Workshop.Fix();
        return 0;
    case ["list"]:
        Workshop.List();
        return 0;
    case ["show", var folder, .. var names]:
        Gallery.Show(folder, names);
        return 0;
    case ["check"]:
        return Workshop.Check() ? 0 : 1;
    case ["play", .. var stages]:
        Explorer.Play(First(stages), Last(stages));
        return 0;
    case ["try", var file]:
        Explorer.Try(Json.Read<PostApocalypseOverrideData>(File.ReadAllText(file))!);
        return 0;
    case ["balance"]:
        Balance.Run();
        return 0;
    case ["tiles", .. var games]:
        TileBoards.Play(games.Length > 0 ? int.Parse(games[0]) : 200, games.Length > 1 ? int.Parse(games[1]) : 1, games.Length > 2 ? int.Parse(games[2]) : 121);
        return 0;
    default:
        Console.WriteLine("new NAME [SEED] | paint NAME | fix | list | show FOLDER [NAME]... | check | try FILE | balance | play [FROM] [TO] | tiles [DEALS] [FROM] [TO]");
        return 1;
}

static int First(string[] stages) => stages.Length > 0 ? int.Parse(stages[0]) : 1;

static int Last(string[] stages) => stages.Length > 1 ? int.Parse(stages[1]) : PostApocalypseDefine.MaxStage;
