namespace Engine;

/// <summary>A place on a model: it becomes an object with that tag. What stops bodies has a size, and its place is the middle.</summary>
public readonly record struct ModelPlace(string Tag, Vector3 Position, float Yaw, Vector3 Size = default)
{
    internal void AddTo(SceneObject model)
    {
        var place = new SceneObject(Tag, model) { Tag = Tag };
        place.Transform.Place(Position, Angles.Yaw(Yaw), Vector3.One);
        if (Size == default)
            return;
        place.Layer = Layers.Find(Tag);
        place.Add(new BoxCollider { Size = Size });
    }
}
