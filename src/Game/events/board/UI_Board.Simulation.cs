using System.Globalization;
using System.Text;

namespace Game;

/// <summary>For designers: what a round of the board brings on average.</summary>
public partial class UI_Board
{
    const int Games = 10_000, DiceOfGame = 360;

    /// <summary>What some rolls have brought.</summary>
    public record struct SimulationData(float Coin, float Pheromone, float GoldTicket, float RedPheromone, float Icebox)
    {
        public void Multiply(int v) => this = new(Coin * v, Pheromone * v, GoldTicket * v, RedPheromone * v, Icebox * v);

        public void Add(SimulationData other) =>
            this = new(Coin + other.Coin, Pheromone + other.Pheromone, GoldTicket + other.GoldTicket, RedPheromone + other.RedPheromone, Icebox + other.Icebox);
    }

    /// <summary>One game, as long as the dice last.</summary>
    sealed class Simulation(IReadOnlyList<BoardRewardEventTileType> tiles)
    {
        readonly Dictionary<int, int> _landings = [];
        int _position, _bank, _multiplier;

        /// <summary>By round; what came after the last full one is left out.</summary>
        public List<SimulationData> Laps { get; } = [];

        public void Play()
        {
            var lap = new SimulationData();
            for (var dice = DiceOfGame; dice > 0; dice--)
            {
                var end = _position + Device.Random.Next(1, BoardRewardData.Faces + 1);
                var isOver = end >= tiles.Count;
                _position = end % tiles.Count;
                if (isOver)
                {
                    _bank += Rules.BankTileBonus;
                    dice++;
                }
                lap.Add(Land());
                if (!isOver) continue;
                if ((Laps.Count + 1) % BoardRewardData.RoundsToPayout == 0) lap.Coin += TakeBank();
                Laps.Add(lap);
                lap = new();
            }
        }

        int TakeBank()
        {
            var all = _bank;
            _bank = 0;
            return all;
        }

        SimulationData Land()
        {
            var (gain, kind) = (new SimulationData(), tiles[_position]);
            var before = _landings.GetValueOrDefault(_position);
            _landings[_position] = before + 1;
            if (kind == BoardRewardEventTileType.CoinNormal) gain.Coin = Rules.CoinNormalTile[Math.Min(before, 2)];
            else if (kind == BoardRewardEventTileType.CoinJackpot) gain.Coin = Draw(Rules.CoinJackpotTile).Amount;
            else if (kind == BoardRewardEventTileType.Bank) gain.Coin = TakeBank();
            else if (kind == BoardRewardEventTileType.Resource) Count(ref gain, Draw(Rules.ResourceTileItems));
            else if (kind == BoardRewardEventTileType.Multiply) _multiplier += 2;
            if (_multiplier > 0) gain.Multiply(_multiplier);
            if (kind != BoardRewardEventTileType.Multiply) _multiplier = 0;
            return gain;
        }

        static void Count(ref SimulationData gain, Item item)
        {
            if (item.Type == Define.ItemType.Pheromone) gain.Pheromone += item.Amount;
            else if (item.Type == Define.ItemType.GoldTicket) gain.GoldTicket += item.Amount;
            else if (item.Type == Define.ItemType.RedPheromone) gain.RedPheromone += item.Amount;
            else if (item.Type == Define.ItemType.IceBox) gain.Icebox += item.Amount;
        }

        static Item Draw(Item[] items)
        {
            var lot = items.Sum(item => item.Prop) * Device.Random.NextSingle();
            return Array.Find(items, item => (lot -= item.Prop) < 0) ?? items[^1];
        }
    }

    /// <summary>A line for each round: the average, and the sum so far.</summary>
    public static string NewSimulation()
    {
        var tiles = Rules.BoardEventTileDatas.OrderBy(tile => tile.Key).Select(tile => tile.Value).ToList();
        var games = Enumerable.Range(0, Games).Select(_ => new Simulation(tiles)).ToList();
        games.ForEach(game => game.Play());

        var (report, sum) = (new StringBuilder(), new SimulationData());
        for (var lap = 0; games.Exists(game => game.Laps.Count > lap); lap++)
        {
            var played = games.FindAll(game => game.Laps.Count > lap);
            var all = new SimulationData();
            played.ForEach(game => all.Add(game.Laps[lap]));
            var average = new SimulationData(all.Coin / played.Count, all.Pheromone / played.Count, all.GoldTicket / played.Count,
                all.RedPheromone / played.Count, all.Icebox / played.Count);
            sum.Add(average);
            report.AppendLine(CultureInfo.InvariantCulture,
                $"Round {lap + 1} ({played.Count} games): coins {average.Coin:F2} / {sum.Coin:F2}, red pheromones {average.RedPheromone:F2} / {sum.RedPheromone:F2}, "
                + $"ice boxes {average.Icebox:F2} / {sum.Icebox:F2}, gold tickets {average.GoldTicket:F2} / {sum.GoldTicket:F2}, pheromones {average.Pheromone:F2} / {sum.Pheromone:F2}");
        }
        Log.Info($"{report}");
        return $"{report}";
    }
}
