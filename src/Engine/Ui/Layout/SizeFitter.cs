namespace Engine;

/// <summary>Adapts the size of its rectangle to the text or layout group on the same object.</summary>
public class SizeFitter : Component, ILayoutController
{
    /// <summary>Whether the object becomes as wide as its content.</summary>
    [field: Bound]
    public bool FitsWidth
    {
        get;
        set
        {
            field = value;
            LayoutPass.Mark(this);
        }
    }

    /// <summary>Whether the object becomes as high as its content.</summary>
    [field: Bound]
    public bool FitsHeight
    {
        get;
        set
        {
            field = value;
            LayoutPass.Mark(this);
        }
    }

    /// <summary>Calculates the layout of the rectangle and everything below it at once.</summary>
    public void ApplyNow() => LayoutPass.RunNow(Object.Rect);

    void ILayoutController.Apply(int axis)
    {
        if (axis == 0 ? FitsWidth : FitsHeight)
            Object.Rect.SetSize(axis, LayoutWish.Of(Object.Rect, axis).Preferred);
    }

    protected override void OnEnable() => LayoutPass.Watch(Object.Rect);

    protected override void OnDisable() => LayoutPass.Unwatch(Object.Rect);
}
