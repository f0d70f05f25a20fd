using static Game.Define.ItemType;
using From = Game.GetInfo;

namespace Game;

/// <summary>What the bag says about where to get more of a thing. The sheets have to keep it.</summary>
public static class ItemOrigins
{
    public static IReadOnlyDictionary<Define.ItemType, GetInfo> Of { get; } = new Dictionary<Define.ItemType, GetInfo>
    {
        [Thatch] = From.Hunt | From.Quest | From.BoneShop,
        [Hide] = From.Hunt | From.Quest | From.BoneShop,
        [Claw] = From.Hunt | From.Quest | From.BoneShop,
        [Metal] = From.Hunt | From.Quest | From.BoneShop,
        [Pheromone] = From.Quest | From.Shop | From.BoneShop,
        [GoldTicket] = From.Quest | From.Shop,
        [RedPheromone] = From.Quest | From.Shop | From.BoneShop,
        [LootRefreshTicket] = From.Quest | From.Shop | From.BoneShop,
        [LootFastMoveTicket] = From.Quest | From.BoneShop | From.Event,
        [IceBox] = From.Quest | From.Event,
        [GoldenHammer] = From.Shop | From.Event,
        [GoldenMeat] = From.Shop | From.Event,
        [GoldenPheromone] = From.Shop | From.Event,

        [MutationRateFever] = From.Shop | From.BoneShop,
        [CoolTimeFever] = From.Shop | From.BoneShop,
        [GradeEggSelection] = From.Event,
        [AnimationSkinABSelection] = From.Event,
        [CollectionEggSelection] = From.Event,
        [GreenPheromone] = From.Shop | From.Event,

        [MiniGameCoin] = From.Event,
        [MiniGameTripleTileUndo] = From.Event,
        [MiniGameTripleTileAuto] = From.Event,
        [MiniGameTripleTileShuffle] = From.Event,

        [BaseMoveTicket] = From.Tribe | From.TribeShop,
        [BaseBubble8] = From.Tribe | From.TribeShop,
        [BaseBubble24] = From.Tribe | From.TribeShop,
        [BaseRepairKit] = From.Tribe | From.TribeShop,
        [RealMetal] = From.Tribe,
        [Wood] = From.Tribe,
        [Stone] = From.Tribe,
        [Heart] = From.Shop | From.Event,
        [HeartShard] = From.Quest | From.Shop | From.Event,
        [Soul] = From.Shop | From.Event | From.TribeShop,
        [RuneSummonTicket] = From.Shop | From.Event | From.TribeShop,
        [RunePowder] = From.Shop | From.Event | From.TribeShop,
    };
}
