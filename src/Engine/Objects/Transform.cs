namespace Engine;

/// <summary>Where an object stands, seen from its parent and from the world.</summary>
public class Transform
{
    Vector3 _position;
    Quaternion _rotation = Quaternion.Identity;
    Vector3 _scale = Vector3.One;
    Matrix4x4 _world = Matrix4x4.Identity;
    bool _isStale = true;

    protected internal Transform(SceneObject owner) => Object = owner;

    public SceneObject Object { get; }

    /// <summary>Grows whenever the world placement may have changed.</summary>
    public int Version { get; private set; }

    /// <summary>Where it is, seen from its parent.</summary>
    public virtual Vector3 LocalPosition
    {
        get => _position;
        set { _position = value; Changed(); }
    }

    /// <summary>How it is turned, seen from its parent.</summary>
    public Quaternion LocalRotation
    {
        get => _rotation;
        set { _rotation = value; Changed(); }
    }

    /// <summary>How large it is beside its parent.</summary>
    public Vector3 LocalScale
    {
        get => _scale;
        set { _scale = value; Changed(); }
    }

    /// <summary>Sets the whole local placement in one step.</summary>
    public void Place(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        _rotation = rotation;
        _scale = scale;
        LocalPosition = position;
    }

    /// <summary>Local angles in degrees: pitch, yaw, roll.</summary>
    public Vector3 LocalAngles
    {
        get => Angles.ToDegrees(LocalRotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    /// <summary>From this object's space to the world's.</summary>
    public Matrix4x4 World => WorldReference;

    /// <summary>The same without a copy, for those who read thousands.</summary>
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

    /// <summary>From this object's space to its parent's.</summary>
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

    /// <summary>The place in the world.</summary>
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

    /// <summary>World angles in degrees: pitch, yaw, roll.</summary>
    public Vector3 WorldAngles
    {
        get => Angles.ToDegrees(Rotation);
        set => Rotation = Angles.ToRotation(value);
    }

    /// <summary>Its own directions in the world.</summary>
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>A point of this object's space, in the world.</summary>
    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);

    /// <summary>A point of the world, in this object's space.</summary>
    public Vector3 ToLocal(Vector3 world) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    /// <summary>Turns the object so that it looks at a point of the world.</summary>
    public void LookAt(Vector3 point, Vector3? up = null) => Rotation = Angles.Look(point - Position, up);

    /// <summary>Takes over the local placement of another.</summary>
    public virtual void CopyFrom(Transform other)
    {
        _position = other._position;
        _rotation = other._rotation;
        _scale = other._scale;
        Changed();
    }

    /// <summary>To be called after every change of a local value.</summary>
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

    /// <summary>Called when children come, go, change places or activity.</summary>
    protected internal virtual void ChildrenChanged() { }

    /// <summary>Called when a component on the object wakes or sleeps.</summary>
    protected internal virtual void ComponentChanged(Component component) { }
}
