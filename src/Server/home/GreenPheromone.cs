namespace Server;

/// <summary>An egg made to measure: each trait from the one or the other of two creatures.</summary>
public static class GreenPheromone
{
    public static void Use(Call call)
    {
        int[] parents = [call.Body.Int("unitId1"), call.Body.Int("unitId2")];
        if (parents[0] == parents[1]) throw Refusal.Wrong("it takes two");
        Purse.Take(call, Define.ItemType.GreenPheromone, 1);

        Status Chosen(string trait) => call.Body.Int(trait) is var id && parents.Contains(id)
            ? Herd.Get(call, id).Status
            : throw Refusal.Wrong($"'{trait}' is neither of the two");

        var young = new UnitInfo
        {
            Status = new Status
            {
                Hp = Chosen("hpUnit").Hp,
                Damage = Chosen("damageUnit").Damage,
                Speed = Chosen("speedUnit").Speed,
                Skin = new Skin
                {
                    BodyColorNum = Chosen("bodyColorUnit").Skin.BodyColorNum,
                    BellyColorNum = Chosen("bellyColorUnit").Skin.BellyColorNum,
                    PatternNum = Chosen("patternUnit").Skin.PatternNum,
                    PatternColorNum = Chosen("patternColorUnit").Skin.PatternColorNum,
                    Skin_0 = Chosen("skinBodyUnit").Skin.Skin_0,
                    Skin_1 = Chosen("skinHeadUnit").Skin.Skin_1,
                    Skin_2 = Chosen("skinLegUnit").Skin.Skin_2,
                },
            },
        };
        Mail.SendEgg(call.Player, new EggStatus
        {
            UnitInfo = young,
            SpecialEgg = Define.EggType.GREEN_PHEROMONE,
            ParentId_1 = parents[0],
            ParentId_2 = parents[1],
        });
    }
}
