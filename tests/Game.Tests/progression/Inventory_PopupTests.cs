using Engine;

namespace Game.Tests;

public class Inventory_PopupTests : HomeTest
{
    static int Flying => SceneObject.Find("UI_ItemEffect")?.Get<UI_ItemEffect>()!._effectCount ?? 0;

    static string? FirstFlying => SceneObject.Find("UI_ItemEffectIcon")?.Get<Image>()!.Sprite?.Name;

    [Fact]
    public void Vouchers_that_few_ever_see_show_only_to_their_owners()
    {
        User.Me.Inventory.Clear();
        var bag = Open<Inventory_Popup>();
        Assert.Equal((Words("thatch"), "0", false), (TextOf(bag, "ItemInfoNameText"), TextOf(bag, "ItemInfoCountText"), Part(bag, "UseBtn").Active));
        User.Me.Inventory = new() { [Define.ItemType.Thatch] = 3, [Define.ItemType.GradeEggSelection] = 1 };
        GameObserver.Call(GameObserverType.Data.Inventory);
        Assert.Equal("3", TextOf(bag, "ItemInfoCountText"));
        Assert.False(Part(bag, "GradeEggSelection").Active);
        Tap(bag, "Tab2Btn");
        Assert.Equal((true, false), (Part(bag, "GradeEggSelection").Active, Part(bag, "AnimationSkinABSelection").Active));
    }

    /// <summary>Who has the boost for good gets bones for another one.</summary>
    [Theory]
    [InlineData(0, false, null)]
    [InlineData(2, false, "CTFever_Icon")]
    [InlineData(2, true, "Bone_Icon")]
    public void Boosts_are_used_in_the_bag(int owned, bool isForGood, string? flying)
    {
        User.Me.Inventory = new() { [Define.ItemType.CoolTimeFever] = owned };
        User.Me.Fever.IsCoolTimeFever_Ever = isForGood;
        Server.Answer("user/inventory-use", new { Inventory = new Dictionary<string, int> { ["1000"] = owned - 1 } });
        var bag = Open<Inventory_Popup>(bag => bag.SelectTab(Inventory_Popup.TabType.Use));
        Tap(bag, "CoolTimeFeverBtn");
        Part(bag, "UseBtn").Get<Button>()!.Click();
        if (flying == null) Assert.Equal(Words("noti_text_7"), Toast);
        else Assert.True(Comes(() => FirstFlying == flying));
        Assert.Equal($"{Math.Max(0, owned - 1)}", TextOf(bag, "ItemInfoCountText"));
    }

    // --- Vouchers

    static ItemSelection_Popup Choose(int owned, int choice)
    {
        User.Me.Inventory[Define.ItemType.GradeEggSelection] = owned;
        var popup = Open<ItemSelection_Popup>(popup => popup.SetItems(Define.ItemType.GradeEggSelection));
        popup.Object.GetAllInChildren<UI_SelectionItemButton>()[choice].Button.Click();
        return popup;
    }

    [Fact]
    public void Nobody_changes_more_vouchers_than_there_are()
    {
        var popup = Choose(owned: 3, choice: 0);
        var input = Part(popup, "CountInput").Get<TextInput>()!;
        string Typed(string text)
        {
            input.Edit();
            input.Text = text;
            input.EndEditing();
            return input.Text;
        }
        Assert.Equal(["3", "2", "2", "1"], new[] { "7", "a2", "", "0" }.Select(Typed));
        for (var i = 0; i < 4; i++) Tap(popup, "PlusBtn");
        Assert.Equal((3f, "3"), (Part(popup, "Slider").Get<Slider>()!.Value, input.Text));
    }

    [Fact]
    public void After_a_refusal_the_choice_can_be_made_again()
    {
        Server.Refuse("user/selection-item-use");
        var popup = Choose(owned: 25, choice: 1);
        Part(popup, "Slider").Get<Slider>()!.Value = 25;
        Tap(popup, "ClaimBtn");
        Assert.True(Comes(() => Server.Asked.Count > 0 && !Part(popup, "TouchGuard").Active));
        Assert.Equal(0, Flying);
    }

    [Fact]
    public void Many_vouchers_fly_as_ten()
    {
        var popup = Choose(owned: 25, choice: 1);
        Part(popup, "Slider").Get<Slider>()!.Value = 25;
        Tap(popup, "ClaimBtn");
        Assert.True(Comes(() => Flying == 10));
        Assert.Equal(25, (int)Server.Asked[^1].Body["amount"]!);
    }
}
