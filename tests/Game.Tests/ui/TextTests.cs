using System.Text.RegularExpressions;
using Engine;

namespace Game.Tests;

public partial class TextTests : HomeTest
{
    [Fact]
    public void Every_text_that_code_or_data_names_has_its_English_words()
    {
        var inCode = Directory.EnumerateFiles(Path.Combine(Assets.Root, "../src/Game"), "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => Ask().Matches(File.ReadAllText(file))).Select(call => call.Groups[1].Value);
        var runes = new RuneTables();
        runes.ReadBase(Assets.Text("data/runes/base.csv"));

        var ofRunes = runes.Runes.Values.SelectMany(rune => Enumerable.Range(0, 7).Select(tier => $"{rune.NameKey}_info_{tier}").Prepend(rune.NameKey));

        var asked = inCode.Concat(ofRunes).Concat(DataRepository.Instance.IAPData.IAP.Keys);
        Assert.All(asked.Distinct(), key => Assert.True(Managers.Global.Text.HasText(key), key));
    }

    /// <summary>A key in full. Those put together from parts end in an underscore.</summary>
    [GeneratedRegex("""\b(?:GetText|GetDynamicText|ShowTextNotify|Words|(?<=\.)Say)\("(\w+[^\W_])"[,)]""")]
    private static partial Regex Ask();
}
