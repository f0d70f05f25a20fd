using Engine;

namespace Game.Tests;

public class UI_ItemEffectTests : HomeTest
{
    [Fact]
    public void All_that_a_purchase_brings_flies_and_then_the_overlay_is_gone()
    {
        UI.StartDirectEffect(
        [
            new Item(Define.ItemType.GoldTicket, 5),
            new EggItem { Type = Define.ItemType.Egg, Amount = 1, EggType = Define.EggType.COLOR },
            new FeverItem { Type = Define.ItemType.Fever, FeverType = Define.FeverType.CoolTime },
        ]);
        var overlay = SceneObject.Find("UI_ItemEffect")!;
        Assert.Equal(["GoldTicket_Icon", "Egg_Color", "CTFever_Icon"],
            overlay.Children.Where(child => child.Name == "UI_ItemEffectIcon").Select(icon => icon.Get<Image>()!.Sprite!.Name));

        Loop.Advance(1.4);
        Assert.False(overlay.Active);
    }

    /// <summary>The buttons of the HUD stand elsewhere when others are hidden.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Things_fly_into_the_bag_wherever_it_stands(bool isAlone)
    {
        var bag = UI.GetSceneUI<UI_GameScene_Home>().GetSceneButton(UI_GameScene_Home.Buttons.InventoryBtn).Object;
        bag.Active = true;
        if (isAlone) foreach (var tool in bag.Parent!.Children.Where(tool => tool != bag)) tool.Active = false;
        Loop.Advance(0.1);

        UI.StartInventoryEffect(Define.ItemType.GoldTicket);
        var goal = SceneObject.Find("InventoryTargetPos")!.Get<ItemGoal>()!;
        Assert.InRange((goal.Place - bag.Position).Length(), 0, 1);
    }
}
