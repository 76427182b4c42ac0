/*
 * Builds a round tower at three levels of effort. Build sets single stones, shingles and window
 * frames, BuildFlat colours one flat face per stone or shingle, and BuildShape draws two plain
 * surfaces of revolution. All three take their radii from Wall and Roof, so a change to either
 * profile reaches every version and their outlines stay close to each other. The heights where the
 * roof starts and ends are repeated as numbers in several methods and have to be changed together.
 */
using ContentTool.Build;
using ContentTool.Models;

namespace ContentTool.Maps;

/// <summary>The round tower, a landmark that is visible from afar.</summary>
public static class Tower
{
    /// <summary>
    /// The wall's stones stay within this radius, with their faces at 1.91 near the ground, but the
    /// eaves reach out to more than 2.57.
    /// </summary>
    public const float Radius = 2;
    static readonly Vector3 Stone = Land.Rgb(0x9c9098), Pale = Land.Rgb(0xcabdb4);

    public static Sketch Build(bool isCoarse)
    {
        var sketch = new Sketch { IsCoarse = isCoarse };
        var random = new Random(11);
        // Wall, roof and windows draw from the same random numbers in turn, so another order or an
        // extra draw changes the colours of all that follows.
        AddWall(sketch, random);
        AddRoof(sketch, random);
        sketch.Lathe(new(0, 10.1f, 0),
            [new(0.10f, -0.1f), new(0.10f, 0.15f), new(0.22f, 0.30f), new(0.16f, 0.46f), new(0.03f, 0.60f), new(0.02f, 1.05f), new(0, 1.06f)],
            10, _ => Land.Rgb(0xe3ad48));
        for (var side = 0; side < 4; side++)
        {
            AddWindow(sketch, random, 5, side * 90);
            if (side == 0)
                AddWindow(sketch, random, 3, 0);
        }
        return sketch;
    }

    /// <summary>The tower with stones and shingles that are only painted on.</summary>
    public static Sketch BuildFlat()
    {
        const int stones = 14, stoneRows = 11, roofRows = 8;
        var sketch = new Sketch { IsCoarse = true };
        var random = new Random(11);
        for (var row = 0; row < stoneRows; row++)
        {
            var foot = row * 6.5f / stoneRows;
            var top = (row + 1) * 6.5f / stoneRows;
            for (var i = 0; i < stones; i++)
            {
                var shade = (0.76f + 0.24f * Noise.Step(0, 1.2f, foot)) * (1 - 0.25f * Noise.Step(5.7f, 6.3f, foot));
                // Rows 0, 1 and 9 are bare stone. They lie at about the same heights as the bare
                // rows of AddWall, whose rows are roughly half as high.
                var color = (row is < 2 or 9 ? Land.Mix(Stone, Pale, random.NextSingle()) : Land.Mix(Land.Rgb(0xead8bc), Land.Rgb(0xf4e8d2), random.NextSingle())) * shade;
                var from = (i + (row & 1) * 0.5f) * MathF.Tau / stones;
                var to = (i + 1 + (row & 1) * 0.5f) * MathF.Tau / stones;
                // The 0.16 is half the depth of the stones in AddWall, which puts these faces
                // level with the front of those stones.
                AddFace(sketch, Around(from, Wall(foot) + 0.16f, foot), Around(to, Wall(foot) + 0.16f, foot), Around(to, Wall(top) + 0.16f, top), Around(from, Wall(top) + 0.16f, top), 0, color, color);
            }
        }
        for (var row = 0; row < roofRows; row++)
        {
            var low = row / (float)roofRows;
            var high = (row + 1) / (float)roofRows;
            var shingles = Math.Max(5, (int)(Roof(low) * MathF.Tau / 0.84f));
            for (var i = 0; i < shingles; i++)
            {
                var color = Land.Mix(Land.Rgb(0x3f7f86), Land.Rgb(0x78b8a8), random.NextSingle()) * float.Lerp(0.90f, 1.06f, random.NextSingle());
                var from = (i + (row & 1) * 0.5f) * MathF.Tau / shingles;
                var to = (i + 1 + (row & 1) * 0.5f) * MathF.Tau / shingles;
                AddFace(sketch, OnRoof(from, low), OnRoof(to, low), OnRoof(to, high), OnRoof(from, high), 0.75f, color, color * 0.74f);
            }
        }
        sketch.Lathe(new(0, 10.1f, 0), [new(0.10f, 0.1f), new(0.22f, 0.30f), new(0.03f, 0.60f), new(0, 1.06f)], 8, _ => Land.Rgb(0xe3ad48));
        for (var side = 0; side < 5; side++)
        {
            // The fifth pass turns by 360 degrees and so comes back to the front, where it adds
            // the lower window at height 3.
            var height = side < 4 ? 5 : 3;
            var rotation = SourceLine.Euler(0, side * 90, 0);
            sketch.Box(Vector3.Transform(new(0, height + 0.04f, Wall(height) + 0.12f), rotation), new(0.40f, 0.56f, 0.09f), 0, Land.Mix(Stone, Pale, 0.3f), rotation);
            sketch.Box(Vector3.Transform(new(0, height, Wall(height) + 0.15f), rotation), new(0.24f, 0.42f, 0.09f), 0, Land.Rgb(0xf7c870), rotation, glow: 0.55f);
        }
        return sketch;

        static Vector3 OnRoof(float angle, float up) => Around(angle, Roof(up) + 0.05f, 6.38f + up * 3.9f);
    }

