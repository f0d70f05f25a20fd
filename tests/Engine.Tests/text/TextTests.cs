namespace Engine.Tests;

public class TextTests : LoopTest
{
    static Label Write(string text, float width = 0, float height = 60)
    {
        var obj = new SceneObject("Label");
        if (width > 0) obj.Add<Rect>().Size = new(width, height);
        var label = obj.Add<Label>();
        label.Text = text;
        return label;
    }

    static string Shown(string text) => string.Concat(RichText.Read(text, 40, 800).Select(r => r.Text));

    [Theory]
    [InlineData("<color=#FF0000>red</color> plain", "red plain")]
    [InlineData("two<br>lines", "two\nlines")]
    [InlineData("I <3 you > me", "I <3 you > me")]   // players' names come as they are
    [InlineData("<b>bold", "<b>bold")]
    [InlineData("</color></size>stray", "stray")]
    [InlineData("<color=nonsense>x", "<color=nonsense>x")]
    public void Known_tags_vanish_and_all_else_is_shown(string text, string shown) => Assert.Equal(shown, Shown(text));

    [Theory]
    [InlineData("<size=50%>a", 20)]
    [InlineData("<size=42>a", 42)]
    [InlineData("<size=9999>a", 300)]
    [InlineData("<size=-5>a", 10)]
    public void Sizes_stay_within_reason(string text, float size) => Assert.Equal(size, RichText.Read(text, 40, 800)[0].FontSize);

    [Theory]
    [InlineData("😀")]
    [InlineData("🦖")]
    [InlineData("❤️")]
    public void Little_pictures_are_seen_on_every_machine(string picture) =>
        Assert.Contains(Write(picture).Arrange().Glyphs, glyph => glyph.Id != 0 && GlyphTexture.Get(glyph.Face, glyph.Id, 0)?.Place.Size.Y > 0.5f);

    /// <summary>Whatever fonts the machine has.</summary>
    [Theory]
    [InlineData("你们赢了吗？谢谢张伟")]
    [InlineData("你們贏了嗎？謝謝雅婷")]
    [InlineData("今日は倒しました")]
    [InlineData("오늘은 이겼어요")]
    public void A_word_has_one_weight(string words) =>
        Assert.All(Write(words).Arrange().Glyphs, glyph => Assert.Equal((800, true), (glyph.Face.FontWeight, glyph.Id != 0)));

    /// <summary>Machines that can print have fonts without tables, with letters such as this one.</summary>
    [Fact]
    public void No_letter_spoils_the_text_around_it() => Assert.Equal(3, Write("a\uf8e5b").Arrange().Glyphs.Count());

    /// <summary>The flag of England is written with them, and so are some Chinese names.</summary>
    [Fact]
    public void The_rarest_letters_are_drawn_as_themselves() =>
        Assert.Single(Write("🏴\U000e0067\U000e0062\U000e0065\U000e006e\U000e0067\U000e007f").Arrange().Glyphs, glyph => glyph.Advance > 0);

    /// <summary>Not every machine has a font for these.</summary>
    [Theory]
    [InlineData("ကျော်")]
    [InlineData("मित्र")]
    [InlineData("👩🏽‍👧")]
    public void Each_place_in_a_word_can_be_marked(string word)
    {
        var label = Write(word, 400);
        label.IsPlain = true;
        var places = Enumerable.Range(0, word.EnumerateRunes().Count() + 1).Select(place => label.CaretAt(place).X).ToList();
        Assert.Equal(places.Order(), places);
        Assert.True(places[^1] > places[0]);
    }

    [Theory]
    [InlineData(15, 60)]    // the small one is counted in quarters of a pixel
    [InlineData(60, 15)]
    [InlineData(11.8f, 47.2f)]
    public void Each_size_of_a_letter_has_a_picture_of_its_own(float first, float second)
    {
        var glyph = Write("Q").Arrange().Glyphs[0];
        var letter = GlyphTexture.Get(glyph.Face, glyph.Id, 0)!;
        foreach (var height in new[] { first, second })
            Assert.InRange(letter.At(height / GlyphTexture.Em)!.Height, letter.Size.Y * height / GlyphTexture.Em,
                letter.Size.Y * height / GlyphTexture.Em * 1.1f + 1);
    }

