namespace Engine;

public sealed partial class SceneObject
{
    readonly List<Component> _components = [];

    /// <summary>Components of the object, in the order in which they were added.</summary>
    public IReadOnlyList<Component> Components => _components;

    /// <summary>Adds a new component. If the object is active, the component's creation hook runs before the method returns.</summary>
    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>Adds an existing component.</summary>
    public T Add<T>(T component) where T : Component
    {
        if (IsDestroyed)
            throw new InvalidOperationException($"'{Name}' is destroyed and takes no {typeof(T).Name}.");
        component.Object = this;
        if (component.Name.Length == 0)
            component.Name = component.GetType().Name;
        _components.Add(component);
        if (ActiveInHierarchy)
            Hooks.Wake(component);
        return component;
    }

    /// <summary>First component of a type or interface on this object; null if there is none.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in _components)
        {
            if (component is T wanted && !component.IsDying)
                return wanted;
        }
        return null;
    }

    /// <summary>Returns the first component of this type on the object. If there is none, adds one.</summary>
    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>Returns the first component of a type on this object or below it, depth first.</summary>
    public T? GetBelow<T>(bool withInactive = true) where T : class
    {
        if (!withInactive && !ActiveInHierarchy || IsDying)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in _children)
        {
            if (child.GetBelow<T>(withInactive) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Returns the nearest component of a type on this object or above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
        {
            if (at.Get<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Returns a new list with all components of a type on this object and below it, depth first.</summary>
    public List<T> GetAllBelow<T>(bool withInactive = true) where T : class
    {
        var found = new List<T>();
        Collect(found, withInactive);
        return found;
    }

    internal void Drop(Component component) => _components.Remove(component);

    void Collect<T>(List<T> into, bool withInactive) where T : class
    {
        if (!withInactive && !ActiveInHierarchy || IsDying)
            return;
        foreach (var component in _components)
        {
            if (component is T wanted && !component.IsDying)
                into.Add(wanted);
        }
        foreach (var child in _children)
            child.Collect(into, withInactive);
    }
}
