namespace Stages;

/// <summary>Plays the adventure's boards over and over, as somebody would who looks well but never thinks ahead.</summary>
static class TileBoards
{
    /// <summary>How many ways are followed to find out whether a deal can be cleared at all. Most need few.</summary>
    static readonly int[] _patience = [4, 4, 40, 40, 40, 200, 600];

    /// <summary>Of so many deals of each stage: how many can be cleared, and how many this player clears.</summary>
    internal static void Play(int deals, int from, int to)
    {
        Loop.Reset();
        Loop.Start();
        SampleHome.Boot();
        // Many deals at once, and only this one bears that.
        Device.Random = Random.Shared;
        Console.WriteLine("stage  tiles  can be cleared  are cleared");
        for (var stage = from - 1; stage < to; stage++)
        {
            var map = AdventureTripleTile.LoadMap(stage);
            var (can, does) = (0, 0);
            Parallel.For(0, deals, deal =>
            {
                var chance = new Random(deal);
                var plan = new TilePlan([.. TileDeal.Generate(map, stage, chance).SelectMany(layer => layer)]);
                var isCleared = plan.Find(1, chance) != null;
                if (isCleared) Interlocked.Increment(ref does);
                if (isCleared || _patience.Any(width => plan.Find(width, chance) != null)) Interlocked.Increment(ref can);
            });
            Console.WriteLine($"{stage + 1,5}  {map.Count,5}  {100f * can / deals,12:0.0} %  {100f * does / deals,9:0.0} %");
        }
    }
}
