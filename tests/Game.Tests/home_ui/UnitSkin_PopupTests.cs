using Engine;

namespace Game.Tests;

public class UnitSkin_PopupTests : HomeTest
{
    [Fact]
    public void Shows_each_part_by_its_code_and_copies_the_look_shown_last()
    {
        var popup = Open<UnitSkin_Popup>(look => look.SetSkin(new Skin { PatternNum = 9, PatternColorNum = 10 }));
        Tap(popup, "CodeCopyBtn");
        popup.SetSkin(new Skin { BodyColorNum = 12, PatternColorNum = 7, Skin_1 = 44 });

        var names = Game.Collection;
        Assert.Equal([names.GetColorName(12), "-", "-", names.GetSkinName(2, 44)],
            new[] { "BodyColorText", "PatternText", "PatternColorText", "Skin1Text" }.Select(part => TextOf(popup, part)));
        Assert.Equal("9,0,0,0,0,0,10", Look(Device.Clipboard));
        Tap(popup, "CodeCopyBtn");
        Assert.Equal("0,0,44,0,12,0,7", Look(Device.Clipboard));
    }

    static string Look(string code) => System.Text.Encoding.UTF8.GetString(Convert.FromBase64String(code));
}
