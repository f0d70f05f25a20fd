namespace Engine;

/// <summary>The states of an animated thing, how one leads to another, and the clips that they show. A file in assets/animations.</summary>
public sealed class AnimatorController
{
    static AnimatorController() => Assets.Register("animations", "xml", file => AnimationReader.Read(file));

    internal AnimatorController(string name) => Name = name;

    public string Name { get; }

    internal List<Bone> Bones { get; } = [];

    internal Dictionary<string, Clip> Clips { get; } = [];

    internal Dictionary<string, State> States { get; } = [];

    internal List<Transition> Transitions { get; } = [];

    internal State? First { get; set; }

    /// <summary>Seconds that a clip lasts; 0 and a warning for one that is unknown.</summary>
    public float ClipLength(string clip)
    {
        if (Clips.TryGetValue(clip, out var found)) return (float)found.Seconds;
        Log.Warning($"{Name} has no clip {clip}");
        return 0;
    }
}

/// <summary>Children that move together, about the rest position of the first or about a point of its own.</summary>
sealed class Bone(string name, int parent, string[] children, Vector2? pivot)
{
    internal string Name => name;

    /// <summary>Its movement comes on top of this one's; -1 for none.</summary>
    internal int Parent => parent;

    /// <summary>Paths of names, or places among the children.</summary>
    internal string[] Children => children;

    internal Vector2? Pivot => pivot;

    /// <summary>Whether any clip places it, or fades it. What no clip touches belongs to the game.</summary>
    internal bool IsPlaced { get; set; }

    internal bool IsFaded { get; set; }

    internal bool IsBent { get; set; }
}

/// <param name="Then">The state that follows the end of the clip; empty to stay.</param>
sealed record State(string Name, Clip Clip, float Speed, string Then, float Fade);

/// <param name="From">Empty for every state.</param>
/// <param name="If">The parameter that opens the way, after "!" if it must be off.</param>
sealed record Transition(string From, string To, string If, float Fade);
