using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>Reads a controller from its file.</summary>
sealed class AnimationReader
{
    readonly AnimatorController _controller;
    float _unit = 1;

    AnimationReader(string name) => _controller = new AnimatorController(name);

    /// <summary>Null when the file cannot be understood; the log then says where.</summary>
    internal static AnimatorController? Read(AssetFile file)
    {
        XElement? at = null;
        try
        {
            var root = XElement.Parse(File.ReadAllText(file.Path), LoadOptions.SetLineInfo);
            var reader = new AnimationReader(file.Name);
            reader.Read(root, ref at);
            return reader._controller;
        }
        catch (Exception wrong) when (wrong is XmlException or FormatException or ArgumentException or InvalidDataException)
        {
            var line = at is IXmlLineInfo info ? $":{info.LineNumber}" : "";
            Log.Error($"{file.Relative}{line}: {wrong.Message}");
            return null;
        }
    }

    void Read(XElement root, ref XElement? at)
    {
        at = root;
        if (root.Attribute("like")?.Value is { } model)
            Take(Assets.Find<AnimatorController>(model) ?? throw new InvalidDataException($"no animations {model}"));
        _unit = Number(root, "unit", 1);
        foreach (var element in root.Elements())
        {
            at = element;
            switch (element.Name.LocalName)
            {
                case "Bone": ReadBone(element, -1); break;
                case "Clip": ReadClip(element, ref at); break;
                case "State": ReadState(element); break;
                case "Transition": ReadTransition(element); break;
                default: throw new InvalidDataException($"{element.Name} is unknown here");
            }
        }
        // Without a list, every clip is a state.
        if (_controller.States.Count == 0)
            foreach (var clip in _controller.Clips.Values) Add(new State(clip.Name, clip, 1, "", 0));
        if (_controller.States.Count == 0) return;
        if (root.Attribute("first")?.Value is { } first) _controller.First = Find(_controller.States, first, "state");
        foreach (var state in _controller.States.Values)
            if (state.Then != "") Find(_controller.States, state.Then, "state");
    }

    /// <summary>Bones and clips may serve several controllers; states are each one's own.</summary>
    void Take(AnimatorController model)
    {
        _controller.Bones.AddRange(model.Bones);
        foreach (var clip in model.Clips.Values) _controller.Clips[clip.Name] = clip;
    }

    void ReadBone(XElement element, int parent)
    {
        Vector2? pivot = element.Attribute("pivot")?.Value.Split(' ') is [var x, var y]
            ? new Vector2(float.Parse(x, CultureInfo.InvariantCulture), float.Parse(y, CultureInfo.InvariantCulture)) / _unit : null;
        _controller.Bones.Add(new Bone(Text(element, "name"), parent, Text(element, "moves", "").Split(' ', StringSplitOptions.RemoveEmptyEntries), pivot));
        var index = _controller.Bones.Count - 1;
        foreach (var child in element.Elements("Bone")) ReadBone(child, index);
    }

    void ReadClip(XElement element, ref XElement? at)
    {
        var clip = new Clip(Text(element, "name"), Number(element, "seconds", 1), Text(element, "loops", "false") == "true");
        _controller.Clips[clip.Name] = clip;
        var events = new List<(double, string)>();
        foreach (var track in element.Elements())
        {
            at = track;
            if (track.Name.LocalName == "Event") events.Add((Number(track, "at", 0), Text(track, "call")));
            else ReadTrack(clip, track);
        }
        clip.Events = [.. events.OrderBy(e => e.Item1)];
    }

    void ReadTrack(Clip clip, XElement track)
    {
        var bone = FindBone(track.Name.LocalName == "Child" ? Text(track, "path") : track.Name.LocalName);
        foreach (var attribute in track.Attributes())
        {
            var text = attribute.Value;
            switch (attribute.Name.LocalName)
            {
                case "path": break;
                case "sprite": clip.Sprites.Add((bone, new Steps<string>(text, clip.Seconds, name => name))); break;
                case "shown": clip.Shown.Add((bone, new Steps<bool>(text, clip.Seconds, bool.Parse))); break;
                case "color": clip.Colors.Add((bone, Gradient.Parse(text))); break;
                case "x": Add(Lever.X, _unit); break;
                case "y": Add(Lever.Y, _unit); break;
                case "turn": Add(Lever.Turn); break;
                case "scale": Add(Lever.ScaleX); Add(Lever.ScaleY); break;
                case "scaleX": Add(Lever.ScaleX); break;
                case "scaleY": Add(Lever.ScaleY); break;
                case "bend": Add(Lever.Bend, _unit); break;
                case "alpha": Add(Lever.Alpha); break;
                default: throw new InvalidDataException($"{attribute.Name} cannot be animated");
            }

            void Add(Lever lever, float unit = 1)
            {
                clip.Curves.Add((bone, lever, clip.Line(text, unit)));
                _controller.Bones[bone].IsFaded |= lever == Lever.Alpha;
                _controller.Bones[bone].IsBent |= lever == Lever.Bend;
                _controller.Bones[bone].IsPlaced |= lever < Lever.Bend;
            }
        }
    }

    /// <summary>A child that belongs to no bone is one by itself.</summary>
    int FindBone(string name)
    {
        var index = _controller.Bones.FindIndex(b => b.Name == name);
        if (index >= 0) return index;
        _controller.Bones.Add(new Bone(name, -1, [name], null));
        return _controller.Bones.Count - 1;
    }

    void ReadState(XElement element)
    {
        var name = Text(element, "name");
        Add(new State(name, Find(_controller.Clips, Text(element, "clip", name), "clip"), Number(element, "speed", 1),
            Text(element, "then", ""), Number(element, "fade", 0)));
    }

    void Add(State state)
    {
        _controller.States[state.Name] = state;
        _controller.First ??= state;
    }

    void ReadTransition(XElement element) => _controller.Transitions.Add(new Transition(Text(element, "from", ""),
        Find(_controller.States, Text(element, "to"), "state").Name, Text(element, "if"), Number(element, "fade", 0)));

    static T Find<T>(Dictionary<string, T> all, string name, string kind) =>
        all.TryGetValue(name, out var found) ? found : throw new InvalidDataException($"no {kind} {name}");

    static string Text(XElement element, string attribute, string? otherwise = null) => element.Attribute(attribute)?.Value ?? otherwise
        ?? throw new InvalidDataException($"{element.Name} needs a {attribute}");

    static float Number(XElement element, string attribute, float otherwise) =>
        element.Attribute(attribute) is { } given ? float.Parse(given.Value, CultureInfo.InvariantCulture) : otherwise;
}
