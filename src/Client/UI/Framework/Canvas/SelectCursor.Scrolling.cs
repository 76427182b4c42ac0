public sealed partial class SelectCursor
{
    /// <summary>Scrolls just so far that the control is in view. One that spans the whole view stays as it is.</summary>
    public void ScrollTarget(Camera? camera, Vector2 corner0, Vector2 corner2)
    {
        if (!cachedScrollView.Exists() || cachedScrollView.Content is not { } content)
            return;
        var view = cachedScrollView.View;
        var (view0, view2) = ScreenArea(view, camera);
        // Distance that the content can scroll, in pixels like the corners. Content 1500 high in a
        // view of 500 at scale 2 gives 2000, so a control 100 pixels below the view moves the
        // normalized position by -0.05.
        var hidden = (content.Size() - view.Size()) * CanvasManager.instance.canvasToScreenScale;
        if (cachedScrollView.Horizontal && Missing(0) is not 0 and var across)
            cachedScrollView.HorizontalNormalizedPosition += across / hidden.X;
        if (cachedScrollView.Vertical && Missing(1) is not 0 and var up)
            cachedScrollView.VerticalNormalizedPosition += up / hidden.Y;

        // Signed distance by which the control sticks out: negative at the left or bottom,
        // positive at the right or top.
        float Missing(int axis)
        {
            // Also keeps the callers from dividing by zero when the content is no larger than the
            // view.
            if (hidden[axis] <= 0 || corner0[axis] <= view0[axis] && corner2[axis] >= view2[axis])
                return 0;
            return Math.Min(corner0[axis] - view0[axis], 0) is < 0 and var below ? below : Math.Max(corner2[axis] - view2[axis], 0);
        }
    }
}
