namespace Engine;

public partial class ScrollView
{
    /// <summary>Greatest width in canvas units of the edges at which content fades out.</summary>
    const float LongestFade = 40;

    /// <summary>Speed in canvas units per second below which a scrolled text snaps to its next whole line.</summary>
    const float Slow = 60;

    /// <summary>Seconds after the player last used the wheel, keys or scroll bar before a text snaps to its next whole line.</summary>
    const float Calm = 0.15f;

    /// <summary>Canvas units by which a line or row may extend beyond an edge of the view without counting as cut off.</summary>
    const float Near = 0.5f;

    bool _isAtLine;
    double _movedAt;

    /// <summary>
    /// Whether the content has controls that keys and game pad can select. The view then scrolls to the selected control by itself.
    /// </summary>
    internal bool HasRows => Content is { } content && HasControl(content.Object);

    /// <summary>
    /// Whether keys and game pad need the scroll bar to see the whole content: it has no controls, or a long text extends beyond them.
    /// </summary>
    internal bool NeedsBar => !HasRows || HasTextBeyondControls();

    /// <summary>
    /// Fades out rows and lines that are cut off at the edges of the view. This shows that there is more content, and no letter looks cut
    /// in half.
    /// </summary>
    void FadeEdges(Rectangle view)
    {
        if (View.Object.Get<RectMask>() is not { } mask)
            return;
        Matrix4x4.Invert(View.World, out var toView);
        mask.Fade = new(
            Horizontal ? FadeOf(0, view.X, isFirst: true) : 0, Horizontal ? FadeOf(0, view.XMax, isFirst: false) : 0,
            Vertical ? FadeOf(1, view.YMax, isFirst: false) : 0, Vertical ? FadeOf(1, view.Y, isFirst: true) : 0);

        float FadeOf(int axis, float edge, bool isFirst)
        {
            var (from, to) = CutAt(Content!.Object, axis, edge, toView);
            // A map or an image that is larger than the view does not fade out, because it has no rows that could be cut off.
            return to - from > view.Size[axis] ? 0 : Math.Min(isFirst ? to - edge : edge - from, LongestFade);
        }
    }

    /// <summary>
    /// Distance by which the view must move so that a text begins with a whole line. At the end of the text, the view does not move.
    /// </summary>
    float PastLine()
    {
        var view = View.Area;
        var left = view.Y - ContentArea.Y;
        if (!Vertical || left < Near || HasRows)
            return 0;
        Matrix4x4.Invert(View.World, out var toView);
        var (from, to) = CutAt(Content!.Object, 1, view.YMax, toView);
        var shown = view.YMax - from;
        var hidden = to - view.YMax;
        // Large images do not snap to their top edge. Otherwise, the view would return there after each notch of the wheel.
        if (shown + hidden >= 2 * WheelStep)
            return 0;
        return shown < hidden ? -Math.Min(shown, left) : hidden;
    }

    /// <summary>Returns the extent of the line, row or image that is cut off by an edge of the view.</summary>
    static (float From, float To) CutAt(SceneObject parent, int axis, float edge, in Matrix4x4 toView)
    {
        var from = edge;
        var to = edge;
        var children = parent.Children;
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (!child.Active || child.Transform is not LayoutRect rect)
                continue;
            var world = rect.World * toView;
            var start = Vector2.Transform(rect.Area.Min, world)[axis];
            var end = Vector2.Transform(rect.Area.Max, world)[axis];
            if (start > edge - Near || end < edge + Near)
                continue;
            var cut = (From: start, To: end);
            if (axis == 1 && child.Get<Text>() is { } text)
            {
                var line = text.Layout.LineAt(edge - start);
                cut = (start + line.Bottom, start + line.Top);
            }
            else if (child.Children.Count > 0 && child.Get<Selectable>() is null)
                cut = CutAt(child, axis, edge, toView);
            if (cut.From > edge - Near || cut.To < edge + Near)
                continue;
            from = Math.Min(from, cut.From);
            to = Math.Max(to, cut.To);
        }
        return (from, to);
    }

    bool HasTextBeyondControls()
    {
        var (lowestText, lowestControl) = (0f, 0f);
        Measure(Content!.Object);
        return lowestControl - lowestText > WheelStep;

        void Measure(SceneObject thing)
        {
            if (!thing.Active)
                return;
            var isControl = thing.Get<Selectable>() is not null;
            if (isControl || thing.Get<Text>() is not null)
            {
                Matrix4x4.Invert(Content.World, out var toContent);
                var end = Vector2.Transform(thing.Rect.Area.Min, thing.Rect.World * toContent).Y - Content.Area.YMax;
                ref var lowest = ref isControl ? ref lowestControl : ref lowestText;
                lowest = Math.Min(lowest, end);
            }
            for (var i = 0; i < thing.Children.Count && !isControl; i++)
                Measure(thing.Children[i]);
        }
    }

    static bool HasControl(SceneObject thing)
    {
        if (!thing.Active)
            return false;
        if (thing.Get<Selectable>() is { CanBeReached: true })
            return true;
        for (var i = 0; i < thing.Children.Count; i++)
        {
            if (HasControl(thing.Children[i]))
                return true;
        }
        return false;
    }
}
