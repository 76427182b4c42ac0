/*
 * Derives one side of a rectangle from its other side, or both from its parent, according to
 * Ratio. Changes to the properties mark the layout as outdated, and the layout then calls Apply
 * once per axis, where the sizes are set.
 */
namespace Engine;

/// <summary>Ways to adapt the size of a rectangle so that it keeps its proportions.</summary>
public enum AspectMode { None, WidthControlsHeight, HeightControlsWidth, FitInParent, EnvelopeParent }

/// <summary>Keeps the proportions of its object's rectangle.</summary>
public class AspectFitter : Component, ILayoutController
{
    [field: Bound]
    public AspectMode Mode
    {
        get;
        set
        {
            field = value;
            LayoutPass.Mark(this);
        }
    }

    /// <summary>Proportions of the rectangle: width divided by height.</summary>
    [field: Bound]
    public float Ratio
    {
        get;
        set
        {
            field = value;
            LayoutPass.Mark(this);
        }
    } = 1;

    void ILayoutController.Apply(int axis)
    {
        var rect = Object.Rect;
        // A ratio of zero or less would divide by zero or give negative sizes, so the rectangle is
        // left alone.
        if (Ratio <= 0)
            return;
        switch (Mode)
        {
            case AspectMode.WidthControlsHeight when axis == 1:
                rect.SetSize(1, rect.Width / Ratio);
                break;
            case AspectMode.HeightControlsWidth when axis == 0:
                rect.SetSize(0, rect.Height * Ratio);
                break;
            case AspectMode.FitInParent or AspectMode.EnvelopeParent when rect.Parent is { } parent:
                var isWider = parent.Width > parent.Height * Ratio;
                // In a 200 by 100 parent with ratio 1, fitting follows the height and gives 100 by
                // 100, while enveloping follows the width and gives 200 by 200.
                var followsHeight = isWider == (Mode == AspectMode.FitInParent);
                var width = followsHeight ? parent.Height * Ratio : parent.Width;
                var height = followsHeight ? parent.Height : parent.Width / Ratio;
                rect.SetSize(axis, axis == 0 ? width : height);
                break;
        }
    }

    /// <summary>
    /// The parent is included because two of the modes compute from its size.
    /// </summary>
    protected override void OnEnable() => LayoutPass.Watch(Object.Rect, withParent: true);

    protected override void OnDisable() => LayoutPass.Unwatch(Object.Rect);
}
