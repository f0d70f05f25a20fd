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

    /// <summary>By its enums, and by name in its code. What it calls optional must be there for somebody.</summary>
    [Fact]
    public void Every_component_finds_the_parts_that_it_names()
    {
        var found = (
            from component in typeof(UI_Base).Assembly.GetTypes()
            where component.IsSubclassOf(typeof(Component)) && !component.IsAbstract
            let copies = Whole.SelectMany(template => template.PartsOf(component).Select(parts => (template.Name, Parts: parts))).ToList()
            where copies.Count > 0
            from asked in AskedNames.Of(component)
            let lacking = copies.FindAll(copy => !copy.Parts.Exists(part => part.Name == asked.Name && part.Is(asked.Kind)))
            select (Component: component.Name, Asked: asked, Lacking: lacking, IsThere: lacking.Count < copies.Count)).ToList();
        AssertNone(
            from each in found
            where !each.Asked.IsOptional && each.Lacking.Count > 0
            select $"{each.Component} finds no {each.Asked.Kind.Name} {each.Asked.Name} in {each.Lacking[0].Name}");
        AssertNone(
            from same in found.GroupBy(each => each.Asked)
            where same.Key.IsOptional && !same.Any(each => each.IsThere)
            select $"No {same.Key.By!.Name} has a {same.Key.Kind.Name} {same.Key.Name}");
    }

    [Fact]
    public void Whatever_is_looked_for_in_other_objects_is_in_some_template() => AssertNone(
        from type in typeof(UI_Base).Assembly.GetTypes()
        from asked in AskedNames.InCode(type)
        where asked.By == null && !Whole.Exists(template => template.Holds(asked.Name, asked.Kind))
        select $"{type.Name}: {asked.Kind.Name} {asked.Name}");

    /// <summary>Without those that another template has to fill in.</summary>
    static List<Template> Whole { get; } =
        [.. Templates.Names.Where(name => TemplateFile.Find(name)!.Parameters.Values.All(value => value != "")).Select(name => Template.Find(name)!)];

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