    [Fact]
    public void A_long_line_shrinks_as_long_as_it_can_be_read_and_then_ends_early()
    {
        var label = Write("Hatching takes a while", 10);
        var whole = label.PreferredWidth;

        label.Object.Rect!.Size = new(whole * 0.8f, 60);
        Assert.InRange(label.ActualSize, 42 * 0.79f, 42 * 0.81f);
        Assert.False(label.IsCut);
        var all = label.Arrange().Glyphs.Count;

        label.Object.Rect.Size = new(whole * 0.4f, 60);
        Assert.Equal(26, label.ActualSize, 3);
        Assert.True(label.IsCut);
        Assert.True(label.Arrange().Glyphs.Count < all);
        Assert.True(label.Arrange().Width <= whole * 0.4f + 1);
    }

    [Theory]
    [InlineData("en")]
    [InlineData("ar")]
    public void A_line_that_is_cut_says_so_in_every_language(string language)
    {
        Texts.Select(Texts.Languages.ToList().IndexOf(language));
        Assert.Equal(Write("…").Arrange().Glyphs[0].Id, Write("Hatching takes a while", 200).Arrange().Glyphs[^1].Id);
    }

    [Fact]
    public void A_number_follows_the_Arabic_name_that_it_was_typed_behind()
    {
        var label = Write("غيمة 7");
        label.IsPlain = true;
        var seven = label.Arrange().Glyphs.MinBy(glyph => glyph.Point.X);
        Assert.Equal(Write("7").Arrange().Glyphs[0].Id, seven.Id);
    }

    [Fact]
    public void Icons_find_their_place_at_the_corners_of_a_text()
    {
        var (one, both, high) = (Write("a"), Write("ag"), Write("aG"));
        Assert.Equal(one.PreferredWidth - both.PreferredWidth, both.FirstCorner.X - both.LastCorner.X, 0.5f);
        Assert.Equal(both.FirstCorner.Y, both.LastCorner.Y);
        Assert.Equal(both.PreferredWidth / 2, both.LastCorner.X, 0.5f);
        Assert.True(one.GreatestHeight < high.GreatestHeight);
    }

    [Fact]
    public void Sentences_wrap_first_and_shrink_when_the_box_is_full()
    {
        var label = Write("The young are hungry. Send a group to hunt before they stop growing.", 400, 1000);
        label.Wraps = true;
        Assert.Equal(42, label.ActualSize);
        Assert.True(label.LineCount > 2);
        Assert.Equal(label.LineCount * 42 * 1.3f, label.PreferredHeight, 1);

        label.Object.Rect!.Size = new(400, 120);
        Assert.InRange(label.ActualSize, 26, 40);
    }

    [Theory]
    [InlineData("영상 |하나를 |볼 |때마다 |Zorvik을 |하나씩 |드려요")]
    [InlineData("おうちのお店で、|金の|チケットが|3枚もらえるよ。|取り出すのは|今だよ。")]
    public void Lines_end_with_a_word_where_any_letter_might_do(string words)
    {
        var text = words.Replace("|", "");
        var starts = words.Split('|').Aggregate(new List<int> { 0 }, (all, word) => [.. all, all[^1] + word.Length]);
        foreach (var width in new[] { 360, 415, 520 })
        {
            var label = Write(text, width, 1000);
            label.Wraps = true;
            var lines = label.Arrange().Glyphs.GroupBy(glyph => glyph.Line).Select(line => line.Count()).ToList();
            Assert.True(lines.Count > 1 && label.Arrange().Width <= width + 1);
            var end = 0;
            foreach (var length in lines.SkipLast(1))
            {
                end += length;
                // The blank at the end of a line is not drawn.
                if (text[end] == ' ') end++;
                Assert.Contains(end, starts);
            }
        }
    }

