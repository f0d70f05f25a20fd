namespace Game;

/// <summary>Which picture stands for an item, an egg, a quest or a rank.</summary>
public partial class ResourceManager
{
    const float EggOutline = 1.5f, EggGlow = 8;

    Sprite? Named(string? name) => name == null ? null : Load<Sprite>(name);

    public Sprite? GetItemSprite(Item item) => item switch
    {
        EggItem egg => GetItemSprite(egg.Type, egg.EggType),
        FeverItem fever => GetFeverSprite(fever.FeverType),
        RaidHideItem hide => GetRaidHideSprite(hide.Level),
        EmojiItem emoji => GetEmoji(emoji.EmojiId)?.Sprites?.FirstOrDefault(),
        MedalItem medal => GetMedalData(medal.MedalType)?.GetIcon((int)medal.Tier),
        TribeGoods goods => GetTribeItemSprite(goods.Kind),
        HomeSkinItem skin => GetHomeSkinData(skin.homeSkinType, skin.homeSkinId)?.icon,
        ProfileSkinItem skin => GetProfileSkin(skin.ProfileSkinId)?.PictureOf(skin.ProfileSkinType),
        _ => GetItemSprite(item.Type),
    };

    public Sprite? GetItemSprite(Define.ItemType type, Define.EggType eggType = Define.EggType.NORMAL) => type switch
    {
        Define.ItemType.Egg => GetEggSprite(eggType),
        Define.ItemType.RaidItem => GetRaidHideSprite(Me.Map.Level - 1),
        _ => Named(IconNames.Items.GetValueOrDefault(type)),
    };

    /// <summary>A normal egg wears the skin that the player chose.</summary>
    public Sprite? GetEggSprite(Define.EggType eggType) => eggType switch
    {
        >= Define.EggType.RANDOM_NORMAL_COLOR and <= Define.EggType.RANDOM_LEGENDARY_COLOR => Named($"Coloregg_Class_{Grade(eggType)}"),
        >= Define.EggType.RANDOM_NORMAL_PATTERN and <= Define.EggType.RANDOM_LEGENDARY_PATTERN => Named($"Patternegg_Class_{Grade(eggType)}"),
        >= Define.EggType.RANDOM_NORMAL_SKIN and <= Define.EggType.RANDOM_LEGENDARY_SKIN => Named($"Skinegg_Class_{Grade(eggType)}"),
        _ => IconNames.Eggs.TryGetValue(eggType, out var name) ? Named(name) : GetNormalEggSkin(),
    };

    static Define.CollectionTierType Grade(Define.EggType eggType) => (Define.CollectionTierType)((int)eggType % 10);

    public Sprite? GetNormalEggSkin() => Me.HomeSkin.GetData(HomeSkinType.egg)?.spriteGroups.FirstOrDefault()?.sprite ?? Named("Egg_Normal");

    public bool CheckIsNormalEgg(Define.EggType type) =>
        type is Define.EggType.NORMAL or (>= Define.EggType.BEST_HP and <= Define.EggType.BEST_ALL);

    public Sprite? GetTribeItemSprite(TribeItemType type) => Named(IconNames.TribeItems.GetValueOrDefault(type));

    public Sprite? GetTribeGatheringNodeSprite(GatheringType type) => Named(IconNames.Gathering.GetValueOrDefault(type));

    public Sprite? GetFeverSprite(Define.FeverType type) => Named(IconNames.Fevers.GetValueOrDefault(type));

    public Sprite? GetQuestIcon(QuestItem quest, QuestRepository.QuestClearData clearData) => clearData.ConditionType switch
    {
        _ when quest.Id == QuestItem.AccountLink => Named("Quest-Icon/ACCOUNT"),
        QuestConditionType.USE_ITEM => GetItemSprite(clearData.ClearItemType ?? Define.ItemType.Food),
        QuestConditionType.MAP_LEVEL => GetRaidHideSprite(quest.Level),
        QuestConditionType.UPGRADE_INCUBATOR_GOAL => Named($"Quest-Icon/UPGRADE-INCUBATOR-GOAL-LV{GoalOf(quest, clearData)}"),
        QuestConditionType.UPGRADE_NEST_GOAL => Named($"Quest-Icon/UPGRADE-NEST-GOAL-LV{GoalOf(quest, clearData)}"),
        var condition => Named(IconNames.Quests.GetValueOrDefault(condition)),
    };

    /// <summary>The level that the quest asks for. Players count from 1.</summary>
    static int GoalOf(QuestItem quest, QuestRepository.QuestClearData clearData) =>
        clearData.ClearValues[Math.Min(quest.Level, clearData.ClearValues.Length - 1)] + 1;

    public Sprite? GetRaidHideSprite(int level) => Named($"RaidHide{Math.Clamp(level, 0, Define.MapMaxLevel - 1)}_Icon");

    public Sprite? GetContestRoundSprite(int round) => round switch
    {
        >= 0 and <= 3 => Named($"Round_{round + 1}_Icon"),
        4 => Named("Round_Final_Icon"),
        _ => null,
    };

    public Sprite? GetCurrentVIPIcon() => Named($"Vip_Icon{Me.Vip.Tier}");

    public Sprite? GetIAP_ClaimButton(bool isActive) => Named(isActive ? "Btn_Y_R30_DSA8" : "Btn_Gray_R30_DSA12");

    public Sprite? GetRuneSprite(int id) => Named($"RuneSprite_{id}");

    public Sprite? GetRuneSlotBG(int id) => Named($"RuneSlotBG_{Runes.GradeOf(id)}");

    public Sprite? GetRankingPlag(Define.RankingSortType type) => Named(type switch
    {
        Define.RankingSortType.Battle or Define.RankingSortType.Collect => "Rank_Flag_Per",
        Define.RankingSortType.Tribe => "Rank_Flag_Tri",
        _ => null,
    });

    public Sprite? GetRankingMedal(int rank) => rank is >= 1 and <= 3 ? Named($"Rank_Slot_Medal{rank - 1}") : null;

    /// <summary>Eggs and home skins are shown a little larger, and strong eggs glow; an emoji moves.</summary>
    public void ApplyIconImage(Image image, Item item)
    {
        image.Object.LocalScale = new Vector3(item.Type == Define.ItemType.Egg || item is HomeSkinItem ? 1.2f : 1);
        image.Sprite = GetItemSprite(item);
        (image.Outline, image.OutlineWidth) = item switch
        {
            EggItem { EggType: Define.EggType.STAT } egg => (Util.SafeGet(Define.EggGlowColors, egg.GlowLevel), EggGlow),
            { Type: Define.ItemType.Egg } => (Color.Black, EggOutline),
            _ => (Color.Clear, 0),
        };
        if (item is EmojiItem emoji) ApplyEmojiImage(image, emoji.EmojiId, -1);
        else image.StopAllRoutines();
    }
}