    static void AddFace(Sketch sketch, Vector3 a, Vector3 b, Vector3 c, Vector3 d, float up, Vector3 low, Vector3 high)
    {
        // The normal points away from the axis through the middle of the lower edge, so a and b
        // must be the lower corners. The upper edge would serve badly at the tip of the roof,
        // where it almost shrinks to a point.
        var normal = Vector3.Normalize(Vector3.Normalize((a + b) with { Y = 0 }) + new Vector3(0, up, 0));
        sketch.Outward(sketch.Add(a, normal, low), sketch.Add(b, normal, low), sketch.Add(c, normal, high), sketch.Add(d, normal, high));
    }

    /// <summary>Only the outline of the tower, for great distances and for shadows.</summary>
    public static Sketch BuildShape()
    {
        var sketch = new Sketch();
        // Five rings, 1.6 apart, take the wall from the ground to a height of 6.4, just above the
        // start of the roof.
        sketch.Loft(5, 12, (ring, angle) => Around(angle, Wall(ring * 1.6f) + 0.10f, ring * 1.6f), ring => ring == 0 ? Stone : Land.Rgb(0xead8bc));
        sketch.Loft(5, 12, (ring, angle) => Around(angle, Roof(ring / 4f) - 0.04f, 6.35f + ring / 4f * 3.9f), _ => Land.Rgb(0x4f8f90));
        return sketch;
    }

    /// <summary>Radius of the wall at a height: narrower towards the top, and wider again below the roof.</summary>
    static float Wall(float height) => 1.75f - 0.28f * Noise.Step(0, 5.5f, height) + 0.22f * Noise.Step(5.6f, 6.4f, height);

    /// <summary>
    /// Radius of the roof, where up runs from 0 at the eaves to 1 at the tip: 2.57, then about 0.97
    /// halfway, then 0.02, so the slope curves inwards. Above 1 the power of a negative number
    /// would be NaN.
    /// </summary>
    static float Roof(float up) => 2.55f * MathF.Pow(1 - up, 1.35f) * (1 - 0.10f * up) + 0.02f;

    static void AddWall(Sketch sketch, Random random)
    {
        const int stones = 14;
        for (var row = 0; row < 23; row++)
        {
            var height = 0.14f + row * 0.285f;
            var isBare = row is < 5 or 19 or 20;
            for (var i = 0; i < stones; i++)
            {
                var angle = (i + (row & 1) * 0.5f) * MathF.Tau / stones;
                var color = isBare ? Land.Mix(Stone, Pale, random.NextSingle()) : Land.Mix(Land.Rgb(0xead8bc), Land.Rgb(0xf4e8d2), random.NextSingle());
                // Rows are 0.285 apart and stones 0.282 high, which leaves a fine joint. The width
                // is the stone's share of the circumference plus 2%, which closes the gaps between
                // neighbours.
                sketch.Box(Around(angle, Wall(height), height), new(Wall(height) * MathF.PI / stones * 1.02f, 0.141f, 0.16f), isBare ? 0.04f : 0.012f, color,
                    SourceLine.Euler(0, angle * 180 / MathF.PI, 0), null,
                    (p, _, c) => c * (0.76f + 0.24f * Noise.Step(0, 1.2f, p.Y)) * (1 - 0.25f * Noise.Step(5.9f, 6.5f, p.Y)));
            }
        }
    }

    static void AddRoof(Sketch sketch, Random random)
    {
        const int rows = 15;
        for (var row = 0; row < rows; row++)
        {
            var low = row / (float)rows;
            // A shingle is one and a half rows long, so its upper part lies beneath the next row.
            // The limit of 1 keeps the last row within the range of Roof.
            var high = MathF.Min((row + 1.5f) / rows, 1);
            var shingles = Math.Max(6, (int)(Roof(low) * MathF.Tau / 0.42f));
            for (var i = 0; i < shingles; i++)
            {
                var from = (i + (row & 1) * 0.5f) * MathF.Tau / shingles + 0.012f;
                AddShingle(sketch, low, high, from, from + MathF.Tau / shingles - 0.024f,
                    Land.Mix(Land.Rgb(0x3f7f86), Land.Rgb(0x78b8a8), random.NextSingle()) * float.Lerp(0.90f, 1.06f, random.NextSingle()));
            }
        }
        // A dark surface 0.05 inside the roof, so that the gaps between shingles do not show a
        // hollow tower.
        sketch.Loft(9, 20, (ring, angle) => Sketch.Around(angle, Roof(ring / 8f) - 0.05f) + new Vector3(0, 6.30f + ring / 8f * 3.9f, 0), _ => Land.Rgb(0x2f5a60));
        var first = sketch.Add(new(0, 6.5f, 0), -Vector3.UnitY, Land.Rgb(0x5a3c34), 0.5f);
        for (var i = 0; i <= 20; i++)
            sketch.Add(Around(i * MathF.Tau / 20, 2.55f, 6.33f), -Vector3.UnitY, Land.Rgb(0x7a4f3c), 0.5f);
        // Closes the roof from below with a fan around first. The rim has 21 vertices, the last in
        // the same place as the first, so the indices need no wrapping.
        for (var i = 0; i < 20; i++)
            sketch.Outward(first, first + 2 + i, first + 1 + i);
    }

