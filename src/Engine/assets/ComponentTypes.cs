/*
 * Finds component classes by name and gives access to their settable members through reflection.
 * Both searches fill a cache at first use: the table of types is built anew after another assembly
 * loads, while the members of a type are gathered once and kept.
 */
using System.Reflection;

namespace Engine;

/// <summary>Every component class of the engine and of all that builds on it, by name, and what a template may set on it.</summary>
static class ComponentTypes
{
    static readonly Dictionary<Type, Dictionary<string, Member>> Members = [];
    static Dictionary<string, Type>? _types;

    /// <summary>
    /// An assembly loaded later may bring components, so the next search by name has to look again.
    /// </summary>
    static ComponentTypes() => AppDomain.CurrentDomain.AssemblyLoad += (_, _) => _types = null;

    internal static Type? Find(string name) => (_types ??= FindAll()).GetValueOrDefault(name);

    static Dictionary<string, Type> FindAll()
    {
        var engine = typeof(Component).Assembly;
        // Keyed by the bare class name, in exact case; of two classes with the same name in
        // different namespaces, the first one met stays.
        var types = new Dictionary<string, Type>();
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            if (assembly == engine || assembly.GetReferencedAssemblies().Any(a => a.Name == engine.GetName().Name))
                foreach (var type in assembly.GetTypes())
                    if (type is { IsAbstract: false, IsGenericType: false } && type.IsSubclassOf(typeof(Component)))
                        types.TryAdd(type.Name, type);
        return types;
    }

    /// <summary>A public field or property, or a private one made for it, whatever the case of its letters.</summary>
    internal static Member? Find(Type type, string name)
    {
        if (!Members.TryGetValue(type, out var members))
        {
            // TryAdd makes the order below a ranking: properties, then public fields, then marked
            // private ones.
            Members[type] = members = new(StringComparer.OrdinalIgnoreCase);
            foreach (var property in type.GetProperties(BindingFlags.Instance | BindingFlags.Public))
                if (property.SetMethod?.IsPublic == true && property.GetIndexParameters().Length == 0)
                    members.TryAdd(property.Name, new(property.Name, property.PropertyType, property.SetValue));
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public))
                if (!field.IsInitOnly) members.TryAdd(field.Name, new(field.Name, field.FieldType, field.SetValue));
            // Reflection does not hand out private fields of base classes through the derived
            // type, so each class is asked for its own, the most derived first. A marked field
            // "_speed" answers to "speed" and "Speed".
            for (var own = type; own != null; own = own.BaseType)
                foreach (var field in own.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                    if (field.IsDefined(typeof(FromTemplateAttribute)))
                        members.TryAdd(field.Name.TrimStart('_'), new(field.Name, field.FieldType, field.SetValue));
        }
        return members.GetValueOrDefault(name);
    }
}

/// <summary>
/// Name is the declared one, so a private field keeps its underscore here though it is found
/// without.
/// </summary>
sealed record Member(string Name, Type Type, Action<object, object?> Set);
