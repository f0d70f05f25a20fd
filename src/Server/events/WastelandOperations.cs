namespace Server;

/// <summary>The wasteland: how strong its stages are, and what the player's reports do to them.</summary>
public static class WastelandOperations
{
    const int MostPlaces = 100;

    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["event/postapocalypse-start"] = Start;
        api["event/postapocalypse-use-bubble"] = UseBubble;
        api["event/postapocalypse-claim"] = Claim;
        api["event/amber-shop"] = BuyForAmber;
    }

    static PostApocalypseData Sheet => DataRepository.Event.PostApocalypseData;

    /// <summary>Beyond the last one they stay as strong.</summary>
    static int At(List<int> byStage, int stage) => byStage[Math.Min(stage, byStage.Count - 1)];

    static int RewardOf(int stage) => stage < Sheet.BossHpModifier.Count ? Sheet.ClearCoins + Sheet.ClearCoinsPerStage * stage : 0;

    /// <summary>Each visit begins here, and the bubbles of the last one have burst.</summary>
    static void Start(Call call)
    {
        var progress = call.OpenEvent<PostApocalypseUser>().Record.Progress;
        var stage = progress.Stage;
        progress.Bubbles.Clear();
        if (progress is { BossHp: 0, UnitHp.Count: 0 }) progress.BossHp = At(Sheet.BossHpModifier, stage);
        call.Send("state", new PostApocalypseState
        {
            BossHp = At(Sheet.BossHpModifier, stage), BossDamage = At(Sheet.BossDamageModifier, stage),
            UnitHp = At(Sheet.EnemyHpModifier, stage), UnitDamage = At(Sheet.EnemyDamageModifier, stage),
            WallHp = At(Sheet.WallHpModifier, stage), CatapultHp = At(Sheet.CatapultHpModifier, stage),
            CatapultDamage = At(Sheet.CatapultDamageModifier, stage), Reward = RewardOf(stage),
        });
    }

    static void UseBubble(Call call)
    {
        var (_, record) = call.OpenEvent<PostApocalypseUser>();
        var ids = call.Body.Ints("ids").Where(id => call.Player.GetUnit(id) != null).Distinct().ToList();
        if (ids.Count == 0) throw Refusal.Wrong("nobody goes");
        if (record.BubbleTicket < 1) throw new Refusal(NetworkErrorCode.ResourceInsufficient, "no bubble is left");
        record.BubbleTicket--;
        // Some may still wear one whose end no report has told yet. That one bursts first.
        record.Progress.Bubbles.AddRange(ids);
    }

    static void Claim(Call call)
    {
        var (running, record) = call.OpenEvent<PostApocalypseUser>();
        var (progress, info) = (record.Progress, call.Body.Read<PostApocalypseInfo>("info"));
        var isClear = false;
        // A report about a stage that is over has been heard before.
        if (info.Stage == progress.Stage)
        {
            FellEnemies(call, running, record, info.UnitDamage ?? []);
            Remember(progress.Wall, info.WallDamage ?? []);
            Remember(progress.Catapult, info.CatafultDamage ?? []);
            Hurt(call, progress, info.Hurts);
            progress.BossHp -= Math.Max(0, info.BossDamage);
            isClear = progress.BossHp < 1;
            if (isClear)
            {
                Clear(record, running);
                call.Send("rewards", progress.Rewards);
            }
        }
        call.Send("isClear", isClear);
    }

    /// <summary>Each falls once, and leaves something.</summary>
    static void FellEnemies(Call call, Event running, PostApocalypseUser record, int[] damages)
    {
        var (progress, full) = (record.Progress, At(Sheet.EnemyHpModifier, record.Progress.Stage));
        foreach (var (i, damage) in damages.Take(MostPlaces).Index())
        {
            if (i == progress.UnitHp.Count) progress.UnitHp.Add(full);
            if (progress.UnitHp[i] < 1 || damage <= 0) continue;
            progress.UnitHp[i] = Math.Max(0, progress.UnitHp[i] - damage);
            if (progress.UnitHp[i] > 0) continue;
            Count(running, record, Sheet.KillScore);
            var gain = Lottery.Draw(Sheet.killRewards).DeepCopy();
            Goods.Give(call.Document!, gain);
            progress.Rewards.Add(gain);
        }
    }

    /// <summary>The player counts from the beginning, so the higher number is the later one.</summary>
    static void Remember(List<int> known, int[] damages)
    {
        foreach (var (i, damage) in damages.Take(MostPlaces).Index())
            if (i == known.Count) known.Add(Math.Max(0, damage));
            else known[i] = Math.Max(known[i], damage);
    }

    /// <summary>Whoever wears a bubble comes home unharmed. It bursts when its wearer falls, who then has lost everything.</summary>
    static void Hurt(Call call, PostApocalypseProgress progress, Dictionary<int, int> hurts)
    {
        foreach (var (id, hurt) in hurts)
        {
            if (hurt <= 0 || call.Player.GetUnit(id) is not { } unit) continue;
            if (progress.Bubbles.Contains(id))
            {
                if (hurt >= unit.Status.Hp) progress.Bubbles.Remove(id);
                continue;
            }
            (unit.Status.Hurt, unit.Status.HealTime) = ((int)Math.Min((long)unit.Status.Hurt + hurt, unit.Status.Hp), call.Now);
            if (!unit.Status.IsDead()) continue;
            Nesting.Leave(call, id);
            Herd.Bury(call.Player, unit, call.Now);
        }
    }

    /// <summary>A stage may outlast the event. What it brings still comes, but the ranking stands.</summary>
    static void Count(Event running, PostApocalypseUser record, int score)
    {
        if (running.IsOngoing()) record.Ranking.Score += score;
    }

    static void Clear(PostApocalypseUser record, Event running)
    {
        Count(running, record, Sheet.ClearScore);
        if (RewardOf(record.Progress.Stage) is > 0 and var claws)
        {
            record.ShopPoint += claws;
            record.Progress.Rewards.Add(new(Define.ItemType.GoldClaw, claws));
        }
        record.Milestone.LevelPass?.AddProgress(running.MetaData.MilestoneData.LevelPassExpData!, Sheet.ClearExperience);
        var next = record.Progress.Stage + 1;
        record.Progress = new() { Stage = next, BossHp = At(Sheet.BossHpModifier, next), Bubbles = record.Progress.Bubbles };
    }

    static void BuyForAmber(Call call)
    {
        var (running, record) = call.OpenEvent<PostApocalypseUser>();
        var (id, count) = (call.Body.Int("shopItemId"), call.Body.Int("count"));
        if (Sheet.AmberShopItems.GetValueOrDefault(running.Theme)?.GetValueOrDefault(id) is not { Item: { } item } goods)
            throw Refusal.Wrong("nothing of that kind is sold");
        if (item is HomeSkinItem skin)
        {
            if (count != 1) throw Refusal.Wrong("one is enough");
            if (call.Player.HomeSkin.GetHomeSkinInfo(skin.homeSkinId) is not null) throw Refusal.Wrong("the player has it already");
        }
        if (count < 1) throw Refusal.Wrong($"{count} are not sold");
        if (record.FlowerAmber < (long)goods.Price * count) throw Refusal.Short("too little amber");
        record.FlowerAmber -= goods.Price * count;
        Goods.Give(call.Document!, item.Times(count));
        call.Include(nameof(User.HomeSkin));
    }
}
