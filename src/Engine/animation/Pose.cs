/*
 * Moves the parts of one animated object to where a clip has them at a given time. Show fills a
 * row of lever values for each bone, blends them with those that Keep saved, and hands the bones
 * in turn to Place, which chains them to their parents and moves the parts from their rest.
 * Visibility, colour gradients and sprites come straight from the clip, without blending. Keep
 * belongs before the first Show with a share below 1.
 */
namespace Engine;

/// <summary>How the children of an animated object stood before anything moved them.</summary>
readonly record struct Rest(Vector3 Position, Vector2 Anchored, Vector3 Angles, Vector3 Scale)
{
    internal static Rest Of(SceneObject part) =>
        new(part.LocalPosition, part.Rect?.AnchoredPosition ?? default, part.LocalAngles, part.LocalScale);
}

/// <summary>The bones of one animated object: where the clip wants them, and the children that follow.</summary>
sealed class Pose
{
    /// <summary>
    /// Counts on Alpha being the last lever.
    /// </summary>
    const int Levers = (int)Lever.Alpha + 1;

    /// <summary>
    /// In the order of the levers, for what no curve drives. Clear copies the whole row for each
    /// bone, so its length has to match Levers.
    /// </summary>
    static readonly float[] Neutral = [0, 0, 0, 1, 1, 0, 1];

    readonly AnimatorController _controller;
    /// <summary>
    /// By bone. Paths that lead to no object are left out, so a bone may have no parts.
    /// </summary>
    readonly (SceneObject Part, Rest Start)[][] _parts;
    readonly Vector2[] _pivots;
    readonly float[] _levers, _before;
    readonly (Matrix3x2 Matrix, float Turn, Vector2 Scale)[] _bones;
    readonly string?[] _sprites;

    /// <summary>
    /// Fills rests as well as reading it: an entry made earlier wins, so a part that has moved
    /// since keeps its first stance.
    /// </summary>
    internal Pose(AnimatorController controller, SceneObject root, Dictionary<SceneObject, Rest> rests)
    {
        _controller = controller;
        var count = controller.Bones.Count;
        _levers = new float[count * Levers];
        _before = new float[count * Levers];
        _bones = new (Matrix3x2, float, Vector2)[count];
        _sprites = new string?[count];
        _parts = [.. controller.Bones.Select(bone => bone.Children.Select(path => Find(root, path)).OfType<SceneObject>().Select(part =>
        {
            if (!rests.TryGetValue(part, out var rest)) rests[part] = rest = Rest.Of(part);
            return (part, rest);
        }).ToArray())];
        _pivots = [.. controller.Bones.Select((bone, i) => bone.Pivot
            ?? (_parts[i] is [var (_, rest), ..] ? new Vector2(rest.Position.X, rest.Position.Y) : default))];
        // Lets a Keep before the first Show remember the neutral stance instead of zeros.
        Clear(_levers);
    }

    /// <summary>
    /// A number is taken as an index, so a child whose name is a number is not found by that name.
    /// </summary>
    static SceneObject? Find(SceneObject root, string path) =>
        path == "." ? root : int.TryParse(path, out var index) ? root.Child(index) : root.Child(path) ?? root.FindChild(path);

    void Clear(float[] levers)
    {
        for (var i = 0; i < levers.Length; i += Levers) Neutral.CopyTo(levers, i);
    }

    /// <summary>Remembers how it stands now, to leave from there.</summary>
    internal void Keep() => _levers.CopyTo(_before, 0);

