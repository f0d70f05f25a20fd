using Engine;

namespace Game.Tests;

public class ItemEffectTests : HomeTest
{
    const string Pack = "pack";

    [Fact]
    public void All_that_a_purchase_brings_flies_and_then_the_overlay_is_gone()
    {
        DataRepository.Instance.IAPData.IAP[Pack] =
        [
            new Item(Define.ItemType.GoldTicket, 5),
            new EggItem { Type = Define.ItemType.Egg, Amount = 1, EggType = Define.EggType.COLOR },
            new FeverItem { Type = Define.ItemType.Fever, FeverType = Define.FeverType.CoolTime },
        ];

        UI.StartDirectEffect(Pack);
        var overlay = SceneObject.Find("UI_ItemEffect")!;
        Assert.Equal(["GoldTicket_Icon", "Egg_Color", "CTFever_Icon"],
            overlay.Children.Where(child => child.Name == "UI_ItemEffectIcon").Select(icon => icon.Get<Image>()!.Sprite!.Name));

        Loop.Advance(1.4);
        Assert.False(overlay.Active);
    }
}
