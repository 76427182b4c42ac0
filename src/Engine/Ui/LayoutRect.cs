namespace Engine;

/// <summary>The rectangle of an interface object inside its parent's; y points up.</summary>
public sealed class LayoutRect : Transform
{
    internal LayoutRect(SceneObject owner) : base(owner) { }
}
