namespace Server.Tests;

public class BannedWordsTests
{
    readonly string _list = new ServerFiles().Text("texts/badwords.txt")!;

    [Theory]
    [InlineData("Harshit")]
    [InlineData("Siriporn")]
    [InlineData("Pornchai")]
    [InlineData("Heilyn")]
    [InlineData("Rapeepat")]
    [InlineData("Kike")]
    [InlineData("Dick")]
    public void People_may_be_called_by_their_names(string name) => Assert.True(BannedWords.Allow(name, _list));

    [Theory]
    [InlineData("Bull_Shit")]
    [InlineData("sh1thead")]
    [InlineData("PornStar")]
    [InlineData("Rapist7")]
    [InlineData("HeilHitler")]
    public void Insults_are_no_names(string name) => Assert.False(BannedWords.Allow(name, _list));
}