    static void AddShingle(Sketch sketch, float low, float high, float from, float to, Vector3 color)
    {
        var middle = (from + to) / 2;
        var normal = Vector3.Normalize(new(MathF.Sin(middle), 0.75f, MathF.Cos(middle)));
        var first = sketch.Add(At(from, low, 0.07f), normal, color * 0.95f);
        // The middle of the lower edge hangs a little further down, which gives the shingle a
        // blunt point.
        sketch.Add(At(middle, low - 0.012f, 0.07f), normal, color);
        sketch.Add(At(to, low, 0.07f), normal, color * 0.95f);
        sketch.Add(At(to, high, 0), normal, color * 0.85f, 0.8f);
        sketch.Add(At(from, high, 0), normal, color * 0.85f, 0.8f);
        for (var i = 0; i < 3; i++)
            sketch.Add(sketch.Vertices[first + i].Position - new Vector3(0, 0.07f, 0), normal, color * 0.5f, 0.5f);
        // The first three triangles are the face, over corners 0 to 4. The other four are the
        // thickness of the lower edge, between corners 0 to 2 and their copies 5 to 7, which lie
        // 0.07 lower.
        foreach (var (a, b, c) in (ReadOnlySpan<(int, int, int)>)[(0, 1, 4), (1, 3, 4), (1, 2, 3), (1, 0, 5), (1, 5, 6), (2, 1, 6), (2, 6, 7)])
            sketch.Triangle(first + a, first + b, first + c);

        // Lift moves a point out and up. The lower edge has 0.07 and the upper edge none, so each
        // row rests on top of the one below.
        static Vector3 At(float angle, float up, float lift) => Around(angle, Roof(up) + lift, 6.35f + up * 3.9f + lift * 0.6f);
    }

    static void AddWindow(Sketch sketch, Random random, float height, float turn)
    {
        var rotation = SourceLine.Euler(0, turn, 0);
        var front = Wall(height) + 0.15f;
        // Places are worked out as if the window faced along z and are then turned about the
        // tower's axis, so the boxes need the same rotation.
        Vector3 At(float x, float y, float z) => Vector3.Transform(new(x, y, z), rotation);
        sketch.Box(At(0, height, front), new(0.24f, 0.42f, 0.03f), 0.02f, Land.Rgb(0xf7c870), rotation, null,
            (p, _, _) => Land.Mix(Land.Rgb(0xe08a4a), Land.Rgb(0xffe3a0), Noise.Step(-0.3f, 0.4f, p.Y - height)), 0.55f);
        for (var i = 0; i < 7; i++)
        {
            var angle = i / 6f * MathF.PI;
            // Seven stones form the arch in steps of 30 degrees. Each is tilted by its own angle,
            // and the fourth sits at the top, 0.62 above the window's middle.
            sketch.Box(At(MathF.Cos(angle) * 0.33f, height + 0.36f + MathF.Sin(angle) * 0.26f, front),
                new(0.08f, 0.075f, 0.09f), 0.03f, Stone, rotation * SourceLine.Euler(0, 0, i * 30));
        }
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            for (var i = 0; i < 3; i++)
                sketch.Box(At(side * 0.33f, height - 0.34f + i * 0.27f, front), new(0.08f, 0.13f, 0.09f), 0.03f, Land.Mix(Stone, Pale, random.NextSingle()), rotation);
        }
        sketch.Box(At(0, height - 0.50f, front + 0.05f), new(0.44f, 0.07f, 0.13f), 0.03f, Stone, rotation);
        sketch.Box(At(0, height, front + 0.03f), new(0.022f, 0.42f, 0.02f), 0.008f, Land.Rgb(0x7a4f3c), rotation);
    }

    /// <summary>
    /// Angle 0 points along z, as does an unturned window, and the angle grows towards x.
    /// </summary>
    static Vector3 Around(float angle, float radius, float height) => new(MathF.Sin(angle) * radius, height, MathF.Cos(angle) * radius);
}
