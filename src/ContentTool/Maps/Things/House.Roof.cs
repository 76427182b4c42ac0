/*
 * Computes the roof and gables of a house. OnRoof defines one curved surface, and shingles, edge
 * boards, ridge tiles, plain roof and ceiling are placed at different heights above or below it,
 * so a change there moves them together. AddRoof ends by calling AddPlainRoof, which ends by
 * calling AddCeiling; calling AddPlainRoof alone therefore still gives a roof with an underside.
 * Vertices go into the shared _sketch, and faces refer to them by their offset from the first one
 * added, so the order of the Add calls matters.
 */
using ContentTool.Build;

namespace ContentTool.Maps;

public sealed partial class House
{
    const float Eaves = 0.42f;

    /// <summary>Metres by which the roof sags in its middle. The walls must stay below the sagging roof.</summary>
    const float RoofSag = 0.16f;

    /// <summary>
    /// Distance from the ridge to the eaves, measured level, not along the slope. The factor 1.07
    /// is the stretch that Lean gives to the top of the walls.
    /// </summary>
    float RoofWidth => _halfWidth * 1.07f + Eaves;
    float RoofLength => _halfDepth * 1.07f + 0.42f;

    /// <summary>
    /// Height of the roof above the walls, at a distance from the ridge. The roof is steep at the top and flatter towards the eaves.
    /// </summary>
    static float Profile(float x, float halfWidth)
    {
        // At the ridge t is 0 and the result is halfWidth; above the wall t is 1 and the result is
        // 0; past the wall it turns negative, which lets the eaves hang down. The slope eases from
        // 1.23 at the ridge to 0.77 at the wall. With halfWidth 2 and x 1 the height is 2 - 1 -
        // 0.115 = 0.885.
        var t = x / halfWidth;
        return halfWidth * (1 - t) + halfWidth * 0.23f * (t * t - t);
    }

    /// <summary>Returns a point on the roof. The ridge sags in the middle.</summary>
    Vector3 OnRoof(float x, float z, float above)
    {
        var outward = MathF.Abs(x) / RoofWidth;
        var end = z / RoofLength;
        // The sag is full at z = 0 and gone at both ends, across the whole width, so the eaves sag
        // as well as the ridge. The last term lifts the four outer corners by 0.10.
        var height = _height + Profile(MathF.Abs(x), _halfWidth * 1.07f) * 0.935f - RoofSag * (1 - end * end) + 0.05f + 0.10f * end * end * outward;
        // Makes the ridge 3 % longer than the eaves, so the gable ends lean out at the top.
        return new(x, height + above, z * (1 + 0.03f * (1 - outward)));
    }

