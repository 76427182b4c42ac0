// Runs actions on all descendants of an object. Children are visited from the last to the first, so that an action may remove its object.
public partial class CommonApiBase
{
    public static void SetLayer(Transform transform, int layer)
    {
        transform.Object.Layer = layer;
        DoActionRecursivelyChildren(child => child.Object.Layer = layer, transform);
    }

    public static void DoActionRecursivelyChildren(Action<Transform> action, Transform transform)
    {
        var children = transform.Object.Children;
        for (var i = children.Count - 1; i >= 0; i--)
        {
            var child = children[i].Transform;
            action(child);
            DoActionRecursivelyChildren(action, child);
        }
    }

    public static void DoActionRecursivelyParent(Action<Transform> action, Transform transform)
    {
        for (var parent = transform.Object.Parent; parent is not null; parent = parent.Parent)
            action(parent.Transform);
    }
}
