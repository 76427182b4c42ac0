using System.Runtime.InteropServices;
using ContentTool.Models;
using Engine;

namespace ContentTool.Maps;

/// <summary>
/// Adds levels of detail for greater distances to rigid objects. Removes triangles that are hidden from all sides, and merges vertices
/// where nobody can see the difference. Unlike characters, these objects consist of many pieces with hard edges, whose faces keep their own
/// normals and colours.
/// </summary>
public sealed class Afar
{
    /// <summary>
    /// Distances in metres at which new levels of detail may begin. A level may deviate from the original by <see cref="Share"/> of its
    /// distance, which cannot be seen.
    /// </summary>
    static readonly float[] Distances = [13, 20, 32, 52, 84, 136];
    const float Share = 1 / 900f;

    /// <summary>
    /// A new level of detail is kept only if it has at most this share of the previous level's triangles. Otherwise it is not worth its
    /// memory.
    /// </summary>
    const float Worthwhile = 0.75f;

    /// <summary>Smallest ratio between the distances of two neighbouring levels of detail.</summary>
    const float Apart = 1.2f;

    /// <summary>Objects in haze change to a coarser level of detail at this share of the usual distance.</summary>
    const float Haze = 0.5f;

    /// <summary>
    /// The level of detail that is used for shadows must begin within this distance in metres. Simple shapes that are made for shadows are
    /// exempt.
    /// </summary>
    const float Shadow = 32;

    /// <summary>Levels of detail with fewer triangles than this are not simplified further.</summary>
    const int Few = 40;

    readonly MeshVertex[] _vertices;

    /// <summary>
    /// Three entries per triangle: the indices of its points, and the indices of the vertices that give it normals and colours.
    /// </summary>
    readonly int[] _points, _looks;
    readonly List<Vector3> _places = [];
    readonly List<int>[] _triangles;
    readonly Quadric[] _planes;
    readonly bool[] _isDead, _isGone;
    readonly int[] _versions;
    readonly float _tolerance;
    readonly PriorityQueue<(int From, int To, int Version), float> _queue = new();

    /// <summary>
    /// Adds levels of detail for greater distances to a mesh. The last one is also used for its shadow. Objects of the backdrop begin with
    /// a coarser level, because haze always hides their details.
    /// </summary>
    public static Mesh Extend(Mesh mesh, bool isBackdrop = false)
    {
        var given = mesh.Levels.Length > 0 ? mesh.Levels.ToArray() : [new(0, mesh.IndexCount, 0)];
        if (isBackdrop && given.Length > 1)
            given = [given[1] with { Distance = 0 }, .. given[2..]];
        var vertices = new List<MeshVertex>();
        var indices = new List<int>();
        var levels = new List<MeshLevel>();
        for (var i = 0; i < given.Length; i++)
        {
            var from = given[i].Distance;
            var to = i + 1 < given.Length ? given[i + 1].Distance : float.MaxValue;
            var seen = Sides.Seen(mesh, given[i]);
            // The backdrop is seen from one side only, so hidden triangles are removed even from its most detailed version.
            Add(from, i == 0 && !isBackdrop ? mesh.Indices.AsSpan(given[0].FirstIndex, given[0].IndexCount).ToArray() : seen, mesh.Vertices);
            foreach (var distance in Distances.Where(d => d > from * Apart && d * Apart < to && levels[^1].IndexCount > Few * 3))
            {
                var (corners, triangles) = new Afar(mesh.Vertices, seen, distance * Share).Run();
                Add(distance, triangles, corners);
            }
        }
        if (levels.Count == 1)
            return mesh;
        var shadow = levels.FindLast(level => level.Distance is <= Shadow or MapReader.MereShape);
        if (levels[^1] != shadow)
            levels.Add(shadow with { Distance = float.MaxValue });
        return new(mesh.Name, [.. vertices], [.. indices], [.. levels]);

        void Add(float distance, int[] triangles, MeshVertex[] corners)
        {
            if (levels.Count > 0 && triangles.Length > levels[^1].IndexCount * Worthwhile)
                return;
            levels.Add(new(indices.Count, triangles.Length, isBackdrop ? distance * Haze : distance));
            var numbers = new Dictionary<int, int>();
            foreach (var corner in triangles)
            {
                if (numbers.TryAdd(corner, vertices.Count))
                    vertices.Add(corners[corner]);
                indices.Add(numbers[corner]);
            }
        }
    }

