using Game;

namespace Data.Tests;

public class WritingTests
{
    /// <summary>Each is spelled with vowels that stand beside their letter, towers of signs, or letters that are long to write.</summary>
    [Theory]
    [InlineData("Žofie_7")]
    [InlineData("प्रियंका")]
    [InlineData("தமிழ்ச்செல்வி")]
    [InlineData("রবীন্দ্রনাথ")]
    [InlineData("សុភាព")]
    [InlineData("လျှို့မျှော်")]
    [InlineData("𠮷野")]
    public void Names_are_spelled_as_in_their_language(string name)
    {
        Assert.Equal(name, Writing.Name(name));
        Assert.Equal($"{name} {name}", Writing.Title($"{name} {name}"));
        // Also when they are typed letter by letter.
        Assert.Equal(name, name.Aggregate("", (typed, letter) => char.IsSurrogate(letter) ? typed + letter : Writing.Name(typed + letter)));
    }

    [Fact]
    public void A_name_has_only_letters_and_digits() =>
        Assert.Equal(("bAnna1", "bAn na1 "), (Writing.Name("<b>An na👋1\n\0!"), Writing.Title("<b>An na👋1\n\0!")));

    [Fact]
    public void A_name_has_no_forbidden_character() => Assert.Equal("", Writing.Name(string.Concat(Define.ForbiddenCharacters)));
}
