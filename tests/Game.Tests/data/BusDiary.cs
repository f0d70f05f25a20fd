using Engine;

namespace Game.Tests;

/// <summary>Writes down what the bus says about the player, in order.</summary>
sealed class BusDiary : Component
{
    readonly List<GameObserverType.Data> _heard = [];

    public static BusDiary Begin()
    {
        var diary = new SceneObject("Diary").Add<BusDiary>();
        foreach (var key in Enum.GetValues<GameObserverType.Data>()) diary.SetListener(key, () => diary._heard.Add(key));
        return diary;
    }

    /// <summary>What was said since the last reading.</summary>
    public string Read()
    {
        var text = string.Join(" ", _heard);
        _heard.Clear();
        return text;
    }
}