    Afar(MeshVertex[] vertices, int[] indices, float tolerance)
    {
        _vertices = vertices;
        _looks = [.. indices];
        _points = new int[indices.Length];
        _tolerance = tolerance;
        var known = new Dictionary<(int, int, int), int>();
        for (var i = 0; i < indices.Length; i++)
        {
            var place = vertices[indices[i]].Position;
            ref var point = ref CollectionsMarshal.GetValueRefOrAddDefault(known, ((int)MathF.Round(place.X * 2000), (int)MathF.Round(place.Y * 2000), (int)MathF.Round(place.Z * 2000)), out var isKnown);
            if (!isKnown)
            {
                point = _places.Count;
                _places.Add(place);
            }
            _points[i] = point;
        }
        var count = _places.Count;
        _planes = new Quadric[count];
        _isGone = new bool[count];
        _versions = new int[count];
        _isDead = new bool[indices.Length / 3];
        _triangles = [.. Enumerable.Range(0, count).Select(_ => new List<int>(6))];
        var edges = new Dictionary<(int, int), (int Triangle, int Uses)>();
        for (var t = 0; t < _isDead.Length; t++)
        {
            var normal = Normal(t);
            if (normal == Vector3.Zero)
            {
                _isDead[t] = true;
                continue;
            }
            for (var i = 0; i < 3; i++)
            {
                var a = t * 3 + i;
                var b = t * 3 + (i + 1) % 3;
                var at = _places[_points[a]];
                var left = _places[_points[b]];
                var right = _places[_points[t * 3 + (i + 2) % 3]];
                // Weights each face by its angle at the point, so that the normal does not depend on how many triangles a face is divided
                // into.
                var angle = MathF.Acos(Math.Clamp(Vector3.Dot((left - at).Normalised(), (right - at).Normalised()), -1, 1)) * 2 / MathF.PI;
                _planes[_points[a]].Add(normal, -Vector3.Dot(normal, at), angle);
                _triangles[_points[a]].Add(t);
                ref var edge = ref CollectionsMarshal.GetValueRefOrAddDefault(edges, _points[a] < _points[b] ? (_points[a], _points[b]) : (_points[b], _points[a]), out _);
                // Simplifying must not move edges between different colours or materials.
                edge = (t, edge.Uses == 1 && IsAlike(edge.Triangle, t, _points[a]) ? 2 : edge.Uses == 0 ? 1 : 3);
            }
        }
        foreach (var ((a, b), (t, uses)) in edges)
        {
            if (uses == 2)
                continue;
            var across = Vector3.Cross(Normal(t), _places[b] - _places[a]).Normalised();
            var away = -Vector3.Dot(across, _places[a]);
            _planes[a].Add(across, away, 1);
            _planes[b].Add(across, away, 1);
        }
    }

    (MeshVertex[] Corners, int[] Triangles) Run()
    {
        for (var point = 0; point < _places.Count; point++)
            Offer(point);
        while (_queue.TryDequeue(out var move, out _))
        {
            if (!_isGone[move.From] && !_isGone[move.To] && _versions[move.From] == move.Version && CanMove(move.From, move.To))
                Move(move.From, move.To);
        }
        LeaveOutCrumbs();
        var corners = new List<MeshVertex>();
        var numbers = new Dictionary<(int, int), int>();
        var triangles = new List<int>();
        for (var i = 0; i < _points.Length; i++)
        {
            if (_isDead[i / 3])
                continue;
            ref var number = ref CollectionsMarshal.GetValueRefOrAddDefault(numbers, (_points[i], _looks[i]), out var isKnown);
            if (!isKnown)
            {
                number = corners.Count;
                corners.Add(_vertices[_looks[i]] with { Position = _places[_points[i]] });
            }
            triangles.Add(number);
        }
        return ([.. corners], [.. triangles]);
    }

    /// <summary>Removes pieces that are hardly larger than a pixel.</summary>
    void LeaveOutCrumbs()
    {
        var piece = Enumerable.Range(0, _places.Count).ToArray();
        for (var i = 0; i < _points.Length; i += 3)
        {
            if (!_isDead[i / 3])
                piece[PieceOf(_points[i + 1])] = piece[PieceOf(_points[i + 2])] = PieceOf(_points[i]);
        }
        var sizes = new Dictionary<int, (Vector3 Low, Vector3 High)>();
        for (var point = 0; point < _places.Count; point++)
        {
            if (_isGone[point])
                continue;
            var (low, high) = sizes.GetValueOrDefault(PieceOf(point), (_places[point], _places[point]));
            sizes[PieceOf(point)] = (Vector3.Min(low, _places[point]), Vector3.Max(high, _places[point]));
        }
        for (var t = 0; t < _isDead.Length; t++)
        {
            var (low, high) = sizes.GetValueOrDefault(PieceOf(_points[t * 3]));
            _isDead[t] |= Vector3.Distance(low, high) < _tolerance;
        }

        int PieceOf(int point)
        {
            while (piece[point] != point)
                point = piece[point] = piece[piece[point]];
            return point;
        }
    }

    Vector3 Normal(int t) => Vector3.Cross(_places[_points[t * 3 + 1]] - _places[_points[t * 3]], _places[_points[t * 3 + 2]] - _places[_points[t * 3]]).Normalised();

    int CornerAt(int t, int point) => _points[t * 3] == point ? t * 3 : _points[t * 3 + 1] == point ? t * 3 + 1 : t * 3 + 2;

