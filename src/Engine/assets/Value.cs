using System.Collections;

namespace Engine;

/// <summary>What a template gives to a property. Each copy gets its own lists and records, and references into itself.</summary>
abstract record Value
{
    internal abstract object? For(SceneObject[] copy);

    internal sealed record Fixed(object? Content) : Value
    {
        internal override object? For(SceneObject[] copy) => Content;
    }

    /// <summary>An object of the template, or the component of it that the property takes.</summary>
    internal sealed record Reference(int Index, Type Type) : Value
    {
        internal override object? For(SceneObject[] copy)
        {
            if (Type == typeof(SceneObject)) return copy[Index];
            var components = copy[Index].AllComponents;
            for (var i = 0; i < components.Count; i++)
                if (Type.IsInstanceOfType(components[i])) return components[i];
            return null;
        }
    }

    internal sealed record Several(Type Type, Value[] Items) : Value
    {
        internal override object For(SceneObject[] copy)
        {
            var array = Array.CreateInstance(ItemOf(Type), Items.Length);
            // What a template asked for in vain leaves a gap.
            for (var i = 0; i < Items.Length; i++) array.SetValue(Items[i]?.For(copy), i);
            return Type.IsArray || Type.IsInterface ? array : Activator.CreateInstance(Type, array)!;
        }

        internal static bool Is(Type type) => type.IsArray
            || type.IsGenericType && type.GetGenericArguments().Length == 1 && typeof(IEnumerable).IsAssignableFrom(type);

        internal static Type ItemOf(Type type) => type.IsArray ? type.GetElementType()! : type.GetGenericArguments()[0];
    }

    internal sealed record Record(Type Type, List<(Member Member, Value Value)> Members) : Value
    {
        internal override object For(SceneObject[] copy)
        {
            var record = Activator.CreateInstance(Type)!;
            foreach (var (member, value) in Members) member.Set(record, value.For(copy));
            return record;
        }
    }
}
