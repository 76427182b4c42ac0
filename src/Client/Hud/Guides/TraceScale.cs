/// <summary>Lets its object grow and shrink with another one.</summary>
public sealed class TraceScale : Component
{
    [Bound] LayoutRect targetTransform = null!;
    [Bound] float multiply = 1;

    protected override void OnLateUpdate() => Transform.LocalScale = targetTransform.LocalScale * multiply;
}
