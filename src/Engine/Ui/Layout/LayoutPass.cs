namespace Engine;

/// <summary>Lays out what was marked, once a frame: wished sizes children first, widths parents first, then the same for heights.</summary>
public static class LayoutPass
{
    /// <summary>A layout may change what another one depends on; after this many rounds in a frame it goes on in the next.</summary>
    const int MostRounds = 8;

    static readonly List<LayoutRect> Marked = [], Roots = [];
    static readonly List<(LayoutRect Rect, bool WithParent, Vector4 Size)> Watched = [];
    static int _content = -1;
    static bool _isRunning;

    /// <summary>Has the layout around a rectangle run again before the next drawing.</summary>
    public static void Mark(LayoutRect rect)
    {
        if (rect.IsMarked || _isRunning)
            return;
        rect.IsMarked = true;
        Marked.Add(rect);
    }

    /// <summary>Has the layout around a component's object run again before the next drawing.</summary>
    public static void Mark(Component component)
    {
        // A component may be filled before it is added to its object.
        if (component.Object?.Transform is LayoutRect rect)
            Mark(rect);
    }

    /// <summary>Lays out everything that is marked, now.</summary>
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

    /// <summary>Lays out one rectangle with all that is below it, now, marked or not.</summary>
    public static void RunNow(LayoutRect rect) => Rebuild(rect);

    /// <summary>A layout depends on its own size, some on their parent's, too; both can change from above without any mark.</summary>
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

    /// <summary>The highest rectangle whose layout depends on this one, or none when no layout has to do with it.</summary>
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
        // Whatever fits the rectangle itself comes before the group that fills it.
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
