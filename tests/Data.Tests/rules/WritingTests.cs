using Game;

namespace Data.Tests;

public class WritingTests
{
    /// <summary>Each is spelled with vowels that stand beside their letter, towers of signs, or a sign that joins two letters.</summary>
    [Theory]
    [InlineData("Žofie_7")]
    [InlineData("प्रियंका")]
    [InlineData("தமிழ்ச்செல்வி")]
    [InlineData("রবীন্দ্রনাথ")]
    [InlineData("សុភាព")]
    [InlineData("လျှို့မျှော်")]
    [InlineData("ශ්\u200dරී")]
    [InlineData("می\u200cخواهم")]
    [InlineData("র\u200d্যাব")]
    [InlineData("ᠠᠯᠢᠮ\u180eᠠ")]
    [InlineData("葛\U000e0100飾")]
    [InlineData("𠮷野")]
    public void Names_are_spelled_as_in_their_language(string name)
    {
        Assert.Equal(name, Writing.Name(name));
        Assert.Equal($"{name} {name}", Writing.Title($"{name} {name}"));
        // Also when they are typed letter by letter.
        Assert.Equal(name, name.Aggregate("", (typed, letter) => char.IsSurrogate(letter) ? typed + letter : Writing.Name(typed + letter)));
    }

    [Theory]
    [InlineData("<b>An na\n\0!", "bAnna", "bAn na ")]
    [InlineData("\u0301A\u0301\u0301\u0301\u0301\u0301\u0301!\u0301", "A\u0301\u0301\u0301\u0301", "A\u0301\u0301\u0301\u0301")]
    [InlineData("A\u200dn\u200b\u202ena\ufe0f1\ufe0f\U000e0041\ud800", "Anna1", "Anna1")]
    public void A_name_has_only_letters_that_can_be_seen(string typed, string name, string title) =>
        Assert.Equal((name, title), (Writing.Name(typed), Writing.Title(typed)));

    [Fact]
    public void A_name_has_no_forbidden_character() => Assert.Equal("", Writing.Name(string.Concat(Define.ForbiddenCharacters)));

    /// <summary>Whatever somebody writes, it covers nothing in the windows of others, and turns none of their words round.</summary>
    [Theory]
    [InlineData("a\nb\r\0c\u2028d\u0085e", "a b  c d e")]
    [InlineData("a\u0301\u0301\u0301\u0301\u200d\u0301\u0301\u0301b\u0301", "a\u0301\u0301\u0301\u0301\u200db\u0301")]
    [InlineData("a\ufc5e\ufc5f\ufc60\ufc61\ufc62\ufc63b", "a\ufc5e\ufc5f\ufc60\ufc61b")]
    [InlineData("\u202eabc\u2066\u200f\uf8e5", "abc")]
    [InlineData("ที่นี่ ngồi đây 👩‍👩‍👧 👋🏽 1️⃣ ❤️‍🔥 שָׁלוֹם क्ष्म्य", "ที่นี่ ngồi đây 👩‍👩‍👧 👋🏽 1️⃣ ❤️‍🔥 שָׁלוֹם क्ष्म्य")]
    [InlineData("🏴\U000e0067\U000e0062\U000e0065\U000e006e\U000e0067\U000e007f!\U000e0067", "🏴\U000e0067\U000e0062\U000e0065\U000e006e\U000e0067\U000e007f!")]
    [InlineData("👍🏽🏽🏽🏽🏽🏽🏽🏽🏽🏽🏽🏽.", "👍🏽🏽🏽🏽🏽🏽🏽🏽🏽.")]
    public void Words_stay_within_their_line(string written, string shown) => Assert.Equal(shown, Writing.Line(written, 100));

    [Theory]
    [InlineData(2, "a")]
    [InlineData(3, "a👋")]
    public void A_long_text_ends_after_a_whole_character(int longest, string kept) => Assert.Equal(kept, Writing.Page("a👋\nb", longest));
}
