namespace Game.Tests;

public class NameTests : GameTest
{
    [Theory]
    [InlineData("Rex", true)]
    [InlineData("Scunthorpe", true)]
    [InlineData("Grape-Ape", true)]
    [InlineData("Class_Pass", true)]
    [InlineData("Bull-sh_iT", false)]
    [InlineData("xX_Fu-ck_Xx", false)]
    [InlineData("HITLER", false)]
    public void Nobody_is_called_names(string name, bool allowed) => Assert.Equal(allowed, TextUtils.CheckBanWord(name));
}
