using ContentTool.Models;
using Engine;

namespace ContentTool.Maps;

/// <summary>Builds the mesh of the ground in square tiles with three levels of detail.</summary>
public static class LandMesher
{
    public const float Step = 0.62f;
    const int Cells = 40;
    public const float Side = Step * Cells;

    /// <summary>
    /// For each level of detail, the number of grid steps between vertices, and the distance in metres from which it is used.
    /// </summary>
    static readonly (int Step, float Distance)[] Levels = [(1, 0), (2, 34), (4, 62)];

    /// <summary>Returns the ground tiles that cover an area in the game's coordinates. The origin of each tile is its own middle.</summary>
    public static IEnumerable<(Mesh Mesh, Vector3 Middle)> Build(Land land, Vector2 low, Vector2 high)
    {
        var pieces = new List<(int X, int Z)>();
        for (var z = (int)MathF.Floor(low.Y / Side); z * Side < high.Y; z++)
        {
            for (var x = (int)MathF.Floor(low.X / Side); x * Side < high.X; x++)
                pieces.Add((x, z));
        }
        var meshes = new (Mesh, Vector3)?[pieces.Count];
        Parallel.For(0, meshes.Length, i => meshes[i] = Build(land, pieces[i].X, pieces[i].Z));
        return meshes.OfType<(Mesh, Vector3)>();
    }

    /// <summary>Builds a tile of the ground; null if there is no land.</summary>
    static (Mesh, Vector3)? Build(Land land, int pieceX, int pieceZ)
    {
        var middle = new Vector3((pieceX + 0.5f) * Side, 0, (pieceZ + 0.5f) * Side);
        var places = new Vector2[(Cells + 1) * (Cells + 1)];
        var isLand = new bool[places.Length];
        for (var i = 0; i < places.Length; i++)
        {
            places[i] = new(-(pieceX * Cells + i % (Cells + 1)) * Step, (pieceZ * Cells + i / (Cells + 1)) * Step);
            isLand[i] = true;
            // Vertices beyond an island's edge are moved onto it.
            if (land.Isle?.ToEdge(places[i]) is { Distance: < 0 } edge)
            {
                isLand[i] = false;
                places[i] = edge.Nearest;
            }
        }
        if (!isLand.Contains(true))
            return null;
        var corners = new SketchVertex[places.Length];
        for (var i = 0; i < corners.Length; i++)
        {
            var (x, z) = (places[i].X, places[i].Y);
            var height = land.Height(x, z);
            var normal = land.Normal(x, z);
            var around = (land.Height(x + 1.2f, z) + land.Height(x - 1.2f, z) + land.Height(x, z + 1.2f) + land.Height(x, z - 1.2f)) / 4;
            var (turf, soil, bare) = land.Layers(x, z, normal);
            corners[i] = new(new(x + middle.X, height, z - middle.Z), normal, turf, 1 - 0.55f * Noise.Step(0.1f, 0.9f, around - height)) { Shares = new(soil, bare) };
        }
        var levels = Levels.Select(level => (Level(corners, isLand, level.Step), level.Distance)).ToArray();
        return (Sketch.ToMesh("ground", null, levels), middle);
    }

    static Sketch Level(SketchVertex[] corners, bool[] isLand, int step)
    {
        var sketch = new Sketch();
        var side = Cells / step + 1;
        for (var i = 0; i < side * side; i++)
            sketch.Vertices.Add(corners[Corner(i)]);
        for (var row = 0; row < side - 1; row++)
        {
            for (var column = 0; column < side - 1; column++)
            {
                var a = row * side + column;
                var b = a + 1;
                var c = a + side;
                var d = a + side + 1;
                // The finest level has the same triangles as the ground on which characters walk.
                if (MapHeights.FallsFromLeft(column, row))
                {
                    Add(a, b, c);
                    Add(b, d, c);
                }
                else
                {
                    Add(a, d, c);
                    Add(a, b, d);
                }
            }
        }
        if (step > 1 && sketch.Indices.Count > 0)
            AddAprons(sketch, side, step);
        return sketch;

        int Corner(int i) => i / side * step * (Cells + 1) + i % side * step;

        void Add(int a, int b, int c)
        {
            if (isLand[Corner(a)] || isLand[Corner(b)] || isLand[Corner(c)])
                sketch.Triangle(a, b, c);
        }
    }

    /// <summary>Adds strips that hang down from the tile's edges and hide gaps between different levels of detail.</summary>
    static void AddAprons(Sketch sketch, int side, int step)
    {
        for (var edge = 0; edge < 4; edge++)
        {
            var first = sketch.Vertices.Count;
            for (var i = 0; i < side; i++)
            {
                var corner = sketch.Vertices[edge switch { 0 => i, 1 => (side - 1) * side + i, 2 => i * side, _ => i * side + side - 1 }];
                sketch.Vertices.Add(corner);
                sketch.Vertices.Add(corner with { Position = corner.Position - new Vector3(0, 0.5f * step, 0) });
            }
            for (var i = 0; i < side - 1; i++)
            {
                var a = first + i * 2;
                sketch.Quad(a, a + 2, a + 3, a + 1);
                sketch.Quad(a, a + 1, a + 3, a + 2);
            }
        }
    }
}