    bool IsAlike(int t, int other, int point) => Difference(_looks[CornerAt(t, point)], _looks[CornerAt(other, point)]) < 0.16f;

    /// <summary>Difference of two vertices in colour and light.</summary>
    float Difference(int look, int other)
    {
        var a = _vertices[look];
        var b = _vertices[other];
        return look == other ? 0 : (Math.Abs((int)(a.Color & 255) - (int)(b.Color & 255)) + Math.Abs((int)(a.Color >> 8 & 255) - (int)(b.Color >> 8 & 255))
            + Math.Abs((int)(a.Color >> 16 & 255) - (int)(b.Color >> 16 & 255)) + Math.Abs((int)(a.Color >> 24) - (int)(b.Color >> 24)) * 0.5f) / 255 + MathF.Abs(a.Glow - b.Glow);
    }

    /// <summary>Finds the neighbour onto which a point can be moved at the lowest cost, and adds that move to the queue.</summary>
    void Offer(int point)
    {
        if (_isGone[point])
            return;
        var tolerance = MathF.Min(_tolerance, Thickness(point));
        var best = tolerance * tolerance;
        var to = -1;
        var contrast = Contrast(point);
        foreach (var t in _triangles[point])
        {
            for (var i = t * 3; i < t * 3 + 3; i++)
            {
                var other = _points[i];
                if (other == point)
                    continue;
                var away = Vector3.DistanceSquared(_places[point], _places[other]);
                var shade = Difference(_looks[CornerAt(t, point)], _looks[i]);
                var cost = (float)_planes[point].Sum(_places[other]) + away * (0.002f + 0.05f * shade * shade + 0.1f * contrast * contrast);
                if (cost < best && CanMove(point, other))
                {
                    best = cost;
                    to = other;
                }
            }
        }
        if (to >= 0)
            _queue.Enqueue((point, to, _versions[point]), best);
    }

    /// <summary>
    /// Largest difference in colour beside a point. If it is large, the point must not move far, because stripes and seams would be
    /// smeared.
    /// </summary>
    float Contrast(int point)
    {
        var contrast = 0f;
        foreach (var t in _triangles[point])
        {
            var look = _looks[CornerAt(t, point)];
            for (var i = t * 3; i < t * 3 + 3; i++)
                contrast = MathF.Max(contrast, Difference(look, _looks[i]));
        }
        return contrast;
    }

    /// <summary>
    /// Smallest thickness of the ropes and poles at a point. The renderer draws them thicker at greater distances, so simplifying must not
    /// make them flat.
    /// </summary>
    float Thickness(int point)
    {
        var thickness = float.MaxValue;
        foreach (var t in _triangles[point])
            thickness = MathF.Min(thickness, _vertices[_looks[CornerAt(t, point)]].TexCoord.X < 0 ? -_vertices[_looks[CornerAt(t, point)]].TexCoord.X * 0.9f : thickness);
        return thickness;
    }

    /// <summary>Whether a point can be moved without flipping a triangle.</summary>
    bool CanMove(int from, int to)
    {
        foreach (var t in _triangles[from])
        {
            var a = _points[t * 3];
            var b = _points[t * 3 + 1];
            var c = _points[t * 3 + 2];
            if (a == to || b == to || c == to)
                continue;
            var before = Vector3.Cross(_places[b] - _places[a], _places[c] - _places[a]);
            var x = _places[a == from ? to : a];
            var y = _places[b == from ? to : b];
            var z = _places[c == from ? to : c];
            var after = Vector3.Cross(y - x, z - x);
            if (Vector3.Dot(before, after) < 0.4f * before.Length() * after.Length() || after.LengthSquared() < 1e-14f)
                return false;
        }
        return true;
    }

    void Move(int from, int to)
    {
        _isGone[from] = true;
        _planes[to].Add(_planes[from]);
        var looks = _triangles[to].Select(t => _looks[CornerAt(t, to)]).Distinct().ToArray();
        foreach (var t in _triangles[from])
        {
            if (_triangles[to].Contains(t))
            {
                _isDead[t] = true;
                for (var i = t * 3; i < t * 3 + 3; i++)
                {
                    if (_points[i] != from)
                        _triangles[_points[i]].Remove(t);
                }
                continue;
            }
            // On smooth surfaces the vertex keeps its neighbour's normal; at hard edges each face keeps its own.
            ref var look = ref _looks[CornerAt(t, from)];
            var own = look;
            var closest = 0.35f;
            foreach (var other in looks)
            {
                var difference = Difference(own, other) + 1 - Vector3.Dot(_vertices[own].Normal, _vertices[other].Normal);
                if (difference < closest)
                {
                    look = other;
                    closest = difference;
                }
            }
            _points[CornerAt(t, from)] = to;
            _triangles[to].Add(t);
        }
        foreach (var point in _triangles[to].SelectMany(t => _points.Skip(t * 3).Take(3)).Distinct().ToArray())
        {
            _versions[point]++;
            Offer(point);
        }
    }
}
