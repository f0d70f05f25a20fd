using System.Reflection;
using Engine;

namespace Game.Tests;

/// <summary>A part that the code asks a template for, by a member of an enum or by a name that stands in it as it is.</summary>
/// <param name="By">The class that asks about itself; none where it asks about another object.</param>
sealed record AskedNames(Type? By, string Name, Type Kind, bool IsOptional)
{
    const BindingFlags All = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    const byte LoadText = 0x72, TextToken = 0x70, Call = 0x28, CallVirtual = 0x6F;

    /// <summary>Also by the classes that it derives from.</summary>
    internal static IEnumerable<AskedNames> Of(Type component)
    {
        for (var type = component; type.Assembly == component.Assembly; type = type.BaseType!)
        {
            foreach (var names in type.GetNestedTypes())
                if (component.IsSubclassOf(typeof(UI_Base)) && names.IsEnum && UI_Base.Kinds.TryGetValue(names.Name, out var kind))
                    foreach (var name in Enum.GetNames(names)) yield return new(type, name, kind, false);
            foreach (var asked in InCode(type))
                if (asked.By != null) yield return asked with { By = type.IsGenericType ? type.GetGenericTypeDefinition() : type };
        }
    }

    /// <summary>Lambdas and routines are classes within the class.</summary>
    internal static IEnumerable<AskedNames> InCode(Type type) => type.GetMethods(All).Concat<MethodBase>(type.GetConstructors(All)).SelectMany(InCode)
        .Concat(type.GetNestedTypes(All).Where(inner => inner.Name.Contains('<')).SelectMany(InCode));

    static IEnumerable<AskedNames> InCode(MethodBase method)
    {
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (var i = 0; i + 10 <= code.Length; i++)
        {
            if (code[i] != LoadText || code[i + 4] != TextToken || code[i + 5] is not (Call or CallVirtual)) continue;
            var called = method.Module.ResolveMethod(BitConverter.ToInt32(code, i + 6), method.DeclaringType!.GetGenericArguments(),
                method.IsGenericMethod ? method.GetGenericArguments() : null)!;
            if (called.Name is not ("Part" or "FindChild")
                || called.DeclaringType != typeof(Component) && called.DeclaringType != typeof(SceneObject)) continue;
            yield return new(called.DeclaringType == typeof(Component) ? method.DeclaringType : null,
                method.Module.ResolveString(BitConverter.ToInt32(code, i + 1)),
                called.IsGenericMethod ? called.GetGenericArguments()[0] : typeof(SceneObject),
                called.Name == "FindChild");
        }
    }
}
