// Whole models are switched with these: activity, pictures, colliders and layers of an object and all below it.
public partial class CommonUtilBase
{
    /// <summary>Compares with what the parents allow: switching off touches the root alone, switching on every object.</summary>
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

    /// <summary>The root's own picture stays as it is.</summary>
    public static void RenderChange(SceneObject? rootobj, bool isFlag) => EnableBelow<Renderer>(rootobj, isFlag);

    /// <summary>The root's own collider stays as it is.</summary>
    public static void ColliderChange(SceneObject rootobj, bool isFlag) => EnableBelow<Collider>(rootobj, isFlag);

    /// <summary>The root's own layer does not count.</summary>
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
