using System.Collections;

namespace Game;

/// <summary>Values that outlive a screen but not the run.</summary>
public class SessionDataManager
{
    readonly Dictionary<string, object?> datas = [];

    public void WriteData(string key, object? value) => datas[key] = value;

    /// <summary>The default when the key is absent or holds something else. A sequence can be read as a list of its elements' type.</summary>
    public T? ReadData<T>(string key)
    {
        if (!datas.TryGetValue(key, out var value)) return default;
        if (value is T typed) return typed;
        if (value is not IEnumerable sequence || value is string || !typeof(T).IsGenericType
            || typeof(T).GetGenericTypeDefinition() != typeof(List<>)) return default;

        var element = typeof(T).GetGenericArguments()[0];
        var list = (IList)Activator.CreateInstance(typeof(T))!;
        foreach (var item in sequence)
        {
            if (!element.IsInstanceOfType(item)) return default;
            list.Add(item);
        }
        return (T)list;
    }

    public void Clear() => datas.Clear();
}
