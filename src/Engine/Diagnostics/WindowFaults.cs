using System.Globalization;

namespace Engine;

/// <summary>A visible fault in a window, with the part of the window where it is.</summary>
public readonly record struct WindowFault(SceneObject Part, string Text);

/// <summary>Finds visible faults in an open window once its layout is complete.</summary>
public static class WindowFaults
{
    /// <summary>
    /// Canvas units by which a part may exceed its space. They allow for rounding, and for letters that extend a little beyond their line.
    /// </summary>
    const float Tolerance = 1.5f;

    /// <summary>Share of a line's height by which two texts may overlap.</summary>
    const float TouchingLines = 0.35f;

    /// <summary>
    /// Finds texts that are cut off, too large for their space or overlapping others, and controls and texts that extend beyond their
    /// background.
    /// </summary>
    public static IEnumerable<WindowFault> InLayout(SceneObject window)
    {
        foreach (var text in window.GetAllBelow<Text>(withInactive: false))
        {
            // Skips text in input fields. It may be longer than the field, because it scrolls.
            if (text is { IsActive: true, Value.Length: > 0 } && IsCut(text) && text.Object.GetAbove<InputField>()?.TextDisplay != text)
                yield return new(text.Object, $"The text '{text.Value}' needs {Numbers(text.Layout.Extent)}, but has {Numbers(text.Rect.Size)}.");
        }
        foreach (var part in window.GetAllBelow<Component>(withInactive: false))
        {
            if (part is Selectable or Text { Value.Length: > 0 } && part.IsActive && FrameOf(part.Object) is { } frame && !Contains(frame, part.Object.Rect))
                yield return new(part.Object, $"It stands outside '{frame.Object.Name}'.");
        }
        var written = window.GetAllBelow<Text>(withInactive: false)
            .Where(text => text is { IsActive: true, Value.Length: > 0 }).Select(text => (text, ink: InkOf(text))).ToList();
        for (var i = 0; i < written.Count; i++)
        {
            for (var k = i + 1; k < written.Count; k++)
            {
                var under = written[i];
                var over = written[k];
                if (Meet(under.ink, over.ink) && !IsCovered(under.text.Object, over.text.Object))
                    yield return new(over.text.Object, $"'{over.text.Value}' is written over '{under.text.Value}'.");
            }
        }
    }

    /// <summary>Finds controls that cannot be reached from the selected one with keys or a game pad.</summary>
    public static IEnumerable<WindowFault> InNavigation(SceneObject window)
    {
        var reached = new HashSet<Selectable>();
        var next = new Stack<Selectable>();
        if (EventSystem.Current?.Selected?.Get<Selectable>() is { } first)
            next.Push(first);
        while (next.TryPop(out var control))
        {
            if (!reached.Add(control))
                continue;
            foreach (var direction in Enum.GetValues<MoveDirection>())
            {
                if (control.FindNeighbour(direction) is { } neighbour)
                    next.Push(neighbour);
            }
        }
        foreach (var control in window.GetAllBelow<Selectable>(withInactive: false))
        {
            if (control.CanBeReached && !reached.Contains(control))
                yield return new(control.Object, "Keys and pad do not reach it.");
        }
    }

    /// <summary>Returns the area that the letters of a text cover, in world coordinates, and the height of a line.</summary>
    static (Vector2 Min, Vector2 Max, float Line) InkOf(Text text)
    {
        var min = new Vector2(float.PositiveInfinity);
        var max = new Vector2(float.NegativeInfinity);
        foreach (var letter in text.Layout.Characters)
        {
            min = Vector2.Min(min, letter.Min);
            max = Vector2.Max(max, letter.Max);
        }
        if (min.X > max.X)
            return default;
        var corner = text.Rect.Area.Min;
        var low = text.Rect.ToWorld(new(corner + min, 0));
        var high = text.Rect.ToWorld(new(corner + max, 0));
        var line = text.Rect.ToWorld(new(corner + min + new Vector2(0, text.Layout.CaretHeight), 0));
        return (new(low.X, low.Y), new(high.X, high.Y), line.Y - low.Y);
    }

    // Allows the letters of two texts to overlap a little, because lines stand close together.
    static bool Meet((Vector2 Min, Vector2 Max, float Line) one, (Vector2 Min, Vector2 Max, float Line) other)
    {
        var common = Vector2.Min(one.Max, other.Max) - Vector2.Max(one.Min, other.Min);
        return Math.Min(common.X, common.Y) > Math.Min(one.Line, other.Line) * TouchingLines;
    }

    /// <summary>
    /// Whether the overlap of two texts is harmless, because one of them scrolls by itself, or has a background that hides the other.
    /// </summary>
    static bool IsCovered(SceneObject under, SceneObject over)
    {
        for (var at = over.Parent; at is not null && !IsWithin(under, at); at = at.Parent)
        {
            if (at.Get<ScrollView>() is not null || at.Get<Graphic>() is Image { Enabled: true, Alpha: > 0.5f, Sprite: not null })
                return true;
        }
        for (var at = under.Parent; at is not null && !IsWithin(over, at); at = at.Parent)
        {
            if (at.Get<ScrollView>() is not null)
                return true;
        }
        return false;
    }

    static bool IsWithin(SceneObject part, SceneObject whole)
    {
        for (var at = part; at is not null; at = at.Parent)
        {
            if (at == whole)
                return true;
        }
        return false;
    }

    static bool IsCut(Text text)
    {
        var needed = text.Layout.Extent;
        var given = text.Rect.Size;
        // A label without a width is centred on a point, so it cannot be too wide.
        var isWide = needed.X > given.X + Tolerance && (given.X > 0 || text.Wraps);
        // An accent fills only the top of its line, so the rest of that line needs no space.
        var isHigh = needed.Y > given.Y + Tolerance
            && !text.Layout.Characters.All(letter => char.GetUnicodeCategory(text.Value, letter.Source) == UnicodeCategory.ModifierSymbol);
        return !text.Layout.IsComplete || isWide || isHigh;
    }

    /// <summary>Returns the background on which a part must fit; null if the part can be scrolled into view.</summary>
    static LayoutRect? FrameOf(SceneObject part)
    {
        for (var at = part.Parent; at is { HasRect: true }; at = at.Parent)
        {
            if (at.Get<ScrollView>() is not null)
                return null;
            if (at.Get<Canvas>() is not null || at.Get<Graphic>() is Image { Enabled: true, Alpha: > 0 } and not { Sprite: null, Alpha: < 1 })
                return at.Rect;
        }
        return null;
    }

    static bool Contains(LayoutRect frame, LayoutRect part)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        part.GetWorldCorners(corners);
        Matrix4x4.Invert(frame.World, out var toFrame);
        var area = frame.Area;
        foreach (var corner in corners)
        {
            var at = Vector3.Transform(corner, toFrame);
            if (at.X < area.X - Tolerance || at.Y < area.Y - Tolerance || at.X > area.XMax + Tolerance || at.Y > area.YMax + Tolerance)
                return false;
        }
        return true;
    }

    static string Numbers(Vector2 size) => $"{size.X:0} x {size.Y:0}";
}
