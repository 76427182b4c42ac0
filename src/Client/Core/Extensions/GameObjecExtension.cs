/// <summary>
/// Sets the layer of a scene object and, by recursion, of its whole subtree.
/// </summary>
public static class GameObjecExtension
{
    public static void SetLayerIncludeChild(this SceneObject? target, int layerNo)
    {
        if (!target.Exists())
            return;

        target.Layer = layerNo;
        foreach (var child in target.Children)
            child.SetLayerIncludeChild(layerNo);
    }
}
