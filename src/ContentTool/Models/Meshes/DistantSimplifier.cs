namespace ContentTool.Models;

/// <summary>
/// Simplifies a mesh for great distances. Every change is weighted by the area that it affects, so that small details vanish. The surface
/// may tear: thin parts become flat, and tiny ones disappear.
/// </summary>
public sealed class DistantSimplifier : Simplifier
{
    /// <summary>Weights of differences in colour, normal and bone, and of the visible area that the model loses.</summary>
    const double OfColor = 1, OfTurn = 0.5, OfBone = 0.5, OfArea = 0.5;

    /// <summary>Largest distance that a vertex may move along the surface, as a multiple of the tolerance.</summary>
    const float Reach = 12;

    /// <summary>Visible area that the model has already lost around each vertex.</summary>
    readonly double[] _lost;

    protected override double Most { get; }
    protected override bool MovesBorders => true;
    protected override double OfSurface => 2;

    public static void Run(Sketch sketch, float tolerance) => new DistantSimplifier(sketch, tolerance).Run();

    DistantSimplifier(Sketch sketch, float tolerance) : base(sketch)
    {
        Most = (double)tolerance * tolerance;
        _lost = new double[Places.Length];
    }

    protected override double Cost(int from, int to, double most)
    {
        var (color, turn, bone) = Difference(from, to);
        var cost = (color * color * OfColor + turn * turn * OfTurn + bone * bone * OfBone) * AreaAround(from)
            + Vector3.DistanceSquared(Places[from], Places[to]) / (Reach * Reach);
        return cost < most ? cost + (_lost[from] + Loss(from, to)) * OfArea : cost;
    }

    protected override void Moved(int from, int to) => _lost[to] += _lost[from] + Loss(from, to);

    /// <summary>Area that would be lost by moving a vertex onto another one; infinite if a triangle would flip.</summary>
    double Loss(int from, int to)
    {
        var area = 0f;
        foreach (var (b, c) in Triangles.Around(from))
        {
            var before = Vector3.Cross(Places[b] - Places[from], Places[c] - Places[from]);
            area += before.Length();
            if (b == to || c == to)
                continue;
            var after = Vector3.Cross(Places[b] - Places[to], Places[c] - Places[to]);
            if (Vector3.Dot(before, after) < 0.3f * before.Length() * after.Length())
                return double.PositiveInfinity;
            area -= after.Length();
        }
        return MathF.Abs(area) / 2;
    }
}
