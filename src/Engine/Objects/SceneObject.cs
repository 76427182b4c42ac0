namespace Engine;

/// <summary>A named object in a scene, with a position, children and components.</summary>
public sealed partial class SceneObject : EngineObject
{
    bool _isActive = true;

    /// <summary>Creates an object in the active scene, or below a parent.</summary>
    public SceneObject(string name, SceneObject? parent = null, bool isUi = false, bool isActive = true)
    {
        Name = name;
        Transform = isUi ? new LayoutRect(this) : new Transform(this);
        _isActive = isActive;
        if (parent is null)
            Scenes.Adopt(this);
        else
            SetParent(parent, keepWorld: false);
        if (isUi)
            Layer = parent?.Layer ?? Layers.Ui;
    }

    public Transform Transform { get; }

    /// <summary>Rectangle of an object that belongs to the interface. Throws for all other objects.</summary>
    public LayoutRect Rect => Transform as LayoutRect
        ?? throw new InvalidOperationException($"'{Name}' has no rectangle: it was not created as an interface object.");

    /// <summary>Whether the object belongs to the interface and therefore has a rectangle.</summary>
    public bool HasRect => Transform is LayoutRect;

    /// <summary>Tag by which other code recognises the kind of object.</summary>
    public string Tag { get; set; } = "";

    /// <summary>
    /// File and line of the template that describes the object, for error messages; null for objects that code has created.
    /// </summary>
    public TemplatePlace? Place { get; internal set; }

    /// <summary>Index of the object's layer, see <see cref="Layers"/>.</summary>
    public int Layer { get; set; }

    /// <summary>
    /// Whether the object itself is switched on. Changing this runs the hooks of all components that become active or inactive.
    /// </summary>
    public bool Active
    {
        get => _isActive;
        set
        {
            if (_isActive == value || IsDestroyed)
                return;
            _isActive = value;
            RefreshActivity(Parent?.ActiveInHierarchy ?? true);
        }
    }

    /// <summary>Whether the object and all its parents are active.</summary>
    public bool ActiveInHierarchy { get; private set; }

    /// <summary>Destroys the object, its components and everything below it, at the end of this frame or after some seconds.</summary>
    public void Destroy(double afterSeconds = 0)
    {
        if (afterSeconds > 0)
            Graveyard.AddLater(this, afterSeconds);
        else
            Graveyard.Add(this);
    }

    /// <summary>Destroys the object at once.</summary>
    public void DestroyNow() => Graveyard.Bury(this);

    /// <summary>Keeps the object and its children when the scene changes.</summary>
    public void KeepAcrossScenes()
    {
        var root = this;
        while (root.Parent is { } parent)
            root = parent;
        Scenes.Keep(root);
    }

    /// <summary>Copies the object with everything below it. References inside the copied objects point to the copies.</summary>
    public SceneObject Clone(SceneObject? parent = null) => Cloning.Clone(this, parent);

    internal void RefreshActivity(bool parentActive)
    {
        var active = _isActive && parentActive;
        if (active == ActiveInHierarchy)
        {
            if (active)
                Hooks.WakeAll(this);
            return;
        }
        ActiveInHierarchy = active;
        Parent?.Transform.ChildrenChanged();
        if (active)
            Hooks.WakeAll(this);
        else
            Hooks.SleepAll(this);
        foreach (var child in Snapshot(_children))
        {
            if (child.Parent == this)
                child.RefreshActivity(active);
        }
    }

    public override string ToString() => Name;
}
