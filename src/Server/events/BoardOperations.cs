namespace Server;

/// <summary>The dice board: each roll is thrown here, and the client plays it back.</summary>
public static class BoardOperations
{
    static BoardRewardData Rules => DataRepository.Event.BoardRewardData;

    public static void AddTo(IDictionary<string, Operation> api) => api["event/board-reward"] = Roll;

    /// <summary>What a roll brings. A doubled one counts twice, but for the payout after some rounds.</summary>
    sealed class Gain
    {
        public Item? Item { get; set; }
        public int Coins { get; set; }
        public int Payout { get; set; }
    }

    static void Roll(Call call)
    {
        var (running, record) = call.OpenEvent<BoardRewardUser>();
        var face = Throw(call, record);
        var gain = new Gain();
        Walk(record, face, gain);
        var factor = Math.Max(1, record.Multiplier);
        record.Multiplier = 1;
        Land(record, gain);

        var coins = gain.Coins * factor + gain.Payout;
        record.ShopPoint += coins;
        if (running.IsOngoing()) record.Ranking.Score += coins;
        Counters.Add(call.Player, QuestConditionType.EVENT_BOARD_ROLL, face);
        call.Include(nameof(User.DailyCount));
        call.Send("diceNum", face);
        if (coins > 0) call.Send("gainCoin", coins);
        if (gain.Item is not { } item) return;
        item.Amount *= factor;
        Mail.Send(call.Document!, [item], Mail.NameOf(running.Type));
        call.Include(nameof(User.OtherRewardDatas));
        call.Send("gainItem", item);
    }

    /// <summary>A golden die falls as the player wants.</summary>
    static int Throw(Call call, BoardRewardUser record)
    {
        var wanted = call.Body.Int("fixedMove");
        if (wanted is < 0 or > BoardRewardData.Faces) throw Refusal.Wrong($"no die shows {wanted}");
        if ((wanted == 0 ? record.Dice : record.GoldDice) < 1) throw Refusal.Short("no dice are left");
        if (wanted == 0) record.Dice--;
        else record.GoldDice--;
        return wanted == 0 ? Random.Shared.Next(1, BoardRewardData.Faces + 1) : wanted;
    }

    static void Walk(BoardRewardUser record, int face, Gain gain)
    {
        var (stones, end) = (Rules.BoardEventTileDatas.Count, record.CurrentPosition + face);
        record.CurrentPosition = end % stones;
        if (end < stones) return;
        record.Lap++;
        record.Dice += Rules.StartTileBonus;
        record.Bank += Rules.BankTileBonus;
        if (record.Lap % BoardRewardData.RoundsToPayout == 0) (gain.Payout, record.Bank) = (record.Bank, 0);
    }

    static void Land(BoardRewardUser record, Gain gain)
    {
        var stone = record.CurrentPosition;
        var before = record.TileCumulative.GetValueOrDefault(stone);
        record.TileCumulative[stone] = before + 1;
        switch (Rules.BoardEventTileDatas[stone])
        {
            case BoardRewardEventTileType.Resource: gain.Item = Lottery.Draw(Rules.ResourceTileItems).DeepCopy(); break;
            case BoardRewardEventTileType.CoinNormal: gain.Coins = Rules.CoinNormalTile[Math.Min(before, Rules.CoinNormalTile.Length - 1)]; break;
            case BoardRewardEventTileType.CoinJackpot: gain.Coins = Lottery.Draw(Rules.CoinJackpotTile).Amount; break;
            case BoardRewardEventTileType.Bank: (gain.Coins, record.Bank) = (record.Bank, 0); break;
            case BoardRewardEventTileType.Multiply: record.Multiplier = Rules.MultiplyTile; break;
        }
    }
}
