namespace Game;

/// <summary>Looks for the home: one that only the chain of offers has, those for amber, and the land that a set of them opens.</summary>
public partial class PostApocalypse_Gacha_Popup
{
    static readonly Color Short = new(1, 95 / 255f, 95 / 255f);

    readonly List<UI_ClaimableHomeskinSlot> uI_ClaimableHomeskinSlots = [];

    void ShowSkins(Event running, Dictionary<int, ShopItem> shop)
    {
        if (running.MetaData.RollingRewardHomeSkin?.homeSkinItem is { } prize)
        {
            var slot = Part("EggSkinSlot");
            var ways = Show(slot, prize);
            slot.Part<Label>("Desc").Say($"{prize.homeSkinType}_skin_desc_{prize.homeSkinId}");
            ways.AddButtonEvent(() => UI.ShowPopupUI<PostApocalypse_IAP_Popup>().OpenRollingTab());
        }
        // Each entry has its number, whatever it sells.
        foreach (var (i, goods) in shop.Values.OrderByDescending(entry => entry.Price).Index())
        {
            if (goods.Item is not HomeSkinItem skin || SkinShopTab.FindChild($"Skin{i + 1}") is not { } slot) continue;
            var buy = Show(slot, skin);
            (slot.Part<Label>("CostText").Text, slot.Part<Label>("CostText").Color) = ($"{goods.Price}", Amber < goods.Price ? Short : Color.White);
            buy.AddButtonEvent(() => BuySkin(skin, goods.Price));
        }
    }

    /// <returns>The button that gets it.</returns>
    static Button Show(SceneObject slot, HomeSkinItem skin)
    {
        var isMine = Me.IsClaimedHomeSkin(skin.homeSkinId);
        slot.Part<Label>("Name").Say($"{skin.homeSkinType}_skin_name_{skin.homeSkinId}");
        Pictures.ApplyHomeSkinImage(slot.Part<Image>("Icon"), skin.homeSkinType, skin.homeSkinId, 0, isIcon: true);
        slot.Part("BuyComplete").Active = isMine;
        slot.Part("BuyBtn").Active = !isMine;
        return slot.Part<Button>("BuyBtn");
    }

    void BuySkin(HomeSkinItem skin, int price)
    {
        if (Amber < price) UI.ShowTextNotify(NoAmber);
        else UI.Ask(Define.ChooseType.PAC_PurchaseHomeSkin, () =>
        {
            var before = Me.HomeSkin.GetDeepCopyedHomeSkinIds();
            Buy(skin.homeSkinId, 1, price, reply =>
            {
                UI.StartNewsLetterEffect(skin);
                Services.HomeSkin.CheckIsContainNewHomeSkin(before, reply);
                if (Running is { } running) Managers.Global.Event.SendEvent_PurchaseHomeSkin(running.Id, skin.homeSkinId);
            });
        });
    }

    /// <summary>The land of the theme, and how many of its looks the player has.</summary>
    void ShowSet(Event running)
    {
        foreach (var old in uI_ClaimableHomeskinSlots) Pictures.Destroy(old.Object);
        uI_ClaimableHomeskinSlots.Clear();
        var slot = Part("BackgroundSlot");
        slot.Active = DataRepository.Event.PostApocalypseData.backGroundSkin.TryGetValue((EventPAThemeType)running.Theme, out var land);
        if (!slot.Active) return;
        var (type, needed) = (Constants.HomeSkinData[land], Constants.GetHomeSkinSetRequireCount(land));
        slot.Part<Image>("Icon").Sprite = Pictures.GetHomeSkinData(type, land)?.icon;
        slot.Part<Label>("Name").Say($"{type}_skin_name_{land}", $"{needed}");
        slot.Part<Label>("ClaimableOption").Say("background_skin_claim_option", $"{needed}");
        slot.Part("BuyComplete").Active = Me.HomeSkin.IsHasHomeSkin(land);
        var members = Constants.homeSkinSet.GetValueOrDefault(land, []);
        foreach (var id in members.OrderByDescending(Me.HomeSkin.IsHasHomeSkin))
        {
            var place = Pictures.Instantiate(nameof(UI_ClaimableHomeskinSlot), slot.Part("Content"))!.Get<UI_ClaimableHomeskinSlot>()!;
            place.Setting(new(id, Constants.HomeSkinData[id], 0));
            uI_ClaimableHomeskinSlots.Add(place);
        }
        var owned = members.Count(Me.HomeSkin.IsHasHomeSkin);
        slot.Part<Image>("Fill").Fill = Math.Clamp((float)owned / needed, 0, 1);
        slot.Part<Label>("GaugeText").Text = $"{owned} / {needed}";
    }
}
