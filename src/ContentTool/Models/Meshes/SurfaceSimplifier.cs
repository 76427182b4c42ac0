namespace ContentTool.Models;

/// <summary>
/// Simplifies a mesh within a tolerance, and leaves no holes in its surface. Each step moves a vertex onto a neighbour; vertices that
/// differ in colour, normal or bone are joined last.
/// </summary>
public sealed class SurfaceSimplifier : Simplifier
{
    /// <summary>Square of the largest distance that a vertex may move along the surface.</summary>
    readonly float _reach;

    protected override double Most { get; }
    protected override bool MovesBorders { get; }

    public static void Run(Sketch sketch, float tolerance) => new SurfaceSimplifier(sketch, tolerance).Run();

    SurfaceSimplifier(Sketch sketch, float tolerance) : base(sketch)
    {
        Most = (double)tolerance * tolerance;
        MovesBorders = tolerance > 0.012f;
        _reach = MathF.Max(0.01f, 144 * tolerance * tolerance);
    }

    protected override double Cost(int from, int to, double most)
    {
        var (color, turn, bone) = Difference(from, to);
        var cost = (color * color * 9 + turn * turn * 14 + bone * bone * 3) * Most * 0.6 + Vector3.DistanceSquared(Places[from], Places[to]) / _reach * Most;
        return cost < most && CanMove(from, to) ? cost : double.PositiveInfinity;
    }

    /// <summary>Whether a vertex can be moved without flipping triangles, making them too narrow, or tearing the surface.</summary>
    bool CanMove(int from, int to)
    {
        foreach (var (b, c) in Triangles.Around(from))
        {
            if (b == to || c == to)
                continue;
            var (x, y, z) = (Places[to], Places[b], Places[c]);
            var before = Vector3.Cross(y - Places[from], z - Places[from]);
            var after = Vector3.Cross(y - x, z - x);
            var longest = MathF.Max(Vector3.DistanceSquared(x, y), MathF.Max(Vector3.DistanceSquared(y, z), Vector3.DistanceSquared(z, x)));
            if (Vector3.Dot(before, after) < 0.55f * before.Length() * after.Length() || after.LengthSquared() < 1e-14f || after.Length() < longest * 0.12f)
                return false;
        }
        return Triangles.CountShared(from, to) == (IsBorder[from] ? 1 : 2);
    }
}
