/*
 * Scatters grass and flowers over the land by drawing a few clump meshes once and listing many
 * places for them. Build registers the meshes with the map and walks the area in square patches.
 * Fill tries random points in a patch, drops those that the noise or CanGrow refuses, and turns
 * the rest into instances with Place. The random numbers come from fixed seeds, so the order of
 * the draws matters: one more or one fewer shifts what follows it.
 */
using ContentTool.Models;
using Engine;

namespace ContentTool.Maps;

/// <summary>Grass and flowers. A few clumps are repeated at many positions, and take on the colour of the ground.</summary>
public static class Meadow
{
    /// <summary>
    /// Side of a square patch in metres. The number of tries in Fill grows with its square, so
    /// another size keeps the density but moves the plants.
    /// </summary>
    const float Patch = 8;

    /// <summary>Clumps per square metre where the grass is thickest.</summary>
    const float Density = 1.7f;

    /// <summary>Brightness of the clumps' own colour. It is below white, so that the tips can be brighter than the ground.</summary>
    const float Headroom = 0.8f;

    static readonly Vector3[] Petals = [Land.Rgb(0xfff4dc), Land.Rgb(0xf2a7b0), Land.Rgb(0xf6cf5e), Land.Rgb(0xa9a4ec)];

    public static void Build(MapBuilder map, Vector2 low, Vector2 high)
    {
        // The levels of a clump share a seed, and Grass makes the same draws for straight and bent
        // blades. The first two levels therefore have their blades in the same spots, and the
        // three tufts of the last level are the first three of the seven.
        var grass = new[] { 0, 1, 2 }.Select(seed => map.Add(Sketch.ToMesh("grass", null,
            (Grass(new(seed), 7, hasStraightBlades: false), 0), (Grass(new(seed), 7, hasStraightBlades: true), 4), (Grass(new(seed), 3, hasStraightBlades: true), 18)))).ToArray();
        var flowers = Petals.Select((color, seed) => map.Add(Sketch.ToMesh("flowers", null, (Flowers(new(seed), color), 0)))).ToArray();
        // Patches are whole, so the last row and column can reach past the high corner by nearly
        // one patch.
        for (var z = low.Y; z < high.Y; z += Patch)
        {
            for (var x = low.X; x < high.X; x += Patch)
                Fill(map, new(x, z), grass, flowers);
        }
    }

    static void Fill(MapBuilder map, Vector2 corner, int[] grass, int[] flowers)
    {
        // The seed depends on the corner alone, so a patch comes out the same in whatever order
        // patches are filled. Corner (8, 16) gives 8 * 31 + 16 * 17 = 520.
        var random = new Random((int)(corner.X * 31 + corner.Y * 17));
        var places = new List<MeshPlace>[grass.Length + flowers.Length];
        for (var i = 0; i < places.Length; i++)
            places[i] = [];
        // These are tries, not clumps: 8 * 8 * 1.7 = 108.8 makes 109 of them, and refused points
        // are not replaced.
        for (var i = 0; i < Patch * Patch * Density; i++)
        {
            // The corner is in the game's coordinates, where x has the opposite sign to the
            // land's. Place mirrors the result back.
            var x = -(corner.X + random.NextSingle() * Patch);
            var z = corner.Y + random.NextSingle() * Patch;
            var thickness = Noise.At(x * 0.22f, 8, z * 0.22f);
            // Where Step gives 0, about 15% of the tries pass; where it gives 1, the limit is 1.25
            // and no draw can exceed it.
            if (random.NextSingle() > Noise.Step(0.2f, 0.7f, thickness) * 1.1f + 0.15f || !CanGrow(map, x, z, 2.2f, 1.1f, out var normal))
                continue;
            // The division undoes the darkening in Grass: a tip of 1.15 * 0.8 = 0.92, times the
            // ground's colour / 0.8, is 1.15 times the ground.
            places[i % grass.Length].Add(Place(map, x, z, normal, random, map.Land.Color(x, z, normal) / Headroom, 0.75f + 0.75f * thickness));
        }
        for (var i = 0; i < Patch * Patch * 0.5f; i++)
        {
            var x = -(corner.X + random.NextSingle() * Patch);
            var z = corner.Y + random.NextSingle() * Patch;
            if (Noise.At(x * 0.17f + 90, 3, z * 0.17f) < 0.6f || !CanGrow(map, x, z, 2.5f, 1.7f, out var normal))
                continue;
            // Flowers of the same colour grow together.
            var color = (int)(Noise.At(x * 0.05f, 77, z * 0.05f) * 7.9f) % flowers.Length;
            // The colour comes from slowly changing noise: 0.6 * 7.9 = 4.74 is cut to 4, and 4 % 4
            // picks colour 0. The lists for flowers follow those for grass.
            places[grass.Length + color].Add(Place(map, x, z, normal, random, Vector3.One, 0.8f + 0.5f * random.NextSingle()));
        }
        for (var i = 0; i < places.Length; i++)
        {
            if (places[i].Count > 0)
                map.Patches.Add(new(i < grass.Length ? grass[i] : flowers[i - grass.Length], 54, [.. places[i]]));
        }
    }

    static bool CanGrow(MapBuilder map, float x, float z, float fromRoad, float fromShore, out Vector3 normal)
    {
        var land = map.Land;
        normal = Vector3.UnitY;
        // Without a square, its test is skipped. On refusal the normal stays straight up, and
        // callers don't use it.
        if (land.ToRoad(x, z) < fromRoad || land.ToEdge(x, z) < 0.4f || land.ToShore(x, z) < fromShore || land.Square is { } square && land.ToSquare(x, z) < square.Inner - 1.8f || map.IsBuilt(x, z, 0.3f))
            return false;
        normal = land.Normal(x, z);
        // For a normal of length 1, this accepts slopes up to about 39 degrees.
        return normal.Y > 0.78f;
    }

