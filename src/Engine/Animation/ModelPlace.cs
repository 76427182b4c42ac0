namespace Engine;

/// <summary>
/// A marked position on a model, which becomes an object with this tag. If a size is given, it becomes an obstacle with its middle at this
/// position.
/// </summary>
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
