namespace Engine;

/// <summary>What can be known of the templates without making copies of them.</summary>
public static class Templates
{
    /// <summary>All but the parts of the theme.</summary>
    public static IEnumerable<string> Names => Assets.Files.Where(f => f.Extension == "xml" && f.IsBelow("templates")).Select(f => f.Name);

    /// <summary>What is wrong in a template: unknown elements, attributes, styles, references, and values that cannot be read.</summary>
    public static IReadOnlyList<string> ProblemsOf(string name) => Template.Find(name)?.Problems.All ?? [$"no template {name}"];

    /// <summary>
    /// Whether a copy would have an object of that name with a component of that kind;
    /// any object will do for <see cref="SceneObject"/>.
    /// </summary>
    public static bool Holds(string template, string name, Type component) => Template.Find(template)?.Holds(name, component) == true;

    /// <summary>What a template gives to one property, wherever it does.</summary>
    public static IEnumerable<object?> ValuesOf(string template, string property) => Template.Find(template)?.ValuesOf(property) ?? [];
}
