using Engine;
using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>A stage of the wasteland without a server, and a herd to cross it.</summary>
static class SampleStage
{
    static Managers.GameManagers Game => Managers.Game!;

    static PostApocalypseManager Stage => Game.postApocalypse;

    /// <summary>Sets the stage anew.</summary>
    /// <param name="number">From 0.</param>
    internal static void Open(int number)
    {
        var sheet = DataRepository.Event.PostApocalypseData;
        UserEvent.Instance.PostApocalypse = new()
        {
            Progress = new() { Stage = number, BossHp = sheet.BossHpModifier[number] }, Ranking = new(), BubbleTicket = 3,
        };
        Stage.SetCurrentStageInfo(JObject.FromObject(new
        {
            state = new PostApocalypseState
            {
                BossHp = sheet.BossHpModifier[number], BossDamage = sheet.BossDamageModifier[number], UnitHp = sheet.EnemyHpModifier[number],
                UnitDamage = sheet.EnemyDamageModifier[number],
                WallHp = sheet.WallHpModifier[number], CatapultHp = sheet.CatapultHpModifier[number],
                CatapultDamage = sheet.CatapultDamageModifier[number], Reward = 20,
            },
        }).ToString());
        Stage.Setting();
        Stage.SetStage();
        Stage.StageStart();
    }

    /// <summary>Groups of ten come out of a portal, the first one if no other is named.</summary>
    /// <param name="first">The creature with which they begin.</param>
    internal static void SendOut(int groups, int first = 1, PostApocalypseTile? portal = null)
    {
        for (var group = 0; group < groups; group++)
            Stage.SpawnUnitGroup(new(Enumerable.Range(first + 10 * group, 10).Select(id => new PostApocalypseUnitData(id))),
                portal ?? Stage.GetPortalTiles()[0], isBubble: group == 1);
    }

    /// <summary>Whoever is free goes for the ruler.</summary>
    internal static void Attack()
    {
        var field = Game.postApocalypseField;
        field.SelectTile = field.Tiles.First(tile => tile.boss != null);
        Stage.MoveAllGroup();
    }
}
