using Stages;

// The maps of the wasteland are text files in assets/stages, one character for each tile. Any text editor paints them.
//   new NAME [SEED]     a land made by chance, to be painted on
//   check               whether each map can be played
//   play [FROM] [TO]    the lowest level of creatures that clears each stage in one visit
//   tiles [DEALS] [FROM] [TO]   how often each of the adventure's boards is cleared
Environment.SetEnvironmentVariable("ZORVIK_DATA", Directory.CreateTempSubdirectory("zorvik-stages").FullName);
switch (args)
{
    case ["new", var name, .. var seed]:
        File.WriteAllLines(Path.Combine(Assets.Root, "stages", name + ".txt"), Landscape.Make(seed is [var number] ? int.Parse(number) : name.Length));
        return 0;
    case ["check"]:
        return Explorer.Check() ? 0 : 1;
    case ["play", .. var stages]:
        Explorer.Play(stages.Length > 0 ? int.Parse(stages[0]) : 1, stages.Length > 1 ? int.Parse(stages[1]) : PostApocalypseDefine.MaxStage);
        return 0;
    case ["tiles", .. var games]:
        TileBoards.Play(games.Length > 0 ? int.Parse(games[0]) : 200, games.Length > 1 ? int.Parse(games[1]) : 1, games.Length > 2 ? int.Parse(games[2]) : 121);
        return 0;
    default:
        Console.WriteLine("new NAME [SEED] | check | play [FROM] [TO] | tiles [DEALS] [FROM] [TO]");
        return 1;
}
