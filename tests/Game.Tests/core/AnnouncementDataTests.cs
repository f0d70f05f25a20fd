using Engine;
using Newtonsoft.Json.Linq;

namespace Game.Tests;

public class AnnouncementDataTests
{
    [Theory]
    [InlineData("Server maintenance", "Server maintenance")]
    [InlineData("<b>New</b>:<br>a path has opened behind the old volcano, and those who like it warm take food along.",
        "New : a path has opened behind the old volcano, and those who like it warm take food …")]
    [InlineData("新しい道が古い火山のうしろにひらきました。あたたかい食べものを持って、みんなで見に行ってみましょう。", "新しい道が古い火山のうしろにひらきました。あたたかい食べものを持って、みんなで見に行って …")]
    public void A_preview_fills_its_two_lines(string body, string preview) => Assert.Equal(preview, AnnouncementData.Preview(body));

    [Fact]
    public void A_post_has_what_the_operators_wrote()
    {
        var post = AnnouncementData.Read(JObject.Parse("""
            { "ID": 3, "Content": "Hello<Title>All well<Title>?", "Rewards": [{ "Type": 1, "Amount": 5 }] }
            """));
        Assert.Equal((3, "Hello", "All well<Title>?"), (post.Id, post.ContentTitle, post.ContentFullInfo));
        Assert.True(Assert.Single(post.Rewards!) is { Type: Define.ItemType.Bone, Amount: 5 });

        post = AnnouncementData.Read(JObject.Parse("""{ "Content": "No mark" }"""));
        Assert.Equal((null, null, null), (post.ContentTitle, post.ContentShortInfo, post.Rewards));
    }

    [Fact]
    public void In_Arabic_foreign_words_are_turned_for_a_label_that_runs_from_right_to_left()
    {
        Texts.Select(Texts.Languages.ToList().IndexOf("ar"));
        try
        {
            var post = AnnouncementData.Read(JObject.Parse("""{ "Content": "مرحبا Zorvik<Title>أهلا 12" }"""));
            Assert.Equal(("مرحبا kivroZ", "أهلا 21"), (post.ContentTitle, post.ContentFullInfo));
        }
        finally
        {
            Texts.Select(0);
        }
    }
}
