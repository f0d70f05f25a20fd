namespace Game;

public class ItemConverter() : KindConverter<Item>(
    () => new Item(),
    (["EggType"], () => new EggItem()),
    (["FeverType"], () => new FeverItem()),
    (["MedalType"], () => new MedalItem()),
    (["EmojiId"], () => new EmojiItem()),
    (["ProfileSkinId"], () => new ProfileSkinItem()),
    (["EventType"], () => new EventItem()),
    (["HomeSkinType", "HomeSkinId"], () => new HomeSkinItem()),
    (["LevelPassType"], () => new LevelPassItem()),
    (["SelectCount"], () => new CustomItem()));
