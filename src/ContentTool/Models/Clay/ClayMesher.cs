namespace ContentTool.Models;

/// <summary>
/// Converts a clay part, which is defined by its distance function, to triangles. Each grid cell that the surface crosses gets one vertex,
/// and vertices of neighbouring cells are connected.
/// </summary>
public static class ClayMesher
{
    const int Rounds = 3;

    /// <summary>Builds the mesh of the whole part with colours. The other parts cast shade on it.</summary>
    public static Sketch Build(ClayPart part, ClayPart[] others)
    {
        var sketch = Form(part);
        new ClaySurface(part, others).Cover(sketch);
        return sketch;
    }

    /// <summary>Builds the surface without colours: positions and normals.</summary>
    public static Sketch Form(ClayPart part)
    {
        var cell = part.Cell;
        var grid = new Grid(part, cell);
        var sketch = new Sketch();
        grid.Join(sketch);
        var places = grid.Places.ToArray();
        for (var round = 0; round < Rounds; round++)
            places = Relax(part, places, sketch.Indices, cell);

        var corners = new SketchVertex[places.Length];
        Parallel.For(0, places.Length, i =>
        {
            var place = Settle(part, places[i], part.Normal(places[i], cell * 0.25f), cell * 0.4f);
            var normal = part.Normal(place, cell * 0.35f);
            corners[i].Position = Settle(part, place, normal, cell * 0.4f);
            corners[i].Normal = normal;
        });
        sketch.Vertices.AddRange(corners);
        return sketch;
    }

    /// <summary>
    /// Moves each vertex towards the middle of its neighbours and back onto the surface, which removes the steps on thin edges.
    /// </summary>
    static Vector3[] Relax(ClayPart part, Vector3[] places, List<int> indices, float cell)
    {
        var sums = new Vector3[places.Length];
        var counts = new int[places.Length];
        for (var i = 0; i < indices.Count; i++)
        {
            var a = indices[i];
            var b = indices[i % 3 == 2 ? i - 2 : i + 1];
            sums[a] += places[b];
            sums[b] += places[a];
            counts[a]++;
            counts[b]++;
        }
        var moved = new Vector3[places.Length];
        Parallel.For(0, places.Length, i =>
        {
            var place = places[i] + (sums[i] / counts[i] - places[i]) * 0.55f;
            moved[i] = Settle(part, place, part.Normal(place, cell * 0.2f), cell * 0.5f);
        });
        return moved;
    }

    static Vector3 Settle(ClayPart part, Vector3 place, Vector3 normal, float most) =>
        place - normal * Math.Clamp(part.Distance(place), -most, most);

    /// <summary>Distances to the surface at the corners of a regular grid around a part.</summary>
    sealed class Grid
    {
        const int Block = NearShapes.CellsOfBlock;

        readonly Vector3 _low;
        readonly float _cell;
        readonly int _width, _height, _depth;
        readonly float[] _distances;

        /// <summary>Index of each cell's vertex, counted from one; 0 for cells without a vertex.</summary>
        readonly int[] _numbers;

        public List<Vector3> Places { get; } = [];

        public Grid(ClayPart part, float cell)
        {
            // Shifts the grid slightly, so that its lines do not coincide with the seams of symmetric bodies, which lie at round
            // coordinates.
            _low = part.Box.Low + new Vector3(0.00137f, 0.00071f, 0.0011f);
            _cell = cell;
            var (width, height, depth) = part.Blocks;
            _width = width * Block;
            _height = height * Block;
            _depth = depth * Block;
            _distances = GC.AllocateUninitializedArray<float>(_width * _height * _depth);
            _numbers = new int[_distances.Length];
            Parallel.For(0, depth, z =>
            {
                for (var y = 0; y < height; y++)
                {
                    for (var x = 0; x < width; x++)
                        Measure(part, x * Block, y * Block, z * Block);
                }
            });
        }

        /// <summary>
        /// Measures the distances in a block of cells. Far from the surface it is enough to store 1 for outside or -1 for inside.
        /// </summary>
        void Measure(ClayPart part, int left, int bottom, int back)
        {
            var side = part.SideOf(PlaceOf(left, bottom, back));
            for (var z = back; z < back + Block; z++)
            {
                for (var y = bottom; y < bottom + Block; y++)
                {
                    for (var x = left; x < left + Block; x++)
                        _distances[At(x, y, z)] = side != 0 ? side : part.Distance(PlaceOf(x, y, z));
                }
            }
        }

        /// <summary>Adds a quad across each edge between cells that the surface crosses.</summary>
        public void Join(Sketch sketch)
        {
            for (var z = 1; z < _depth - 1; z++)
            {
                for (var y = 1; y < _height - 1; y++)
                {
                    for (var x = 1; x < _width - 1; x++)
                    {
                        var isInside = _distances[At(x, y, z)] < 0;
                        if (isInside != _distances[At(x + 1, y, z)] < 0)
                            Quad(Number(x, y - 1, z - 1), Number(x, y, z - 1), Number(x, y, z), Number(x, y - 1, z), isInside);
                        if (isInside != _distances[At(x, y + 1, z)] < 0)
                            Quad(Number(x - 1, y, z - 1), Number(x - 1, y, z), Number(x, y, z), Number(x, y, z - 1), isInside);
                        if (isInside != _distances[At(x, y, z + 1)] < 0)
                            Quad(Number(x - 1, y - 1, z), Number(x, y - 1, z), Number(x, y, z), Number(x - 1, y, z), isInside);
                    }
                }
            }

            void Quad(int a, int b, int c, int d, bool isInside)
            {
                if (!isInside)
                    (b, d) = (d, b);
                // Divides the quad along its shorter diagonal, which bends the surface less.
                if (Vector3.DistanceSquared(Places[a], Places[c]) <= Vector3.DistanceSquared(Places[b], Places[d]))
                    sketch.Quad(a, b, c, d);
                else
                    sketch.Quad(b, c, d, a);
            }
        }

        /// <summary>Index of a cell's vertex, which is computed when it is first needed.</summary>
        int Number(int x, int y, int z)
        {
            ref var number = ref _numbers[At(x, y, z)];
            if (number == 0)
            {
                Places.Add(Find(x, y, z));
                number = Places.Count;
            }
            return number - 1;
        }

        /// <summary>Average of all points where the surface crosses an edge of the cell.</summary>
        Vector3 Find(int x, int y, int z)
        {
            Span<float> corners = stackalloc float[8];
            for (var i = 0; i < 8; i++)
                corners[i] = _distances[At(x + (i & 1), y + (i >> 1 & 1), z + (i >> 2))];
            var sum = Vector3.Zero;
            var count = 0;
            for (var a = 0; a < 8; a++)
            {
                for (var axis = 0; axis < 3; axis++)
                {
                    var b = a | 1 << axis;
                    if (b == a || corners[a] < 0 == corners[b] < 0)
                        continue;
                    var from = new Vector3(a & 1, a >> 1 & 1, a >> 2);
                    var to = new Vector3(b & 1, b >> 1 & 1, b >> 2);
                    sum += Vector3.Lerp(from, to, corners[a] / (corners[a] - corners[b]));
                    count++;
                }
            }
            return PlaceOf(x, y, z) + sum / count * _cell;
        }

        Vector3 PlaceOf(int x, int y, int z) => _low + new Vector3(x, y, z) * _cell;

        int At(int x, int y, int z) => (z * _height + y) * _width + x;
    }
}
