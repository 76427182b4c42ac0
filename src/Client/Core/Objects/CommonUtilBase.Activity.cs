// Changes an object and everything below it: activity, visibility, colliders and layers.
public partial class CommonUtilBase
{
    /// <summary>
    /// Activates or deactivates an object and everything below it. To deactivate, only the object itself is changed, which also affects its
    /// children; to activate, each child must be changed.
    /// </summary>
    public static void SetActiveRecursively(SceneObject obj, bool enable)
    {
        if (obj.ActiveInHierarchy != enable)
            obj.Active = enable;
        SetChildActiveRecursively(obj, enable);
    }

    public static void SetChildActiveRecursively(SceneObject _obj, bool _enable)
    {
        foreach (var child in _obj.Children.ToArray())
            SetActiveRecursively(child, _enable);
    }

    public static void inactiveChildren(Transform root)
    {
        root.Object.Active = false;
        foreach (var child in root.Object.Children.ToArray())
            inactiveChildren(child.Transform);
    }

    /// <summary>Shows or hides everything below an object, but not the object itself.</summary>
    public static void RenderChange(SceneObject? rootobj, bool isFlag) => EnableBelow<Renderer>(rootobj, isFlag);

    /// <summary>Enables or disables all colliders below an object, but not those of the object itself.</summary>
    public static void ColliderChange(SceneObject rootobj, bool isFlag) => EnableBelow<Collider>(rootobj, isFlag);

    /// <summary>Whether any descendant of the object is on a layer. The object itself does not count.</summary>
    public static bool HasLayer(SceneObject rootObj, int layer) =>
        rootObj.Children.Any(child => child.Layer == layer || HasLayer(child, layer));

    static void EnableBelow<T>(SceneObject? root, bool isEnabled) where T : Component
    {
        if (!root.Exists())
            return;
        foreach (var child in root.Children)
        {
            EnableBelow<T>(child, isEnabled);
            if (child.Get<T>() is { } component)
                component.Enabled = isEnabled;
        }
    }
}
