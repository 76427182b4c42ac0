/*
 * Turns the layout settings of a template element into the transform and rectangle of its object.
 * Build calls Place after adding the components; the settings used here leave the list, so
 * SetFields later sees only the others. TakeTransform and TakeRectangle recognise settings by
 * name, the latter collecting them in one Extent per axis. Solve then converts each axis on its
 * own, and the second Place flips the vertical one and writes the rectangle.
 */
namespace Engine;

sealed partial class TemplateReader
{
    /// <summary>
    /// Position and size on one axis: the distances from the parent's edges, and the object's own size. Values that the template does not
    /// set are null.
    /// </summary>
    struct Extent
    {
        /// <summary>
        /// Null differs from 0, because Solve chooses the layout by which values are set. First and
        /// Last count inwards from the anchors, and Offset moves the centre.
        /// </summary>
        public float? First, Last, Size, Offset;
        public float AnchorMin, AnchorMax;
    }

    /// <summary>Sets the position and size of an object, and removes the settings for them from the list.</summary>
    static void Place(SceneObject thing, List<Setting> settings)
    {
        // Without an "anchor" setting, the anchors span the whole parent, from 0 to 1.
        var x = new Extent { AnchorMax = 1 };
        var y = new Extent { AnchorMax = 1 };
        Vector2? pivot = null;
        // The test also stores the values, in list order, so a "width" after "at" replaces its
        // width. Without a rectangle, names such as "left" stay in the list and are treated as
        // fields.
        settings.RemoveAll(setting => TakeTransform(thing.Transform, setting) || thing.HasRect && TakeRectangle(setting, ref x, ref y, ref pivot));
        if (thing.HasRect)
            Place(thing.Rect, x, y, pivot);
    }

    static bool TakeTransform(Transform transform, Setting setting)
    {
        switch (setting.Name)
        {
            case "position" when Numbers(setting, 3) is [var across, var up, var forward]:
                transform.LocalPosition = new(across, up, forward);
                return true;
            // A single number becomes the third angle, and the other two are 0.
            case "angles" when Numbers(setting, 1, 3) is var turn:
                transform.LocalAngles = turn.Length == 3 ? new(turn[0], turn[1], turn[2]) : new(0, 0, turn[0]);
                return true;
            case "scale" when Numbers(setting, 1, 3) is var scale:
                transform.LocalScale = scale.Length == 3 ? new(scale[0], scale[1], scale[2]) : new(scale[0]);
                return true;
            default:
                return false;
        }
    }

    static bool TakeRectangle(Setting setting, ref Extent x, ref Extent y, ref Vector2? pivot)
    {
        switch (setting.Name)
        {
            case "at" when Numbers(setting, 4) is [var left, var top, var width, var height]:
                x.First = left;
                y.First = top;
                x.Size = width;
                y.Size = height;
                return true;
            case "size" when Numbers(setting, 2) is [var width, var height]:
                x.Size = width;
                y.Size = height;
                return true;
            // An empty value means no margins. Four numbers are left, top, right and bottom; with
            // one number, each index modulo 1 is 0.
            case "fill":
                // A single number applies to all four edges.
                var edges = setting.Value.Length == 0 ? [0] : Numbers(setting, 1, 4);
                x.First = edges[0];
                y.First = edges[1 % edges.Length];
                x.Last = edges[2 % edges.Length];
                y.Last = edges[3 % edges.Length];
                return true;
            case "anchor" when Numbers(setting, 4) is [var left, var top, var right, var bottom]:
                x.AnchorMin = left;
                x.AnchorMax = right;
                y.AnchorMin = top;
                y.AnchorMax = bottom;
                return true;
            case "left":
                x.First = Numbers(setting, 1)[0];
                return true;
            case "right":
                x.Last = Numbers(setting, 1)[0];
                return true;
            case "top":
                y.First = Numbers(setting, 1)[0];
                return true;
            case "bottom":
                y.Last = Numbers(setting, 1)[0];
                return true;
            case "width":
                x.Size = Numbers(setting, 1)[0];
                return true;
            case "height":
                y.Size = Numbers(setting, 1)[0];
                return true;
            case "x":
                // Counts only if neither edge of this axis is set; otherwise Solve ignores it.
                x.Offset = Numbers(setting, 1)[0];
                return true;
            case "y":
                y.Offset = Numbers(setting, 1)[0];
                return true;
            case "pivot" when Numbers(setting, 2) is [var across, var up]:
                pivot = new(across, up);
                return true;
            default:
                return false;
        }
    }

    static void Place(LayoutRect rect, in Extent x, in Extent y, Vector2? pivot)
    {
        // For example, "at" with 10 20 100 50 gives offsets 10 to 110 across and 20 to 70 down.
        // After the flip, both anchors and the pivot are (0, 1), OffsetMin is (10, -70) and
        // OffsetMax is (110, -20).
        var (left, right, pivotX, offsetLeft, offsetRight) = Solve(x);
        // Templates measure from the top, as one reads; rectangles measure from the bottom.
        var (top, bottom, pivotY, offsetTop, offsetBottom) = Solve(y);
        // A pivot from the template is already measured upwards and is not flipped.
        rect.Pivot = pivot ?? new(pivotX, 1 - pivotY);
        rect.AnchorMin = new(left, 1 - bottom);
        rect.AnchorMax = new(right, 1 - top);
        rect.OffsetMin = new(offsetLeft, -offsetBottom);
        rect.OffsetMax = new(offsetRight, -offsetTop);
    }

    /// <summary>Converts position and size on one axis to anchors, pivot, and the distances of both ends from their anchors.</summary>
    static (float Min, float Max, float Pivot, float First, float Last) Solve(in Extent e)
    {
        var size = e.Size ?? 0;
        // With both edges set, or nothing at all, the object stretches between the anchors, and a
        // size is ignored. Left 10 and right 5 give offsets 10 and -5.
        if (e.First is not null && e.Last is not null || e.First is null && e.Last is null && e.Size is null && e.Offset is null)
            return (e.AnchorMin, e.AnchorMax, 0.5f, e.First ?? 0, -(e.Last ?? 0));
        if (e.First is { } start)
            return (e.AnchorMin, e.AnchorMin, 0, start, start + size);
        // Right 10 with width 100 hangs on the far anchor, from -110 to -10.
        if (e.Last is { } end)
            return (e.AnchorMax, e.AnchorMax, 1, -end - size, -end);
        // With only a size or an offset, the object is centred between the anchors: size 100 and
        // offset 20 reach from -30 to 70.
        var middle = (e.AnchorMin + e.AnchorMax) / 2;
        var offset = e.Offset ?? 0;
        return (middle, middle, 0.5f, offset - size / 2, offset + size / 2);
    }

    /// <summary>
    /// After reporting an error, returns zeros in the first permitted count. The callers' patterns
    /// and indexes therefore still fit, and the faulty setting counts as taken instead of being
    /// reported again as an unknown field.
    /// </summary>
    static float[] Numbers(Setting setting, params ReadOnlySpan<int> counts)
    {
        if (TemplateValues.TryGetNumbers(setting.Value, out var numbers) && counts.Contains(numbers.Length))
            return numbers;
        Templates.Report(setting.File, setting.Line, $"'{setting.Name}' takes {string.Join(" or ", counts.ToArray())} numbers, not '{setting.Value}'.");
        return new float[counts[0]];
    }
}
