namespace ContentTool.Models;

/// <summary>Turns a part into triangles: one corner in each cell that the surface crosses, joined across the edges between cells.</summary>
public static class ClayMesher
{
    const int Rounds = 3;

    /// <summary>The others throw shade on the part.</summary>
    public static Sketch Build(ClayPart part, IReadOnlyList<ClayPart> others, IReadOnlyList<int>? parents = null)
    {
        var cell = part.Cell;
        var grid = new Grid(part, cell);
        var places = grid.Places.ToArray();
        var sketch = new Sketch();
        grid.Join(sketch.Indices);
        for (var round = 0; round < Rounds; round++)
            places = Relax(part, places, sketch.Indices, cell);

        var corners = new SketchVertex[places.Length];
        var surface = new ClaySurface(part, [.. others]) { Parents = [.. parents ?? []] };
        Parallel.For(0, places.Length, i =>
        {
            var place = Settle(part, places[i], cell * 0.25f, cell * 0.4f);
            corners[i] = surface.At(place, part.Normal(place, cell * 0.35f));
        });
        sketch.Vertices.AddRange(corners);
        return sketch;
    }

    /// <summary>Slides each corner toward the middle of its neighbours and back onto the surface: removes the stairs on thin rims.</summary>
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
            var place = places[i];
            if (counts[i] > 0)
                place += (sums[i] / counts[i] - place) * 0.55f;
            moved[i] = Settle(part, place, cell * 0.2f, cell * 0.5f);
        });
        return moved;
    }

    static Vector3 Settle(ClayPart part, Vector3 place, float step, float most)
    {
        for (var i = 0; i < 2; i++)
            place -= part.Normal(place, step) * Math.Clamp(part.Distance(place), -most, most);
        return place;
    }

    /// <summary>Distances at the corners of equal cells around a part.</summary>
    sealed class Grid
    {
        readonly int _width, _height, _depth;
        readonly float[] _distances;
        readonly int[] _numbers;

        public List<Vector3> Places { get; } = [];

        public Grid(ClayPart part, float cell)
        {
            // Off the round numbers, on which symmetric bodies have their seams.
            var low = part.Box.Low - new Vector3(cell) + new Vector3(0.00137f, 0.00071f, 0.0011f);
            var size = (part.Box.High + new Vector3(cell) - low) / cell;
            _width = (int)size.X + 2;
            _height = (int)size.Y + 2;
            _depth = (int)size.Z + 2;
            _distances = new float[_width * _height * _depth];
            _numbers = new int[_distances.Length];
            Parallel.For(0, _depth, z =>
            {
                for (var y = 0; y < _height; y++)
                    Measure(part, low, cell, y, z);
            });
            for (var z = 0; z < _depth - 1; z++)
            {
                for (var y = 0; y < _height - 1; y++)
                {
                    for (var x = 0; x < _width - 1; x++)
                        Place(low, cell, x, y, z);
                }
            }
        }

        void Measure(ClayPart part, Vector3 low, float cell, int y, int z)
        {
            for (var x = 0; x < _width; x++)
            {
                var distance = part.Distance(low + new Vector3(x, y, z) * cell);
                _distances[At(x, y, z)] = distance;
                // Far from the surface the next cells need no measuring.
                for (var skip = (int)(MathF.Abs(distance) * 0.45f / cell) - 1; skip > 0 && x + 1 < _width; skip--)
                    _distances[At(++x, y, z)] = distance > 0 ? 1 : -1;
            }
        }

        void Place(Vector3 low, float cell, int x, int y, int z)
        {
            Span<float> corners = stackalloc float[8];
            var inside = 0;
            for (var i = 0; i < 8; i++)
            {
                corners[i] = _distances[At(x + (i & 1), y + (i >> 1 & 1), z + (i >> 2))];
                inside |= corners[i] < 0 ? 1 << i : 0;
            }
            _numbers[At(x, y, z)] = -1;
            if (inside is 0 or 255)
                return;
            var sum = Vector3.Zero;
            var count = 0;
            for (var a = 0; a < 8; a++)
            {
                for (var axis = 0; axis < 3; axis++)
                {
                    var b = a | 1 << axis;
                    if (b == a || (inside >> a & 1) == (inside >> b & 1))
                        continue;
                    var from = new Vector3(a & 1, a >> 1 & 1, a >> 2);
                    var to = new Vector3(b & 1, b >> 1 & 1, b >> 2);
                    sum += Vector3.Lerp(from, to, corners[a] / (corners[a] - corners[b]));
                    count++;
                }
            }
            _numbers[At(x, y, z)] = Places.Count;
            Places.Add(low + (new Vector3(x, y, z) + sum / count) * cell);
        }

        public void Join(List<int> indices)
        {
            for (var z = 1; z < _depth - 1; z++)
            {
                for (var y = 1; y < _height - 1; y++)
                {
                    for (var x = 1; x < _width - 1; x++)
                    {
                        var isInside = _distances[At(x, y, z)] < 0;
                        if (isInside != _distances[At(x + 1, y, z)] < 0)
                            Quad(At(x, y - 1, z - 1), At(x, y, z - 1), At(x, y, z), At(x, y - 1, z), isInside);
                        if (isInside != _distances[At(x, y + 1, z)] < 0)
                            Quad(At(x - 1, y, z - 1), At(x - 1, y, z), At(x, y, z), At(x, y, z - 1), isInside);
                        if (isInside != _distances[At(x, y, z + 1)] < 0)
                            Quad(At(x - 1, y - 1, z), At(x, y - 1, z), At(x, y, z), At(x - 1, y, z), isInside);
                    }
                }
            }

            void Quad(int a, int b, int c, int d, bool isInside)
            {
                a = _numbers[a];
                b = _numbers[b];
                c = _numbers[c];
                d = _numbers[d];
                if (a < 0 || b < 0 || c < 0 || d < 0)
                    return;
                if (!isInside)
                    (b, d) = (d, b);
                // The shorter diagonal bends less.
                if (Vector3.DistanceSquared(Places[a], Places[c]) <= Vector3.DistanceSquared(Places[b], Places[d]))
                    indices.AddRange([a, b, c, a, c, d]);
                else
                    indices.AddRange([b, c, d, b, d, a]);
            }
        }

        int At(int x, int y, int z) => (z * _height + y) * _width + x;
    }
}
