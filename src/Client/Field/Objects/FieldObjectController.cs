/// <summary>An object on the map that is defined in the tables.</summary>
public sealed class FieldObjectController : Component
{
    public FieldObjectElement element { get; private set; } = null!;

    /// <summary>
    /// Clones the loaded resource, so one asset can serve several rows. The element is set before
    /// the component is added, so it is never null for users of the result.
    /// </summary>
    public static FieldObjectController Create(SceneObject resource, FieldObjectElement element)
    {
        var thing = resource.Clone();
        thing.Transform.Position = element.position;
        thing.Transform.Rotation = element.rotation;
        return thing.Add(new FieldObjectController { element = element });
    }

    public void Appear() => Object.Active = true;
    public void Hide() => Object.Active = false;

    /// <summary>
    /// Destroys the whole scene object, not just this component; a repeated call does nothing.
    /// </summary>
    public void Delete()
    {
        if (this.Exists())
            Object.Destroy();
    }
}
