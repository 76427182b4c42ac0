namespace Engine;

public sealed partial class MapGround
{
    /// <summary>Lets bodies and rays meet the map, as long as an object lives.</summary>
    public void AddColliders(SceneObject root)
    {
        new SceneObject("ground", root) { Layer = Layers.Find("Ground") }.Add(new GroundCollider { Heights = Heights });
        foreach (var thing in Things)
            new SceneObject(thing.Layer, root) { Layer = Layers.Find(thing.Layer) }.Add<MeshCollider>().Set(thing.Corners, thing.Indices);
    }
}
