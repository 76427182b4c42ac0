namespace Engine;

/// <summary>Position, rotation and scale of an object, relative to its parent and in the world.</summary>
public class Transform
{
    Vector3 _position;
    Quaternion _rotation = Quaternion.Identity;
    Vector3 _scale = Vector3.One;
    Matrix4x4 _world = Matrix4x4.Identity;
    bool _isStale = true;

    protected internal Transform(SceneObject owner) => Object = owner;

    public SceneObject Object { get; }

    /// <summary>Number that increases whenever the object may have moved in the world.</summary>
    public int Version { get; private set; }

    /// <summary>Position relative to the parent.</summary>
    public virtual Vector3 LocalPosition
    {
        get => _position;
        set { _position = value; Changed(); }
    }

    /// <summary>Rotation relative to the parent.</summary>
    public Quaternion LocalRotation
    {
        get => _rotation;
        set { _rotation = value; Changed(); }
    }

    /// <summary>Scale relative to the parent.</summary>
    public Vector3 LocalScale
    {
        get => _scale;
        set { _scale = value; Changed(); }
    }

    /// <summary>Sets position, rotation and scale relative to the parent together.</summary>
    public void Place(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        _rotation = rotation;
        _scale = scale;
        LocalPosition = position;
    }

    /// <summary>Rotation relative to the parent, as pitch, yaw and roll in degrees.</summary>
    public Vector3 LocalAngles
    {
        get => Angles.ToDegrees(LocalRotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    /// <summary>Matrix from local to world coordinates.</summary>
    public Matrix4x4 World => WorldReference;

    /// <summary>The matrix <see cref="World"/> by reference, for code that reads thousands of matrices and must avoid copies.</summary>
    internal ref readonly Matrix4x4 WorldReference
    {
        get
        {
            if (!_isStale)
                return ref _world;
            var local = Local;
            _world = Object.Parent is { } parent ? local * parent.Transform.WorldReference : local;
            _isStale = false;
            return ref _world;
        }
    }

    /// <summary>Matrix from local coordinates to those of the parent.</summary>
    public Matrix4x4 Local
    {
        get
        {
            var local = Matrix4x4.CreateFromQuaternion(_rotation);
            if (_scale != Vector3.One)
            {
                local.X *= _scale.X;
                local.Y *= _scale.Y;
                local.Z *= _scale.Z;
            }
            local.Translation = LocalPosition;
            return local;
        }
    }

    /// <summary>Position in the world.</summary>
    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Object.Parent is { } parent ? parent.Transform.ToLocal(value) : value;
    }

    /// <summary>The rotation in the world.</summary>
    public Quaternion Rotation
    {
        get => Object.Parent is { } parent ? parent.Transform.Rotation * _rotation : _rotation;
        set => LocalRotation = Object.Parent is { } parent ? Quaternion.Inverse(parent.Transform.Rotation) * value : value;
    }

    /// <summary>Rotation in the world, as pitch, yaw and roll in degrees.</summary>
    public Vector3 WorldAngles
    {
        get => Angles.ToDegrees(Rotation);
        set => Rotation = Angles.ToRotation(value);
    }

    /// <summary>Directions of the object's axes in the world: forward, right and up.</summary>
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>Converts a point from local to world coordinates.</summary>
    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);

    /// <summary>Converts a point from world to local coordinates.</summary>
    public Vector3 ToLocal(Vector3 world) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    /// <summary>Rotates the object so that it looks at a point of the world.</summary>
    public void LookAt(Vector3 point, Vector3? up = null) => Rotation = Angles.Look(point - Position, up);

    /// <summary>Copies position, rotation and scale, each relative to the parent, from another object.</summary>
    public virtual void CopyFrom(Transform other)
    {
        _position = other._position;
        _rotation = other._rotation;
        _scale = other._scale;
        Changed();
    }

    /// <summary>Reports that position, rotation or scale has changed. Must be called after each such change.</summary>
    protected internal virtual void Changed()
    {
        if (_isStale)
            return;
        _isStale = true;
        Version++;
        var children = Object.Children;
        for (var i = 0; i < children.Count; i++)
            children[i].Transform.Changed();
    }

    /// <summary>Called when children are added, removed, moved, or become active or inactive.</summary>
    protected internal virtual void ChildrenChanged() { }

    /// <summary>Called when a component on the object becomes active or inactive.</summary>
    protected internal virtual void ComponentChanged(Component component) { }
}
