using System.Text;

namespace Game.Tests;

public class JwtUtilsTests
{
    /// <summary>Whatever does not say when it ends has ended long ago.</summary>
    [Theory]
    [InlineData("""{"exp":1800000000}""", true)]
    [InlineData("""{"exp":1800000000,"a":1}""", true)]
    [InlineData("""{"exp":1800000000,"a":"~~~???"}""", true)]
    [InlineData("""{"sub":"x"}""", false)]
    [InlineData("no claims", false)]
    public void A_token_says_when_it_ends(string claims, bool isSaid)
    {
        var part = Convert.ToBase64String(Encoding.UTF8.GetBytes(claims)).TrimEnd('=').Replace('+', '-').Replace('/', '_');
        Assert.Equal(isSaid ? DateTimeOffset.FromUnixTimeSeconds(1_800_000_000) : DateTimeOffset.MinValue,
            JwtUtils.GetExpirationTime($"head.{part}.signature"));
    }
}