    /// <summary>
    /// Sinks the clump 2 cm, so that its feet don't hover on uneven ground.
    /// </summary>
    static MeshPlace Place(MapBuilder map, float x, float z, Vector3 normal, Random random, Vector3 color, float size) =>
        new(Sketch.Mirror(map.Land.Place(x, z, -0.02f)), Sketch.Mirror(normal), random.Next(360), size, color);

    static Sketch Grass(Random random, int tufts, bool hasStraightBlades)
    {
        var sketch = new Sketch();
        float Any(float from, float to) => float.Lerp(from, to, random.NextSingle());
        for (var tuft = 0; tuft < tufts; tuft++)
        {
            var middle = Sketch.Around(Any(0, MathF.Tau), Any(0, 0.5f));
            var height = Any(0.14f, 0.30f);
            for (var blade = random.Next(4, 8); blade > 0; blade--)
            {
                var outward = Sketch.Around(Any(0, MathF.Tau), 1);
                var foot = middle + outward * Any(0.02f, 0.13f);
                var lean = Any(0.05f, 0.16f);
                var tall = height * Any(0.7f, 1.2f);
                // Half the width of a blade, at right angles to its lean. Clumps with fewer tufts
                // get wider blades and so still cover the ground.
                var side = new Vector3(-outward.Z, 0, outward.X) * (tufts < 7 ? 0.055f : hasStraightBlades ? 0.036f : 0.03f);
                var first = sketch.Vertices.Count;
                Add(foot - side, 0.90f, 0.9f, 0);
                Add(foot + side, 0.90f, 0.9f, 0);
                if (hasStraightBlades)
                {
                    Add(foot + outward * lean + Vector3.UnitY * tall, 1.15f, 1, 0.7f);
                    sketch.Triangle(first, first + 1, first + 2);
                    continue;
                }
                // At 60% of the height the blade has only 35% of its lean, so it bends more
                // towards the tip. The right side comes before the left to keep the corners of the
                // quad in order around it.
                Add(foot + side * 0.7f + outward * lean * 0.35f + Vector3.UnitY * tall * 0.6f, 1.02f, 1, 0.3f);
                Add(foot - side * 0.7f + outward * lean * 0.35f + Vector3.UnitY * tall * 0.6f, 1.02f, 1, 0.3f);
                Add(foot + outward * lean + Vector3.UnitY * tall, 1.15f, 1, 0.7f);
                sketch.Quad(first, first + 1, first + 2, first + 3);
                sketch.Triangle(first + 3, first + 2, first + 4);
            }
        }
        return sketch;

        // All blades have the normal of the ground, so that they are shaded like it.
        void Add(Vector3 place, float light, float open, float sway) => sketch.Add(place, Vector3.UnitY, new(light * Headroom), open, sway);
    }

    static Sketch Flowers(Random random, Vector3 color)
    {
        var sketch = new Sketch();
        float Any(float from, float to) => float.Lerp(from, to, random.NextSingle());
        for (var flower = 0; flower < 3; flower++)
        {
            var foot = Sketch.Around(Any(0, MathF.Tau), Any(0, 0.45f));
            var size = Any(0.055f, 0.085f);
            var top = foot + new Vector3(Any(-0.04f, 0.04f), Any(0.14f, 0.28f), 0);
            var first = sketch.Add(foot - new Vector3(0.012f, 0, 0), Vector3.UnitY, Land.Rgb(0x5f8a4a), 0.8f);
            sketch.Add(foot + new Vector3(0.012f, 0, 0), Vector3.UnitY, Land.Rgb(0x5f8a4a), 0.8f);
            sketch.Add(top, Vector3.UnitY, Land.Rgb(0x83a957), 1, 0.5f);
            sketch.Triangle(first, first + 1, first + 2);

            var up = Vector3.Normalize(new(Any(-0.9f, 0.9f), 0.8f, Any(-0.9f, 0.9f)));
            // The cross product can't be zero, because the y of up is never 0 and so up is never
            // parallel to z.
            var side = Vector3.Normalize(Vector3.Cross(up, Vector3.UnitZ));
            var ahead = Vector3.Cross(up, side);
            Vector3 Rim(float angle, float radius, float cup) => top + (side * MathF.Cos(angle) + ahead * MathF.Sin(angle)) * radius + up * cup;
            for (var petal = 0; petal < 5; petal++)
            {
                // Petals are about 1.26 radians apart and span 1 radian, which leaves narrow gaps
                // between them.
                var angle = petal * MathF.Tau / 5;
                first = sketch.Add(top, Vector3.UnitY, color * 0.85f, 1, 0.5f);
                sketch.Add(Rim(angle - 0.5f, size * 0.8f, size * 0.35f), Vector3.UnitY, color, 1, 0.5f);
                sketch.Add(Rim(angle, size * 1.3f, size * 0.55f), Vector3.UnitY, color, 1, 0.5f);
                sketch.Add(Rim(angle + 0.5f, size * 0.8f, size * 0.35f), Vector3.UnitY, color, 1, 0.5f);
                sketch.Quad(first, first + 1, first + 2, first + 3);
            }
            // The yellow middle lies 0.022 above the top of the stem. At its radius the petals
            // have risen 0.013 at most, so they don't cut through it.
            first = sketch.Vertices.Count;
            for (var i = 0; i < 5; i++)
                sketch.Add(Rim(i * MathF.Tau / 5, size * 0.36f, 0.022f), Vector3.UnitY, Land.Rgb(0xf0b23c), 1, 0.5f);
            for (var i = 1; i < 4; i++)
                sketch.Triangle(first, first + i, first + i + 1);
        }
        return sketch;
    }
}
