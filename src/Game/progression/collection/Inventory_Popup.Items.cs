using static Game.Define.ItemType;

namespace Game;

/// <summary>What the bag has places for.</summary>
public partial class Inventory_Popup
{
    public enum Buttons
    {
        BGExitBtn,
        ThatchIconBtn, HideIconBtn, ClawIconBtn, MetalIconBtn, PheromoneIconBtn, RVTicketIconBtn, RedPheromoneIconBtn, LootRefreshTicketIconBtn,
        LootFastMoveTicketIconBtn, IceBoxIconBtn, GoldenHammerBtn, GoldenMeatBtn, GoldenPheromoneBtn,
        MutationRateFeverBtn, CoolTimeFeverBtn, GradeEggSelection, AnimationSkinABSelection, CollectionEggSelection, GreenPheromoneIconBtn,
        MGCoinIconBtn, MGUndoIconBtn, MGAutoIconBtn, MGShuffleIconBtn,
        BaseMoveTicketBtn, BaseBubble8Btn, BaseBubble24Btn, BaseRepairKitBtn, RealMetalIconBtn, WoodIconBtn, StoneIconBtn,
        HeartBtn, HeartShardBtn, SoulBtn, RuneSummonTicketBtn, RunePowderBtn,
        TipBtn, Tab1Btn, Tab2Btn, Tab3Btn, Tab4Btn, UseBtn,
    }

    /// <summary>By tab. The first of each is the one that is explained when the tab opens.</summary>
    static readonly Dictionary<TabType, ItemInfo[]> Items = new()
    {
        [TabType.Home] =
        [
            Item(Thatch, Buttons.ThatchIconBtn),
            Item(Hide, Buttons.HideIconBtn),
            Item(Claw, Buttons.ClawIconBtn),
            Item(Metal, Buttons.MetalIconBtn),
            Item(Pheromone, Buttons.PheromoneIconBtn),
            Item(GoldTicket, Buttons.RVTicketIconBtn),
            Item(RedPheromone, Buttons.RedPheromoneIconBtn),
            Item(LootRefreshTicket, Buttons.LootRefreshTicketIconBtn),
            Item(LootFastMoveTicket, Buttons.LootFastMoveTicketIconBtn),
            Item(Define.ItemType.IceBox, Buttons.IceBoxIconBtn),
            Item(GoldenHammer, Buttons.GoldenHammerBtn),
            Item(GoldenMeat, Buttons.GoldenMeatBtn),
            Item(GoldenPheromone, Buttons.GoldenPheromoneBtn),
        ],
        [TabType.Use] =
        [
            Item(MutationRateFever, Buttons.MutationRateFeverBtn),
            Item(CoolTimeFever, Buttons.CoolTimeFeverBtn),
            Item(Define.ItemType.GradeEggSelection, Buttons.GradeEggSelection),
            Item(Define.ItemType.AnimationSkinABSelection, Buttons.AnimationSkinABSelection),
            Item(Define.ItemType.CollectionEggSelection, Buttons.CollectionEggSelection),
            Item(Define.ItemType.GreenPheromone, Buttons.GreenPheromoneIconBtn),
        ],
        [TabType.Event] =
        [
            Item(MiniGameCoin, Buttons.MGCoinIconBtn),
            Item(MiniGameTripleTileUndo, Buttons.MGUndoIconBtn),
            Item(MiniGameTripleTileAuto, Buttons.MGAutoIconBtn),
            Item(MiniGameTripleTileShuffle, Buttons.MGShuffleIconBtn),
        ],
        [TabType.Tribe] =
        [
            Item(BaseMoveTicket, Buttons.BaseMoveTicketBtn),
            Item(BaseBubble8, Buttons.BaseBubble8Btn),
            Item(BaseBubble24, Buttons.BaseBubble24Btn),
            Item(BaseRepairKit, Buttons.BaseRepairKitBtn),
            Item(RealMetal, Buttons.RealMetalIconBtn),
            Item(Wood, Buttons.WoodIconBtn),
            Item(Stone, Buttons.StoneIconBtn),
            Item(Heart, Buttons.HeartBtn),
            Item(HeartShard, Buttons.HeartShardBtn),
            Item(Soul, Buttons.SoulBtn),
            Item(RuneSummonTicket, Buttons.RuneSummonTicketBtn),
            Item(RunePowder, Buttons.RunePowderBtn),
        ],
    };

    static ItemInfo Item(Define.ItemType type, Buttons button) => new(type, ItemOrigins.Of[type], button);
}
