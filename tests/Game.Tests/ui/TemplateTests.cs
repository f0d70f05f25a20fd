using Engine;

namespace Game.Tests;

public class TemplateTests : LoopTest
{
    [Fact]
    public void Every_template_says_only_what_the_game_understands() =>
        AssertNone(Templates.Names.SelectMany(Templates.ProblemsOf));

    /// <summary>Those with parameters are read where another template fills them in.</summary>
    [Fact]
    public void Every_picture_that_a_template_names_is_there()
    {
        var missing = new List<string>();
        Assets.ForgetTemplates();
        Log.Written += line =>
        {
            if (line.Text.Contains(": no ", StringComparison.Ordinal)) missing.Add(line.Text);
        };
        foreach (var name in Templates.Names.Where(name => TemplateFile.Find(name)!.Parameters.Count == 0)) Templates.ProblemsOf(name);
        AssertNone(missing);
    }

    [Fact]
    public void Every_screen_finds_the_controls_that_it_names()
    {
        var missing =
            from screen in typeof(UI_Base).Assembly.GetTypes()
            where screen.IsSubclassOf(typeof(UI_Base)) && !screen.IsAbstract && Assets.HasTemplate(screen.Name)
            from type in Lineage(screen).SelectMany(c => c.GetNestedTypes())
            where type.IsEnum && UI_Base.Kinds.ContainsKey(type.Name)
            from name in Enum.GetNames(type)
            where !Templates.Holds(screen.Name, name, UI_Base.Kinds[type.Name])
            select $"{screen.Name}: {type.Name} {name}";
        AssertNone(missing);
    }

    static IEnumerable<Type> Lineage(Type? type)
    {
        for (; type != null; type = type.BaseType) yield return type;
    }

    /// <summary>Fails with all of them, each on its own line.</summary>
    static void AssertNone(IEnumerable<string> faults)
    {
        var all = string.Join('\n', faults.Distinct());
        Assert.True(all == "", all);
    }

    [Fact]
    public void Every_text_of_a_template_has_its_English_words()
    {
        var words = Assets.Text("texts/TextScript/en.csv").Split('\n').Select(line => line.Split(',')[0]).ToHashSet();
        AssertNone(
            from template in Templates.Names
            from key in Templates.ValuesOf(template, nameof(TextSetter.KeyString)).Cast<string>()
            where !words.Contains(key)
            select $"{template}: {key}");
    }

    [Theory]
    [InlineData("SkinSet", "Head", "1")]
    [InlineData("Pattern", "Arm", "1")]
    [InlineData("AnimationSkinSet_0", "Body", "14")]
    [InlineData("AnimationSkinSet_1", "Leg", "0")]
    public void Creatures_find_their_looks(string library, string category, string label) =>
        Assert.NotNull(Assets.Get<SpriteLibrary>(library)?.Get(category, label));
}
