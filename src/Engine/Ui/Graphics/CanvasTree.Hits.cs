namespace Engine;

sealed partial class CanvasTree
{
    /// <summary>Lists the clickable graphics at a point of the screen, the topmost first.</summary>
    public void FindHits(Vector2 screen, List<PointerHit> hits, bool onlyFirst = false)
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
            if (!Covers(leaf, point) || !IsOpen(leaf.Branch) || !PassesFilters(graphic.Object, screen))
                continue;
            hits.Add(new(graphic, canvas));
            if (onlyFirst)
                return;
        }
    }

    static bool Covers(in Leaf leaf, Vector2 point)
    {
        var x = leaf.XAxis;
        var y = leaf.YAxis;
        var offset = point - leaf.Origin;
        var turn = x.X * y.Y - x.Y * y.X;
        if (turn == 0)
            return false;
        return leaf.Graphic.Rect.Area.Contains(new((offset.X * y.Y - offset.Y * y.X) / turn, (offset.Y * x.X - offset.X * x.Y) / turn));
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
