using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>One element of a template file, before or after composed elements are spelt out.</summary>
sealed class Tag(string name, string where)
{
    internal string Name { get; } = name;

    /// <summary>File and line, for whoever has to mend it.</summary>
    internal string Where => where;

    /// <summary>The element that its author wrote, when a template stands for it now.</summary>
    internal string Role { get; set; } = name;

    internal Dictionary<string, string> Attributes { get; init; } = [];

    internal List<Tag> Children { get; init; } = [];

    internal string Text { get; init; } = "";

    internal string this[string attribute] => Attributes.GetValueOrDefault(attribute, "");

    /// <summary>Takes an attribute out, so that nobody mistakes it for a property.</summary>
    internal string Take(string attribute) => Attributes.Remove(attribute, out var value) ? value : "";

    /// <summary>Null when the file is no valid XML; the log then says where.</summary>
    internal static Tag? Read(AssetFile file)
    {
        try
        {
            return From(XElement.Parse(File.ReadAllText(file.Path), LoadOptions.SetLineInfo), file.Relative);
        }
        catch (XmlException broken)
        {
            Log.Error($"{file.Relative}: {broken.Message}");
            return null;
        }
    }

    static Tag From(XElement element, string file) => new(element.Name.LocalName, $"{file}:{((IXmlLineInfo)element).LineNumber}")
    {
        Attributes = element.Attributes().Where(a => !a.IsNamespaceDeclaration).ToDictionary(a => a.Name.LocalName, a => a.Value),
        Children = element.Elements().Select(e => From(e, file)).ToList(),
        Text = string.Join(' ', string.Concat(element.Nodes().OfType<XText>().Select(t => t.Value))
            .Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)),
    };
}
