namespace Engine;

/// <summary>A named thing in a scene: a place, children and components.</summary>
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

    /// <summary>The rectangle of an interface object. Only those have one.</summary>
    public LayoutRect Rect => Transform as LayoutRect
        ?? throw new InvalidOperationException($"'{Name}' has no rectangle: it was not created as an interface object.");

    /// <summary>Whether it belongs to the interface, with a rectangle in place of a point.</summary>
    public bool HasRect => Transform is LayoutRect;

    /// <summary>A word by which others tell what kind of thing it is.</summary>
    public string Tag { get; set; } = "";

    /// <summary>The element of a template that describes it, for messages; none for what code made.</summary>
    public TemplatePlace? Place { get; internal set; }

    /// <summary>The layer number, see <see cref="Layers"/>.</summary>
    public int Layer { get; set; }

    /// <summary>Its own switch; setting it runs the hooks of everything whose activity changes.</summary>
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

    /// <summary>Active together with all its parents.</summary>
    public bool ActiveInHierarchy { get; private set; }

    /// <summary>Destroys the object with everything on and below it, late in this frame or after some seconds.</summary>
    public void Destroy(double afterSeconds = 0)
    {
        if (afterSeconds > 0)
            Graveyard.AddLater(this, afterSeconds);
        else
            Graveyard.Add(this);
    }

    /// <summary>Destroys the object at once.</summary>
    public void DestroyNow() => Graveyard.Bury(this);

    /// <summary>Lets the object, with its children, live on when the scene changes.</summary>
    public void KeepAcrossScenes()
    {
        var root = this;
        while (root.Parent is { } parent)
            root = parent;
        Scenes.Keep(root);
    }

    /// <summary>A copy with everything below it; references inside the copied tree point into the copy.</summary>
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
