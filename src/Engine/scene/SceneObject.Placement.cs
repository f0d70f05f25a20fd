namespace Engine;

/// <summary>Where the object stands: full 3D, y up, +z away from the viewer.</summary>
public sealed partial class SceneObject
{
    Vector3 _position, _angles, _scale = Vector3.One;
    Quaternion _rotation = Quaternion.Identity;
    Matrix4x4 _world;
    bool _moved = true;

    /// <summary>Its rectangle, when it belongs to a canvas.</summary>
    public Rect? Rect { get; private set; }

    /// <summary>Counts up whenever the object, or something above it, moves.</summary>
    public int Moves { get; private set; }

    public Vector3 LocalPosition
    {
        get => Rect?.LocalPosition ?? _position;
        set
        {
            if (Rect != null) Rect.LocalPosition = value;
            else _position = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => _rotation;
        set
        {
            _rotation = value;
            _angles = Turn.ToAngles(value);
            MarkMoved();
        }
    }

    /// <summary>Degrees about x, y and z; reads back as set.</summary>
    public Vector3 LocalAngles
    {
        get => _angles;
        set
        {
            _angles = value;
            _rotation = Turn.FromAngles(value);
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => _scale;
        set
        {
            _scale = value;
            MarkMoved();
        }
    }

    /// <summary>All at once, which spares a posed rig two of three rounds through its children. A rectangle keeps its position.</summary>
    internal void Place(Vector3 position, Vector3 angles, Vector3 scale)
    {
        if (Rect == null) _position = position;
        if (angles != _angles)
        {
            _angles = angles;
            _rotation = Turn.FromAngles(angles);
        }
        _scale = scale;
        MarkMoved();
    }

    /// <summary>How far a shake or an animation has drawn it off its place. Code that moves the object never reads it.</summary>
    internal Vector3 Offset
    {
        get;
        set
        {
            field = value;
            MarkMoved();
        }
    }

    public Matrix4x4 LocalMatrix =>
        Matrix4x4.CreateScale(_scale) * Matrix4x4.CreateFromQuaternion(_rotation) * Matrix4x4.CreateTranslation(LocalPosition + Offset);

    public Matrix4x4 WorldMatrix
    {
        get
        {
            if (!_moved) return _world;
            _world = Parent == null ? LocalMatrix : LocalMatrix * Parent.WorldMatrix;
            _moved = false;
            return _world;
        }
    }

    public Vector3 Position
    {
        get => Parent?.ToWorld(LocalPosition) ?? LocalPosition;
        set => LocalPosition = Parent?.ToLocal(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => Parent == null ? _rotation : Parent.Rotation * _rotation;
        set => LocalRotation = Parent == null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 Angles
    {
        get => Parent == null ? _angles : Turn.ToAngles(Rotation);
        set => Rotation = Turn.FromAngles(value);
    }

    public Vector3 WorldScale
    {
        get => Parent == null ? _scale : Parent.WorldScale * _scale;
        set => LocalScale = Parent == null ? value : Turn.Divide(value, Parent.WorldScale);
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, WorldMatrix);

    public Vector3 ToLocal(Vector3 world) =>
        Matrix4x4.Invert(WorldMatrix, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    internal void MarkMoved()
    {
        MainThread.RefuseOthers();
        // Reading a place reads all places above it, so below a marked object everything is marked.
        if (_moved) return;
        Moves++;
        Board?.Refresh();
        _moved = true;
        for (var i = 0; i < _children.Count; i++) _children[i].MarkMoved();
    }
}
