namespace Engine;

public sealed partial class MapGround
{
    /// <summary>
    /// Adds colliders for the map's ground, walls and water to an object. The colliders are removed together with the object.
    /// </summary>
    public void AddColliders(SceneObject root)
    {
        new SceneObject("ground", root) { Layer = Layers.Find("Ground") }.Add(new GroundCollider { Heights = Heights });
        foreach (var thing in Things)
            new SceneObject(thing.Layer, root) { Layer = Layers.Find(thing.Layer) }.Add<MeshCollider>().Set(thing.Corners, thing.Indices);
    }
}
