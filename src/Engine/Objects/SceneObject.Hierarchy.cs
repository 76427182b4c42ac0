namespace Engine;

public sealed partial class SceneObject
{
    readonly List<SceneObject> _children = [];

    /// <summary>Parent of the object; null at the root of a scene.</summary>
    public SceneObject? Parent { get; private set; }

    /// <summary>Children of the object in order. Later children are drawn on top of earlier ones.</summary>
    public IReadOnlyList<SceneObject> Children => _children;

    /// <summary>Scene of the object; null for objects that are kept when the scene changes.</summary>
    public Scene? Scene { get; internal set; }

    /// <summary>Index of the object among the children of its parent. Setting it moves the object.</summary>
    public int SiblingIndex
    {
        get => Parent?._children.IndexOf(this) ?? Scenes.RootIndex(this);
        set
        {
            if (Parent is null)
                return;
            Parent._children.Remove(this);
            Parent._children.Insert(Math.Clamp(value, 0, Parent._children.Count), this);
            Parent.RaiseChildrenChanged();
        }
    }

    /// <summary>Raised when children are added, removed or moved.</summary>
    public event Action? ChildrenChanged;

    /// <summary>
    /// Makes this object the last child of another one, or a root object. It keeps either its position in the world, or its position
    /// relative to its parent.
    /// </summary>
    public void SetParent(SceneObject? parent, bool keepWorld = true)
    {
        for (var above = parent; above is not null; above = above.Parent)
        {
            if (above == this)
                throw new InvalidOperationException($"'{Name}' cannot hang below itself ('{parent!.Name}').");
        }
        var (position, rotation) = keepWorld ? (Transform.Position, Transform.Rotation) : default;
        var scaleBefore = keepWorld ? WorldScale(Parent) : default;
        if (Parent is { } old)
        {
            old._children.Remove(this);
            old.RaiseChildrenChanged();
        }
        else
            Scenes.Disown(this);
        Parent = parent;
        if (parent is null)
            Scenes.Adopt(this);
        else
        {
            parent._children.Add(this);
            SetScene(parent.Scene);
        }
        Transform.Changed();
        if (keepWorld)
        {
            Transform.Position = position;
            Transform.Rotation = rotation;
            var scaleNow = WorldScale(parent);
            if (scaleNow.X != 0 && scaleNow.Y != 0 && scaleNow.Z != 0)
                Transform.LocalScale *= scaleBefore / scaleNow;
        }
        parent?.RaiseChildrenChanged();
        RefreshActivity(parent?.ActiveInHierarchy ?? true);
    }

    /// <summary>
    /// Returns the first object at a path of names below this one, such as "Header/Title". Inactive objects are found as well.
    /// </summary>
    public SceneObject? Find(string path)
    {
        var at = this;
        foreach (var name in path.Split('/'))
        {
            at = at._children.Find(c => c.Name == name && !c.IsDying);
            if (at is null)
                return null;
        }
        return at;
    }

    /// <summary>Returns the first object with this name below this one, depth first. Inactive objects are found as well.</summary>
    public SceneObject? FindDeep(string name)
    {
        foreach (var child in _children)
        {
            if (child.IsDying)
                continue;
            if (child.Name == name)
                return child;
            if (child.FindDeep(name) is { } found)
                return found;
        }
        return null;
    }

    internal void Detach()
    {
        if (Parent is { } parent)
        {
            parent._children.Remove(this);
            parent.RaiseChildrenChanged();
        }
        else
            Scenes.Disown(this);
        Parent = null;
    }

    internal void SetScene(Scene? scene)
    {
        Scene = scene;
        foreach (var child in _children)
            child.SetScene(scene);
    }

    void RaiseChildrenChanged()
    {
        Transform.ChildrenChanged();
        ChildrenChanged?.Invoke();
    }

    internal static Snapshot<T> Snapshot<T>(List<T> list) => new(list);

    static Vector3 WorldScale(SceneObject? at)
    {
        var scale = Vector3.One;
        for (; at is not null; at = at.Parent)
            scale *= at.Transform.LocalScale;
        return scale;
    }
}
