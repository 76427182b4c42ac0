/*
 * Works out where branches and leaves lie in canvas coordinates. PlaceBranches needs the list from
 * Collect, and must run before Place, which uses the matrix stored there. Emit and FindHits call
 * Place only for leaves that pass their first checks, so the others keep their old placement.
 */
namespace Engine;

sealed partial class CanvasTree
{
    Matrix4x4 _toCanvas;

    void PlaceBranches()
    {
        Matrix4x4.Invert(canvas.Rect.World, out _toCanvas);
        var half = canvas.Size / 2;
        ref var root = ref _branches[0];
        root.Alpha = 1;
        root.ClipMin = -half;
        root.ClipMax = half;
        // Walk adds a parent before its children, so a single pass forward finds each parent
        // finished.
        for (var i = 1; i < _branchCount; i++)
        {
            ref var branch = ref _branches[i];
            ref var parent = ref _branches[branch.Parent];
            branch.Alpha = parent.Alpha * (branch.Group?.Alpha ?? 1);
            branch.Nudge = parent.Nudge + branch.Rect.Nudge;
            branch.ClipMin = parent.ClipMin;
            branch.ClipMax = parent.ClipMax;
            branch.FadeMin = parent.FadeMin;
            branch.FadeMax = parent.FadeMax;
            if (branch.Mask is { } mask)
                Cut(ref branch, mask);
        }
    }

    void Cut(ref Branch branch, RectMask mask)
    {
        var padding = mask.Padding;
        var area = branch.Rect.Area;
        var toCanvas = branch.Rect.World * _toCanvas;
        var a = Vector2.Transform(area.Min + new Vector2(padding.Left, padding.Bottom), toCanvas) + branch.Nudge;
        var b = Vector2.Transform(area.Max - new Vector2(padding.Right, padding.Top), toCanvas) + branch.Nudge;
        // A negative scale swaps the corners, so they are sorted before the area is cut to the
        // parent's.
        var min = Vector2.Max(branch.ClipMin, Vector2.Min(a, b));
        var max = Vector2.Min(branch.ClipMax, Vector2.Max(a, b));
        // If a mask lies inside another one, its content also fades out near the edges of the outer mask. The width of this fade is reduced
        // by the distance between the edges of both masks.
        var fade = mask.Fade;
        // Needs the inherited ClipMin, so it must come before the assignment below. An outer fade
        // of 20 with edges 5 apart leaves 15, which wins over the mask's own fade of 10.
        branch.FadeMin = Vector2.Max(branch.FadeMin - (min - branch.ClipMin), new(fade.Left, fade.Bottom));
        branch.FadeMax = Vector2.Max(branch.FadeMax - (branch.ClipMax - max), new(fade.Right, fade.Top));
        branch.ClipMin = min;
        branch.ClipMax = max;
    }

    void Place(ref Leaf leaf)
    {
        var rect = leaf.Graphic.Rect;
        if (leaf.Version == rect.Version)
            return;
        var toCanvas = rect.World * _toCanvas;
        leaf.XAxis = new(toCanvas.M11, toCanvas.M12);
        leaf.YAxis = new(toCanvas.M21, toCanvas.M22);
        // Nudge is left out here; Bounds and Write add it.
        leaf.Origin = new(toCanvas.M41, toCanvas.M42);
        leaf.Version = rect.Version;
    }
}
