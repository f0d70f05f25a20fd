using static Game.Define.ItemType;
using From = Game.Inventory_Popup.GetInfo;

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
            new(Thatch, From.Hunt | From.Quest | From.BoneShop, Buttons.ThatchIconBtn),
            new(Hide, From.Hunt | From.Quest | From.BoneShop, Buttons.HideIconBtn),
            new(Claw, From.Hunt | From.Quest | From.BoneShop, Buttons.ClawIconBtn),
            new(Metal, From.Hunt | From.Quest | From.BoneShop, Buttons.MetalIconBtn),
            new(Pheromone, From.Quest | From.Shop | From.BoneShop, Buttons.PheromoneIconBtn),
            new(GoldTicket, From.Quest | From.Shop, Buttons.RVTicketIconBtn),
            new(RedPheromone, From.Quest | From.Shop | From.BoneShop, Buttons.RedPheromoneIconBtn),
            new(LootRefreshTicket, From.Quest | From.Shop | From.BoneShop, Buttons.LootRefreshTicketIconBtn),
            new(LootFastMoveTicket, From.Quest | From.BoneShop | From.Event, Buttons.LootFastMoveTicketIconBtn),
            new(Define.ItemType.IceBox, From.Quest | From.Event, Buttons.IceBoxIconBtn),
            new(GoldenHammer, From.Shop | From.Event, Buttons.GoldenHammerBtn),
            new(GoldenMeat, From.Shop | From.Event, Buttons.GoldenMeatBtn),
            new(GoldenPheromone, From.Shop | From.Event, Buttons.GoldenPheromoneBtn),
        ],
        [TabType.Use] =
        [
            new(MutationRateFever, From.Shop | From.BoneShop, Buttons.MutationRateFeverBtn),
            new(CoolTimeFever, From.Shop | From.BoneShop, Buttons.CoolTimeFeverBtn),
            new(Define.ItemType.GradeEggSelection, From.Event, Buttons.GradeEggSelection),
            new(Define.ItemType.AnimationSkinABSelection, From.Event, Buttons.AnimationSkinABSelection),
            new(Define.ItemType.CollectionEggSelection, From.Event, Buttons.CollectionEggSelection),
            new(Define.ItemType.GreenPheromone, From.Shop | From.Event, Buttons.GreenPheromoneIconBtn),
        ],
        [TabType.Event] =
        [
            new(MiniGameCoin, From.Event, Buttons.MGCoinIconBtn),
            new(MiniGameTripleTileUndo, From.Event, Buttons.MGUndoIconBtn),
            new(MiniGameTripleTileAuto, From.Event, Buttons.MGAutoIconBtn),
            new(MiniGameTripleTileShuffle, From.Event, Buttons.MGShuffleIconBtn),
        ],
        [TabType.Tribe] =
        [
            new(BaseMoveTicket, From.Tribe | From.TribeShop, Buttons.BaseMoveTicketBtn),
            new(BaseBubble8, From.Tribe | From.TribeShop, Buttons.BaseBubble8Btn),
            new(BaseBubble24, From.Tribe | From.TribeShop, Buttons.BaseBubble24Btn),
            new(BaseRepairKit, From.Tribe | From.TribeShop, Buttons.BaseRepairKitBtn),
            new(RealMetal, From.Tribe, Buttons.RealMetalIconBtn),
            new(Wood, From.Tribe, Buttons.WoodIconBtn),
            new(Stone, From.Tribe, Buttons.StoneIconBtn),
            new(Heart, From.Shop | From.Event, Buttons.HeartBtn),
            new(HeartShard, From.Quest | From.Shop | From.Event, Buttons.HeartShardBtn),
            new(Soul, From.Shop | From.Event | From.TribeShop, Buttons.SoulBtn),
            new(RuneSummonTicket, From.Shop | From.Event | From.TribeShop, Buttons.RuneSummonTicketBtn),
            new(RunePowder, From.Shop | From.Event | From.TribeShop, Buttons.RunePowderBtn),
        ],
    };
}
