using System.Globalization;
using Engine;

namespace Game.Tests;

public class TextManagerTests : LoopTest
{
    static TextManager Start(int language)
    {
        Managers.LoadInit();
        var text = Managers.Global.Text;
        Managers.Global.LocalData.LanguageIndex = language;
        text.Init();
        var loading = text.InitializeAsync("TextScript");
        while (!loading.IsCompleted) Loop.Step(1 / 60d);
        return text;
    }

    [Theory]
    [InlineData("pl-PL", 0)]
    [InlineData("zh-CN", 0)]
    [InlineData("zh-TW", 3)]
    [InlineData("pt-BR", 11)]
    [InlineData("ar-EG", 6)]
    public void The_first_start_speaks_the_language_of_the_device(string device, int language)
    {
        Device.Culture = new(device);
        Managers.LoadInit();
        Assert.Equal((language, language == 6), (Managers.Global.Text.LangIndex, Managers.Global.Text.IsArabic));
        Device.Culture = new("ko-KR");
        Managers.Global.Text.Init();
        Assert.Equal(language, Managers.Global.Text.LangIndex);
    }

    [Fact]
    public void Arguments_take_their_places()
    {
        var text = Start(0);
        var plain = text.GetText("data_loading");
        Assert.Equal(plain, text.GetDynamicText("data_loading"));
        Assert.Equal(plain.Replace("@1", "3").Replace("@2", "7"), text.GetDynamicText("data_loading", "3", "7"));
        Assert.Contains("<color=#FF0000>3</color>", text.GetDynamicTextWithColor("data_loading", ("3", Color.Parse("#FF0000"))));
        Assert.Equal("Missing translation for “nothing”", text.GetDynamicText("nothing", "3"));
        Assert.Equal($"{text.GetText("epic")} {text.GetText("skin_egg")}", text.GetItemName(new EggItem(Define.EggType.RANDOM_EPIC_SKIN)));
    }

    [Theory]
    [InlineData(0, "4–10", ": ")]
    [InlineData(5, "4–10", " : ")]
    [InlineData(6, "4~10", " : ")]
    public void Signs_suit_the_language_and_a_typed_name_stays_as_it_is(int language, string range, string colon)
    {
        const string typed = "Lv. 5 ~ 7 : + 3 >> x";
        var text = Start(language);
        Assert.Equal(range, text.Range(4, 10));
        Assert.Equal(text.GetText("name_l") + colon + text.Embed(typed), text.Line("name_l", typed));
    }

    [Fact]
    public void In_Arabic_numbers_and_foreign_names_are_stored_backwards()
    {
        var text = Start(6);
        Assert.Contains("052,1", text.GetDynamicText("data_loading", "1,250"));
        Assert.Contains("<br>51 naJ<br>CTU", text.GetDynamicText("data_loading", "<br>Jan 15<br>UTC"));
        Assert.Contains("عربي", text.GetDynamicText("data_loading", "عربي"));
    }

    [Fact, PlainNumbers]
    public void In_Arabic_dates_still_run_from_left_to_right()
    {
        Start(6);
        Assert.Equal("2026 - 12 - 24 UTC 9:05 PM", TextUtils.GetUTCFormat(new(2026, 12, 24, 21, 5, 0, TimeSpan.Zero)));
    }

    [Fact, PlainNumbers]
    public void Dates_speak_the_language_of_the_game()
    {
        Start(5);
        CultureInfo.CurrentCulture = new("en-US");
        Assert.Equal("2026 - août - 15 UTC 12:00 PM", TextUtils.GetUTCFormat(new(2026, 8, 15, 12, 0, 0, TimeSpan.Zero)));
    }
}