    /// <param name="share">How much of the clip shows already; the rest is what was kept.</param>
    internal void Show(Clip clip, double time, float share)
    {
        // Otherwise levers that this clip has no curve for would keep the values of the one
        // before.
        Clear(_levers);
        foreach (var (bone, lever, curve) in clip.Curves) _levers[bone * Levers + (int)lever] = curve.At((float)time);
        if (share < 1)
            for (var i = 0; i < _levers.Length; i++) _levers[i] = float.Lerp(_before[i], _levers[i], share);

        // Parents have to stand before their children in the controller's list, because Place
        // reads the parent's matrix from this same pass.
        for (var i = 0; i < _bones.Length; i++)
        {
            Place(i);
            if (_controller.Bones[i].IsFaded) foreach (var (part, _) in _parts[i]) Fade(part, Value(i, Lever.Alpha));
            if (_controller.Bones[i].IsBent) foreach (var (part, _) in _parts[i]) part.Get<SpriteView>()?.Bend = Value(i, Lever.Bend);
        }
        foreach (var (bone, shown) in clip.Shown)
            foreach (var (part, _) in _parts[bone]) part.Active = shown.At(time);
        // The gradient runs from 0 to 1: half a second into a clip of two asks for 0.25. Coming
        // after Fade, its alpha replaces the one set there on a sprite or image.
        foreach (var (bone, colors) in clip.Colors)
            foreach (var (part, _) in _parts[bone]) Dye(part, colors.At((float)(time / clip.Seconds)));
        foreach (var (bone, sprites) in clip.Sprites)
        {
            var sprite = sprites.At(time);
            if (_sprites[bone] == sprite) continue;
            // Noted even if Dress finds nothing, so a missing sprite is not looked up again at
            // every call.
            _sprites[bone] = sprite;
            foreach (var (part, _) in _parts[bone]) Dress(part, sprite);
        }
    }

    float Value(int bone, Lever lever) => _levers[bone * Levers + (int)lever];

    void Place(int index)
    {
        var bone = _controller.Bones[index];
        var parent = bone.Parent >= 0 ? _bones[bone.Parent] : (Matrix3x2.Identity, 0, Vector2.One);
        var (turn, scale, pivot) = (Value(index, Lever.Turn), new Vector2(Value(index, Lever.ScaleX), Value(index, Lever.ScaleY)), _pivots[index]);
        // Scales first, then turns, both about the pivot: with pivot (2, 0), scale 2 and 90
        // degrees, (3, 0) goes to (4, 0) and then to (2, 2).
        var matrix = Matrix3x2.CreateScale(scale, pivot) * Matrix3x2.CreateRotation(turn * MathF.PI / 180, pivot);
        matrix.Translation += new Vector2(Value(index, Lever.X), Value(index, Lever.Y));
        ref var placed = ref _bones[index];
        placed = (matrix * parent.Item1, turn + parent.Item2, scale * parent.Item3);
        // Stored above before leaving, since child bones need the matrix even when this one places
        // nothing. A bone with a parent goes on regardless, as the parent may carry it along.
        if (!bone.IsPlaced && bone.Parent < 0) return;

        foreach (var (part, rest) in _parts[index])
        {
            if (!part.Active) continue;
            // Measured from the rest, not from where the part is now, so moves do not add up from
            // call to call.
            var at = new Vector2(rest.Position.X, rest.Position.Y);
            var move = Vector2.Transform(at, placed.Matrix) - at;
            // The animated object itself is led by the game, and only swings about its place.
            if (bone.Children[0] == ".") part.Offset = new Vector3(move, 0);
            else if (part.Rect is { } rect) rect.AnchoredPosition = rest.Anchored + move;
            part.Place(bone.Children[0] == "." ? part.LocalPosition : rest.Position + new Vector3(move, 0),
                rest.Angles with { Z = rest.Angles.Z + placed.Turn },
                rest.Scale * new Vector3(placed.Scale, 1));
        }
    }

    /// <summary>
    /// Only the first of these that the part has is changed; a group goes before the part's own
    /// picture.
    /// </summary>
    static void Fade(SceneObject part, float alpha)
    {
        if (part.Get<Group>() is { } group) group.Alpha = alpha;
        else if (part.Get<SpriteView>() is { } view) view.Color = view.Color.WithAlpha(alpha);
        else if (part.Get<Image>() is { } image) image.Color = image.Color.WithAlpha(alpha);
    }

    static void Dye(SceneObject part, Color color)
    {
        if (part.Get<SpriteView>() is { } view) view.Color = color;
        else if (part.Get<Image>() is { } image) image.Color = color;
    }

    /// <summary>A part with a sprite library shows one of its labels, any other the sprite of that name.</summary>
    static void Dress(SceneObject part, string sprite)
    {
        // A resolver gets the label without a search for a sprite. For other parts an unknown name
        // leaves the old picture.
        if (part.Get<SpriteResolver>() is { } resolver) resolver.Label = sprite;
        else if (Assets.Sprite(sprite) is not { } found) return;
        else if (part.Get<SpriteView>() is { } view) view.Sprite = found;
        else part.Get<Image>()?.Sprite = found;
    }
}
