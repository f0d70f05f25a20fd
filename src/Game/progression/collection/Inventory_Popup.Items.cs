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
            new(Thatch, Buttons.ThatchIconBtn),
            new(Hide, Buttons.HideIconBtn),
            new(Claw, Buttons.ClawIconBtn),
            new(Metal, Buttons.MetalIconBtn),
            new(Pheromone, Buttons.PheromoneIconBtn),
            new(GoldTicket, Buttons.RVTicketIconBtn),
            new(RedPheromone, Buttons.RedPheromoneIconBtn),
            new(LootRefreshTicket, Buttons.LootRefreshTicketIconBtn),
            new(LootFastMoveTicket, Buttons.LootFastMoveTicketIconBtn),
            new(Define.ItemType.IceBox, Buttons.IceBoxIconBtn),
            new(GoldenHammer, Buttons.GoldenHammerBtn),
            new(GoldenMeat, Buttons.GoldenMeatBtn),
            new(GoldenPheromone, Buttons.GoldenPheromoneBtn),
        ],
        [TabType.Use] =
        [
            new(MutationRateFever, Buttons.MutationRateFeverBtn),
            new(CoolTimeFever, Buttons.CoolTimeFeverBtn),
            new(Define.ItemType.GradeEggSelection, Buttons.GradeEggSelection),
            new(Define.ItemType.AnimationSkinABSelection, Buttons.AnimationSkinABSelection),
            new(Define.ItemType.CollectionEggSelection, Buttons.CollectionEggSelection),
            new(Define.ItemType.GreenPheromone, Buttons.GreenPheromoneIconBtn),
        ],
        [TabType.Event] =
        [
            new(MiniGameCoin, Buttons.MGCoinIconBtn),
            new(MiniGameTripleTileUndo, Buttons.MGUndoIconBtn),
            new(MiniGameTripleTileAuto, Buttons.MGAutoIconBtn),
            new(MiniGameTripleTileShuffle, Buttons.MGShuffleIconBtn),
        ],
        [TabType.Tribe] =
        [
            new(BaseMoveTicket, Buttons.BaseMoveTicketBtn),
            new(BaseBubble8, Buttons.BaseBubble8Btn),
            new(BaseBubble24, Buttons.BaseBubble24Btn),
            new(BaseRepairKit, Buttons.BaseRepairKitBtn),
            new(RealMetal, Buttons.RealMetalIconBtn),
            new(Wood, Buttons.WoodIconBtn),
            new(Stone, Buttons.StoneIconBtn),
            new(Heart, Buttons.HeartBtn),
            new(HeartShard, Buttons.HeartShardBtn),
            new(Soul, Buttons.SoulBtn),
            new(RuneSummonTicket, Buttons.RuneSummonTicketBtn),
            new(RunePowder, Buttons.RunePowderBtn),
        ],
    };
}
