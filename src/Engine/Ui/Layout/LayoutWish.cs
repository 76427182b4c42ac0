namespace Engine;

/// <summary>Combines the sizes that the components of an object request.</summary>
public static class LayoutWish
{
    /// <summary>
    /// Returns the sizes that an object requests on one axis. They are zero if no component requests a size. The preferred size is never
    /// below the least size.
    /// </summary>
    public static LayoutSizes Of(LayoutRect rect, int axis)
    {
        var min = 0f;
        var preferred = 0f;
        var flexible = 0f;
        var minRank = int.MinValue;
        var preferredRank = int.MinValue;
        var flexibleRank = int.MinValue;
        var components = rect.Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutElement element || !components[i].IsActive)
                continue;
            var sizes = element.SizesOn(axis);
            var rank = element.LayoutPriority;
            Take(sizes.Min, rank, ref min, ref minRank);
            Take(sizes.Preferred, rank, ref preferred, ref preferredRank);
            Take(sizes.Flexible, rank, ref flexible, ref flexibleRank);
        }
        return new(min, Math.Max(min, preferred), flexible);
    }

    static void Take(float wish, int rank, ref float best, ref int bestRank)
    {
        if (wish < 0 || rank < bestRank)
            return;
        best = rank > bestRank ? wish : Math.Max(best, wish);
        bestRank = rank;
    }
}
