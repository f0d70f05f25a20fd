using System.Collections;

namespace Engine;

/// <summary>What a template gives to a property. Each copy gets its own lists and records, and references into itself.</summary>
abstract class Value
{
    internal abstract object? For(SceneObject[] copy);

    internal sealed class Fixed(object? value) : Value
    {
        internal override object? For(SceneObject[] copy) => value;
    }

    /// <summary>An object of the template, or the component of it that the property takes.</summary>
    internal sealed class Reference(int index, Type type) : Value
    {
        internal override object? For(SceneObject[] copy)
        {
            if (type == typeof(SceneObject)) return copy[index];
            var components = copy[index].AllComponents;
            for (var i = 0; i < components.Count; i++)
                if (type.IsInstanceOfType(components[i])) return components[i];
            return null;
        }
    }

    internal sealed class Several(Type type, Value[] items) : Value
    {
        internal override object For(SceneObject[] copy)
        {
            var item = type.IsArray ? type.GetElementType()! : type.GetGenericArguments()[0];
            var array = Array.CreateInstance(item, items.Length);
            // What a template asked for in vain leaves a gap.
            for (var i = 0; i < items.Length; i++) array.SetValue(items[i]?.For(copy), i);
            return type.IsArray || type.IsInterface ? array : Activator.CreateInstance(type, array)!;
        }

        internal static bool Is(Type type) => type.IsArray
            || type.IsGenericType && type.GetGenericArguments().Length == 1 && typeof(IEnumerable).IsAssignableFrom(type);

        internal static Type ItemOf(Type type) => type.IsArray ? type.GetElementType()! : type.GetGenericArguments()[0];
    }

    internal sealed class Record(Type type, List<(Member Member, Value Value)> members) : Value
    {
        internal override object For(SceneObject[] copy)
        {
            var record = Activator.CreateInstance(type)!;
            foreach (var (member, value) in members) member.Set(record, value.For(copy));
            return record;
        }
    }
}
