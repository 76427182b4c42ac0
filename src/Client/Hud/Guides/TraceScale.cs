/// <summary>Gives its object the same scale as another object.</summary>
public sealed class TraceScale : Component
{
    [Bound] LayoutRect targetTransform = null!;
    [Bound] float multiply = 1;

    protected override void OnLateUpdate() => Transform.LocalScale = targetTransform.LocalScale * multiply;
}
