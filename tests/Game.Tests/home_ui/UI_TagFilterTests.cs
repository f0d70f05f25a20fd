using Engine;

namespace Game.Tests;

public class UI_TagFilterTests : HomeTest
{
    static UnitChoose_Popup OpenPicker() => Open<UnitChoose_Popup>(picker => picker.SetChooseType(Define.ChooseType.MyZorvik));

    [Fact]
    public void A_group_leaves_only_its_own_in_the_list()
    {
        var picker = OpenPicker();
        Tap(picker, "SelectedTag");
        Finger.Tap(Part(picker, "TagList").Child(3)!);
        Loop.Advance(0.3);
        Assert.Equal($"{User.Me.UnitDatas.Count(unit => unit.Tag == 2)}", TextOf(picker, "AvailableUnitCountText"));
    }

    [Fact]
    public void The_names_stand_in_the_middle_until_a_tap_beside_them()
    {
        var filter = OpenPicker().Object.GetInChildren<UI_TagFilter>()!;
        Tap(filter, "SelectedTag");
        Tap(filter, "SettingBtn");
        var panel = Part(filter, "SettingPanel");
        Assert.Equal(Screen.Size / 2, panel.Position.AsVector2());

        Finger.Tap(panel.Position.AsVector2() + new Vector2(0, panel.Rect!.Height / 2 - 60));
        Loop.Advance(0.3);
        Assert.True(panel.IsActive);

        Finger.Tap(new Vector2(60, 60));
        Loop.Advance(0.3);
        Assert.False(panel.IsActive);
    }

    [Fact]
    public void A_refused_name_does_not_come_back()
    {
        var filter = OpenPicker().Object.GetInChildren<UI_TagFilter>()!;
        var field = Part(filter, "SettingContent").Child(2)!.GetInChildren<TextInput>(true)!;
        filter.ShowSetting(true);
        Loop.Advance(0.3);
        Server.Refuse("user/tag-set-name");

        field.Edit();
        field.Text = "Fast ones, please!";
        Assert.Equal("Fastonesple", field.Text);
        field.EndEditing();
        Loop.Advance(0.1);
        Assert.Equal("Group3", field.Text);

        // An empty name brings the last good one back.
        field.Edit();
        field.Text = "";
        field.EndEditing();
        Assert.Equal("Group3", field.Text);
    }
}
