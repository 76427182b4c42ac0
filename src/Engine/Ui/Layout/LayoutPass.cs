namespace Engine;

/// <summary>
/// Calculates outdated layouts once a frame. Widths are measured from the children up to the parents, and then set from the parents down to
/// the children. After that, heights are measured and set in the same way.
/// </summary>
public static class LayoutPass
{
    /// <summary>
    /// Greatest number of rounds in a frame. Further rounds are needed because one layout can make another one outdated. Layouts that are
    /// still outdated after the last round are calculated in the next frame.
    /// </summary>
    const int MostRounds = 8;

    static readonly List<LayoutRect> Marked = [], Roots = [];
    static readonly List<(LayoutRect Rect, bool WithParent, Vector4 Size)> Watched = [];
    static int _content = -1;
    static bool _isRunning;

    /// <summary>Marks the layout around a rectangle as outdated, so that it is calculated again before the next frame is drawn.</summary>
    public static void Mark(LayoutRect rect)
    {
        if (rect.IsMarked || _isRunning)
            return;
        rect.IsMarked = true;
        Marked.Add(rect);
    }

    /// <summary>
    /// Marks the layout around a component's object as outdated, so that it is calculated again before the next frame is drawn.
    /// </summary>
    public static void Mark(Component component)
    {
        // Checks for null, because templates set fields before a component is added to its object.
        if (component.Object?.Transform is LayoutRect rect)
            Mark(rect);
    }

    /// <summary>Calculates all outdated layouts at once.</summary>
    public static void Run()
    {
        for (var round = 0; round < MostRounds; round++)
        {
            MarkResized();
            if (Marked.Count == 0)
                return;
            foreach (var rect in Marked)
            {
                rect.IsMarked = false;
                if (RootOf(rect) is { IsMarked: false } root)
                {
                    root.IsMarked = true;
                    Roots.Add(root);
                }
            }
            Marked.Clear();
            foreach (var root in Roots)
                root.IsMarked = false;
            foreach (var root in Roots)
                Rebuild(root);
            Roots.Clear();
        }
    }

    /// <summary>Calculates the layout of a rectangle and everything below it at once, even if it is not outdated.</summary>
    public static void RunNow(LayoutRect rect) => Rebuild(rect);

    /// <summary>
    /// Watches the size of a rectangle, and optionally that of its parent. When the size changes, marks the rectangle's layout as outdated.
    /// </summary>
    internal static void Watch(LayoutRect rect, bool withParent = false) => Watched.Add((rect, withParent, new(float.NaN)));

    internal static void Unwatch(LayoutRect rect)
    {
        for (var i = Watched.Count - 1; i >= 0; i--)
        {
            if (Watched[i].Rect != rect)
                continue;
            Watched.RemoveAt(i);
            return;
        }
    }

    static void MarkResized()
    {
        if (_content == UiChanges.Content)
            return;
        _content = UiChanges.Content;
        for (var i = 0; i < Watched.Count; i++)
        {
            var (rect, withParent, before) = Watched[i];
            var parent = withParent && rect.Parent is { } above ? above.Size : default;
            var size = new Vector4(rect.Size, parent.X, parent.Y);
            if (size == before)
                continue;
            Watched[i] = (rect, withParent, size);
            Mark(rect);
        }
    }

    /// <summary>Returns the outermost rectangle whose layout depends on this one; null if no layout is affected.</summary>
    static LayoutRect? RootOf(LayoutRect rect)
    {
        if (!rect.Object.ActiveInHierarchy)
            return null;
        var root = Controls(rect) ? rect : null;
        for (var at = rect.Parent; at is not null && IsGroup(at); at = at.Parent)
            root = at;
        return root;
    }

    static void Rebuild(LayoutRect root)
    {
        var wasRunning = _isRunning;
        _isRunning = true;
        try
        {
            for (var axis = 0; axis < 2; axis++)
            {
                Measure(root, axis);
                Apply(root, axis);
            }
        }
        finally
        {
            _isRunning = wasRunning;
        }
    }

    static void Measure(LayoutRect rect, int axis)
    {
        if (IsGroup(rect))
        {
            var children = rect.Object.Children;
            for (var i = 0; i < children.Count; i++)
            {
                if (TakesPart(children[i]))
                    Measure(children[i].Rect, axis);
            }
        }
        var components = rect.Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is ILayoutElement element && components[i].IsActive)
                element.Measure(axis);
        }
    }

    static void Apply(LayoutRect rect, int axis)
    {
        // Components that set the rectangle's own size run first, because groups then arrange the children within that size.
        ApplyOwn(rect, axis, groups: false);
        if (!IsGroup(rect))
            return;
        ApplyOwn(rect, axis, groups: true);
        var children = rect.Object.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (TakesPart(children[i]))
                Apply(children[i].Rect, axis);
        }
    }

    static void ApplyOwn(LayoutRect rect, int axis, bool groups)
    {
        var components = rect.Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutController controller || !components[i].IsActive || components[i] is LayoutGroup != groups)
                continue;
            try { controller.Apply(axis); }
            catch (Exception e) { Hooks.Report(components[i], "layout", e); }
        }
    }

    internal static bool TakesPart(SceneObject child) => child is { ActiveInHierarchy: true, IsDying: false, HasRect: true };

    static bool Controls(LayoutRect rect)
    {
        var components = rect.Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is ILayoutController && components[i].IsActive)
                return true;
        }
        return false;
    }

    static bool IsGroup(LayoutRect rect) => rect.Object.Get<LayoutGroup>() is { IsActive: true };
}
