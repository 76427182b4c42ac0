namespace Engine;

sealed partial class CanvasTree
{
    /// <summary>
    /// Lists the clickable graphics at a point of the screen, the topmost first. Controls that are smaller than a fingertip and would cover
    /// the point if they were as large as that are listed in <paramref name="missed"/>.
    /// </summary>
    public void FindHits(Vector2 screen, List<PointerHit> hits, bool onlyFirst = false, List<PointerHit>? missed = null, float fingertip = 0)
    {
        if (!ScreenSpace.TryGetLocal(canvas.Rect, screen, canvas.Camera, out var point))
            return;
        Collect();
        PlaceBranches();
        for (var i = Count - 1; i >= 0; i--)
        {
            ref var leaf = ref _leaves[i];
            var graphic = leaf.Graphic;
            if (!graphic.IsHit)
                continue;
            ref var branch = ref _branches[leaf.Branch];
            if (point.X < branch.ClipMin.X || point.Y < branch.ClipMin.Y || point.X > branch.ClipMax.X || point.Y > branch.ClipMax.Y)
                continue;
            Place(ref leaf);
            var found = Covers(leaf, point) ? hits : IsMissed(leaf, point, fingertip) ? missed : null;
            if (found is null || !IsOpen(leaf.Branch) || !PassesFilters(graphic.Object, screen))
                continue;
            found.Add(new(graphic, canvas));
            if (onlyFirst && found == hits)
                return;
        }
    }

    // Whether a finger beside a small control may mean it. Sliders are left out, because a press beside the handle would move it.
    static bool IsMissed(in Leaf leaf, Vector2 point, float fingertip) =>
        fingertip > 0 && Covers(leaf, point, fingertip) && leaf.Graphic.Object.Get<Selectable>() is { IsInteractable: true } and not Slidable;

    /// <summary>Whether a graphic covers a point, or would do so if it were at least as large as a fingertip.</summary>
    static bool Covers(in Leaf leaf, Vector2 point, float fingertip = 0)
    {
        var x = leaf.XAxis;
        var y = leaf.YAxis;
        var offset = point - leaf.Origin;
        var turn = x.X * y.Y - x.Y * y.X;
        if (turn == 0)
            return false;
        var area = leaf.Graphic.Rect.Area;
        var local = new Vector2((offset.X * y.Y - offset.Y * y.X) / turn, (offset.Y * x.X - offset.X * x.Y) / turn);
        var reach = Vector2.Max(new Vector2(fingertip / x.Length(), fingertip / y.Length()) - area.Size, Vector2.Zero) / 2;
        return Rectangle.Between(area.Min - reach, area.Max + reach).Contains(local);
    }

    bool IsOpen(int branch)
    {
        for (var at = branch; at >= 0; at = _branches[at].Parent)
        {
            if (_branches[at].Group is { BlocksInput: false })
                return false;
        }
        return true;
    }

    bool PassesFilters(SceneObject thing, Vector2 screen)
    {
        for (var at = thing; at is not null && at != canvas.Object; at = at.Parent)
        {
            var components = at.Components;
            for (var i = 0; i < components.Count; i++)
            {
                if (components[i] is IHitFilter filter && components[i].IsActive && !filter.IsHitAt(screen, canvas.Camera))
                    return false;
            }
        }
        return true;
    }
}
