namespace ContentTool.Models;

public sealed partial class Chamber
{
    /// <summary>Approximate distance between rafters in metres.</summary>
    const float RafterGap = 2.2f;
    const float RafterWidth = 0.16f;

    /// <summary>
    /// Trusses are added to roofs that rise at least this many metres above the walls, because lower roofs have no room for them.
    /// </summary>
    const float HighRoof = 4;

    static readonly Vector3 Timber = Paint.Rgb(0x8a5a36).Color;

    readonly List<float> _beams = [];

    /// <summary>Adds a beam from wall to wall, which carries the ridge and the lamps.</summary>
    public void AddBeam(float z) => _beams.Add(z);

    /// <param name="sketch">Mesh to which both slopes of the roof are added, with their rafters.</param>
    /// <param name="pattern">Pattern on the slopes.</param>
    /// <param name="isShade">Whether only the shape for the shadow is drawn.</param>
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
            var count = (int)MathF.Round(depth / RafterGap);
            for (var i = 0; i <= count; i++)
                Board(sketch, slope, 0, (i / (float)count - 0.5f) * (depth - RafterWidth), slope.Wide, RafterWidth, Thick, Timber);
            Board(sketch, slope, slope.Wide / 2 - RafterWidth / 2, 0, RafterWidth, depth, Thick * 2, Timber * 0.9f);
        }
        if (isShade)
            return;
        foreach (var z in _beams)
            DrawTruss(sketch, z);
    }

    /// <summary>In a high roof, adds a shorter beam above the camera, with a post on it.</summary>
    void DrawTruss(Sketch sketch, float z)
    {
        const float share = 0.55f;
        DrawBeam(sketch, z, height, width / 2);
        if (ridge - height < HighRoof)
            return;
        var thick = width * 0.007f;
        var top = float.Lerp(height, ridge, share);
        DrawBeam(sketch, z, top, width / 2 * (1 - share));
        Beam(sketch, new(0, (top + ridge) / 2, z), new(thick, (ridge - top) / 2, thick), Timber);
    }

    // Draws only the lower side of the beam, because its upper side would hide the players from a camera above.
    void DrawBeam(Sketch sketch, float z, float bottom, float half)
    {
        var wide = width * 0.02f;
        var first = sketch.Vertices.Count;
        foreach (var (x, side) in (ReadOnlySpan<(int, int)>)[(-1, -1), (1, -1), (1, 1), (-1, 1)])
            sketch.Add(new(x * half, bottom, z + side * wide), -Vector3.UnitY, Timber, glow: Glow);
        sketch.Outward(first, first + 1, first + 2, first + 3);
    }

    /// <summary>The slope of the roof on one side (1 or -1), from the wall up to the ridge.</summary>
    Face SlopeOf(int side)
    {
        var eaves = new Vector3(side * width / 2, height, 0);
        var top = new Vector3(0, ridge, 0);
        var up = Vector3.Normalize(top - eaves);
        return new((eaves + top) / 2, up, -side * Vector3.UnitZ, new(-side * up.Y, -MathF.Abs(up.X), 0), Vector3.Distance(eaves, top), -depth / 2, depth / 2);
    }

    static void Beam(Sketch sketch, Vector3 middle, Vector3 half, Vector3 color, Quaternion? turn = null)
    {
        var beam = new Sketch { IsCoarse = true };
        beam.Box(middle, half, 0, color, turn, glow: Glow);
        sketch.Append(beam);
    }
}