    [Fact]
    public void A_number_shrinks_as_far_as_it_must()
    {
        Assert.False(Write("10,000", 40).IsCut);
        Assert.True(Write("10 or more", 40).IsCut);
    }

    [Fact]
    public void A_long_word_shrinks_before_it_is_broken()
    {
        var label = Write("<color=#FF0000>Gold</color> Brutkastenwärme", 300, 1000);
        label.Wraps = true;
        Assert.Equal(2, label.LineCount);
        Assert.InRange(label.ActualSize, 26, 41);
    }

    [Fact]
    public void Stored_order_decides_in_Arabic()
    {
        static float[] Places(string text, bool flag)
        {
            var label = Write(text);
            label.RightToLeft = flag;
            return [.. label.Arrange().Glyphs.Select(g => g.Point.X)];
        }

        // The flag runs digits from right to left too: callers have reversed them already.
        Assert.Equal(Places("12", false).Order(), Places("12", false));
        var glyphs = Write("12");
        glyphs.RightToLeft = true;
        var ids = glyphs.Arrange().Glyphs.OrderBy(g => g.Point.X).Select(g => g.Id);
        Assert.Equal(Write("21").Arrange().Glyphs.OrderBy(g => g.Point.X).Select(g => g.Id), ids);
    }

    [Theory]
    [InlineData("Nest 12", "21 tseN")]
    [InlineData("Take <color=#C4402F>@1</color> out\nor not", "tuo <color=#C4402F>@1</color> ekaT\nton ro")]
    public void Foreign_texts_are_stored_backwards_and_back_again(string text, string stored)
    {
        Assert.Equal(stored, Backwards.Store(text));
        Assert.Equal(text, Backwards.Store(stored));
    }

    /// <summary>Translators write as everybody does.</summary>
    [Theory]
    [InlineData("حتى 40 Zorvik.", "حتى 04 kivroZ.")]
    [InlineData("من @1/@2، @3:@4", "من @2/@1، @4:@3")]
    [InlineData("من <color=#C4402F>Red Fox</color> 1,250", "من <color=#C4402F>xoF deR</color> 052,1")]
    public void Foreign_words_within_an_Arabic_text_are_stored_backwards(string text, string stored) => Assert.Equal(stored, Backwards.StoreForeign(text));

    [Fact]
    public void A_foreign_sentence_begins_in_its_first_line()
    {
        var label = Write(Backwards.Store("Put two grown ones into the nest"), 300, 1000);
        (label.Wraps, label.RightToLeft) = (true, true);
        var first = label.Arrange().Glyphs.Where(g => g.Line == 0).OrderBy(g => g.Point.X).Select(g => g.Id);
        Assert.Equal(Write("Put").Arrange().Glyphs.Select(g => g.Id), first.Take(3));
    }

    [Theory]
    [InlineData("غيمة")]
    [InlineData("Pebble")]
    public void A_name_runs_its_own_way_in_every_language(string name)
    {
        float[] Places(string language)
        {
            Texts.Select(Texts.Languages.ToList().IndexOf(language));
            var label = Write(name);
            label.IsPlain = true;
            return [.. label.Arrange().Glyphs.Select(g => g.Point.X)];
        }

        Assert.Equal(Places("en"), Places("ar"));
    }

    [Fact]
    public void Every_language_finds_its_characters()
    {
        string[] samples = ["Việt Ґґ Щё", "مرحبا", "ภาษาไทย", "恐龍", "こんにちは", "안녕하세요", "czeština ősz"];
        foreach (var sample in samples)
            Assert.DoesNotContain(Write(sample).Arrange().Glyphs, g => g.Id == 0);
    }

    [Fact]
    public void Quoted_fields_hold_commas_and_line_ends()
    {
        var rows = Csv.Read("key,text\na,\"one, \"\"two\"\"\nthree\"\r\nb,\n").ToList();
        Assert.Equal([["key", "text"], ["a", "one, \"two\"\nthree"], ["b", ""]], rows);
    }
}
