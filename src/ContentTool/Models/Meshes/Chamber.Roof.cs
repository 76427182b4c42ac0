namespace ContentTool.Models;

public sealed partial class Chamber
{
    /// <summary>About so far apart rafters lie.</summary>
    const float RafterGap = 2.2f;

    static readonly Vector3 Timber = Paint.Rgb(0x8a5a36).Color;

    readonly List<float> _beams = [];

    /// <summary>A beam from wall to wall, from which lamps hang. It carries the ridge.</summary>
    public void AddBeam(float z) => _beams.Add(z);

    /// <param name="sketch">Takes both slopes with their rafters.</param>
    /// <param name="pattern">What covers them.</param>
    /// <param name="isShade">Whether only its shadow counts.</param>
    public void DrawCeiling(Sketch sketch, Pattern pattern, bool isShade)
    {
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            var slope = SlopeOf(side);
            if (isShade)
            {
                CoverPlainly(sketch, Wider(slope), Timber, []);
                continue;
            }
            Cover(sketch, slope, pattern, []);
            const float half = 0.07f;
            var count = (int)MathF.Round(depth / RafterGap);
            for (var i = 0; i <= count; i++)
                Beam(sketch, slope.At(0, (i / (float)count - 0.5f) * (depth - half * 2), half), new(slope.Wide / 2, half, half), Timber, slope.Turn);
        }
        if (isShade)
            return;
        Beam(sketch, new(0, ridge - 0.16f, 0), new(0.1f, 0.13f, depth / 2), Timber);
        foreach (var z in _beams)
            DrawTruss(sketch, z);
    }

    void DrawTruss(Sketch sketch, float z)
    {
        var (thick, rise) = (width * 0.008f, ridge - height);
        Beam(sketch, new(0, height + thick, z), new(width / 2, thick, thick), Timber);
        Beam(sketch, new(0, height + rise / 2, z), new(thick, rise / 2, thick), Timber);
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            var (from, to) = (new Vector2(0, height + rise * 0.16f), new Vector2(side * width * 0.2f, height + rise * 0.56f));
            var (middle, way) = ((from + to) / 2, to - from);
            Beam(sketch, new(middle, z), new(way.Length() / 2, thick * 0.8f, thick * 0.8f), Timber, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X)));
        }
    }

    /// <summary>The slope on one side (1 or -1), from the wall up to the ridge.</summary>
    Face SlopeOf(int side)
    {
        var (eaves, top) = (new Vector3(side * width / 2, height, 0), new Vector3(0, ridge, 0));
        var up = Vector3.Normalize(top - eaves);
        return new((eaves + top) / 2, up, -side * Vector3.UnitZ, new(-side * up.Y, -MathF.Abs(up.X), 0), Vector3.Distance(eaves, top), -depth / 2, depth / 2);
    }

    /// <summary>The timber around the room. It is what whoever looks in from outside still sees of walls and roof. Along the eaves it would lie
    /// before the camera.</summary>
    void DrawFrame(Sketch sketch, Vector3 wood)
    {
        const float half = 0.09f;
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            var (x, slope) = (side * (width / 2 + half), SlopeOf(side));
            foreach (var end in (ReadOnlySpan<int>)[1, -1])
            {
                var z = end * (depth / 2 + half);
                Beam(sketch, new(x, height / 2, z), new(half, height / 2, half), wood);
                Beam(sketch, slope.At(0, z, -half), new(slope.Wide / 2 + half, half, half), wood, slope.Turn);
            }
        }
    }

    static void Beam(Sketch sketch, Vector3 middle, Vector3 half, Vector3 color, Quaternion? turn = null)
    {
        var beam = new Sketch { IsCoarse = true };
        beam.Box(middle, half, 0, color, turn, glow: Glow);
        sketch.Append(beam);
    }
}