    void AddGables()
    {
        // Has to be even, so that one pair of vertices falls on u = 0 and forms the peak under the
        // ridge.
        var steps = _isFlat ? 6 : 10;
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            var first = _sketch.Vertices.Count;
            for (var i = 0; i <= steps; i++)
            {
                var u = i / (float)steps * 2 - 1;
                // Vertices come in pairs, the lower at an even offset and the upper at an odd one.
                // The lower is passed through Lean and starts 0.08 below the wall's height; the
                // upper applies the factor 1.07 itself.
                _sketch.Add(Lean(new(u * _halfWidth, _height - 0.08f, side * _halfDepth)), new(0, 0, side), _colors.Wall * 0.90f, 0.8f);
                _sketch.Add(new(u * _halfWidth * 1.07f, _height + Profile(MathF.Abs(u) * _halfWidth, _halfWidth) - 0.10f, side * _halfDepth * 1.07f), new(0, 0, side), _colors.Wall * 0.80f, 0.6f);
            }
            for (var i = 0; i < steps; i++)
                _sketch.Outward(first + i * 2, first + i * 2 + 2, first + i * 2 + 3, first + i * 2 + 1);
            var front = side * (_halfDepth * 1.07f + 0.01f);
            Board(new(0, _height + _halfWidth * 0.40f, front), new(0.08f, _halfWidth * 0.46f, 0.06f), 0.02f, Timber);
            Board(new(0, _height + _halfWidth * 0.28f, front), new(_halfWidth * 0.56f, 0.07f, 0.06f), 0.02f, Timber);
        }
    }

    void AddRoof()
    {
        // The factor 1.5 allows for the slope being longer than its level width. With a RoofWidth
        // of 2.5 this gives 12 rows, or 6 when there are few pieces.
        var rows = (int)(RoofWidth * 1.5f / (_hasFewPieces ? 0.6f : 0.30f));
        var columns = (int)(RoofLength * 2 / (_hasFewPieces ? 0.8f : 0.40f));
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            // Row 0 lies at the eaves. Each shingle reaches up by 1.45 rows, so the next row
            // covers its upper part; near the ridge the reach is cut at 0 to keep it on its own
            // side.
            for (var row = 0; row < rows; row++)
            {
                // Odd rows are shifted by half a shingle, and column -1 fills the gap this leaves
                // at the start. With a RoofLength of 2 and shingles 0.4 wide, it runs from -2.2 in
                // an odd row and is cut to begin at -2. In an even row it ends before -2, so its
                // width is negative and the test below drops it.
                for (var column = -1; column < columns; column++)
                {
                    var from = -RoofLength + (column + (row & 1) * 0.5f) * 2 * RoofLength / columns;
                    var left = MathF.Max(from, -RoofLength);
                    var right = MathF.Min(from + 2 * RoofLength / columns - 0.018f, RoofLength);
                    if (right - left >= 0.05f)
                        AddShingle(side, RoofWidth * (1 - row / (float)rows), MathF.Max(0, RoofWidth * (1 - (row + 1.45f) / rows)), left, right, row / (float)rows);
                }
            }
            foreach (var end in (ReadOnlySpan<int>)[1, -1])
            {
                var steps = _isFlat ? 3 : 5;
                for (var i = 0; i < steps; i++)
                {
                    var a = OnRoof(RoofWidth * i / steps * side, RoofLength * end, 0.02f);
                    var b = OnRoof(RoofWidth * (i + 1) / steps * side, RoofLength * end, 0.02f);
                    // The extra 0.02 makes neighbouring boards overlap where the slope bends.
                    _sketch.Box((a + b) / 2, new(Vector3.Distance(a, b) / 2 + 0.02f, 0.085f, 0.05f), 0.02f, Timber, SourceLine.Euler(0, 0, MathF.Atan2(b.Y - a.Y, b.X - a.X) * 180 / MathF.PI));
                }
            }
        }
        var tile = _hasFewPieces ? 0.68f : 0.34f;
        for (var i = 0; i < (int)(RoofLength * 2 / tile); i++)
        {
            // Half a tile's length is 0.54 of the spacing, which still overlaps although OnRoof
            // stretches the ridge by 3 %.
            _sketch.Box(OnRoof(0, -RoofLength + (i + 0.5f) * tile, 0.10f), new(0.13f, 0.075f, tile * 0.54f), 0.05f,
                Land.Mix(_colors.Roof, _colors.RoofLight, _random.NextSingle()) * 0.9f, SourceLine.Euler(Any(-3, 3), 0, 0));
        }
        AddPlainRoof();
    }

    /// <summary>
    /// Adds a plain roof below the shingles, which closes the gaps between them. It is low enough not to cast shadows on the shingles.
    /// </summary>
    void AddPlainRoof()
    {
        // Here ends is the number of vertices along the roof: both ends and the middle, which is
        // needed to follow the sag.
        const int steps = 4, ends = 3;
        var color = Land.Mix(_colors.Roof, _colors.RoofLight, 0.45f) * 0.9f;
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            var first = _sketch.Vertices.Count;
            for (var i = 0; i <= steps; i++)
            {
                for (var end = -1; end <= 1; end++)
                    _sketch.Add(OnRoof(RoofWidth * i / steps * side, RoofLength * end, -0.09f), Vector3.Normalize(new(side, 1, 0)), color);
            }
            for (var i = 0; i < steps * ends; i++)
            {
                // The last vertex of each row has no neighbour to join, so 8 of the 12 values of i
                // give a quad.
                if (i % ends < ends - 1)
                    _sketch.Outward(first + i, first + i + 1, first + i + 1 + ends, first + i + ends);
            }
        }
        AddCeiling();
    }

    /// <summary>Adds a shingle with a pointed lower edge and some thickness.</summary>
    void AddShingle(int side, float low, float high, float left, float right, float up)
    {
        // The lower edge is raised by 0.07 to 0.105 and the upper edge by only 0.035, so each
        // shingle lies tilted over the row below it.
        var lift = 0.085f + Any(-0.015f, 0.02f);
        var slip = Any(-0.02f, 0.03f);
        var middle = (left + right) / 2;
        var color = Land.Mix(_colors.Roof, _colors.RoofLight, _random.NextSingle() * 0.8f + 0.2f * up) * Any(0.90f, 1.06f);
        var a = OnRoof((low + slip) * side, left, lift);
        var e = OnRoof((low + slip + 0.035f) * side, middle, lift);
        var b = OnRoof((low + slip) * side, right, lift);
        var c = OnRoof(high * side, right, 0.035f);
        var d = OnRoof(high * side, left, 0.035f);
        var normal = Vector3.Normalize(Vector3.Cross(b - a, d - a));
        // The cross product points down on one side of the roof, because the corners are mirrored
        // there.
        normal = normal.Y < 0 ? -normal : normal;
        var edge = Vector3.Normalize(normal + new Vector3(side * 0.5f, 0, 0));
        var under = new Vector3(side, -0.2f, 0);
        if (_isFlat)
        {
            // Darkens the next shingle below the lower edge of this one, as if it cast a shadow.
            var corner = _sketch.Add(a, normal, color * 0.98f);
            var shade = color * 0.74f;
            _sketch.Outward(corner, _sketch.Add(b, normal, color * 0.98f), _sketch.Add(c, normal, shade, 0.8f), _sketch.Add(d, normal, shade, 0.8f));
            return;
        }
        var first = _sketch.Add(a, edge, color * 0.95f);
        _sketch.Add(e, edge, color);
        _sketch.Add(b, edge, color * 0.95f);
        _sketch.Add(c, normal, color * 0.88f, 0.8f);
        _sketch.Add(d, normal, color * 0.88f, 0.8f);
        foreach (var corner in (ReadOnlySpan<Vector3>)[a, e, b])
            _sketch.Add(corner - new Vector3(0, 0.065f, 0), under, color * 0.55f, 0.6f);
        // Offsets 0 to 4 are a, e, b, c and d; 5 to 7 are the lowered copies of a, e and b. The
        // first three triangles form the top, the other four the thickness of the pointed edge.
        // The order of corners is swapped on the mirrored side so that the faces still point
        // outwards.
        foreach (var (x, y, z) in (ReadOnlySpan<(int, int, int)>)[(0, 1, 4), (1, 3, 4), (1, 2, 3), (0, 5, 1), (5, 6, 1), (1, 6, 2), (6, 7, 2)])
            _sketch.Triangle(first + x, first + (side > 0 ? z : y), first + (side > 0 ? y : z));
    }

    /// <summary>Adds the underside of the roof's eaves.</summary>
    void AddCeiling()
    {
        // Five vertices cross the whole width at each end, from eaves to eaves, so the matching
        // vertex at the other end is 5 further on.
        var first = _sketch.Vertices.Count;
        foreach (var end in (ReadOnlySpan<int>)[-1, 1])
        {
            for (var i = -2; i <= 2; i++)
                _sketch.Add(OnRoof(RoofWidth * i / 2, RoofLength * end, -0.01f), -Vector3.UnitY, Timber * 0.6f, 0.5f);
        }
        for (var i = 0; i < 4; i++)
            _sketch.Outward(first + i, first + i + 1, first + i + 6, first + i + 5);
    }
}
