using System.Runtime.InteropServices;

namespace ContentTool.Models;

/// <summary>
/// Takes corners out of a mesh as long as its surface stays within a tolerance: each moves onto a neighbour, and values of corners
/// are never mixed. Differences in colour, direction and bone cost extra.
/// </summary>
public sealed class Simplifier
{
    readonly Sketch _sketch;
    readonly double _most;

    /// <summary>The square of how far a corner may move along the surface.</summary>
    readonly float _reach;

    /// <summary>Whether open edges get simpler, too: from afar nobody sees that a hem is straighter.</summary>
    readonly bool _movesBorders;

    readonly Vector3[] _places;
    readonly int[] _corners;
    readonly List<int>[] _triangles;
    readonly Quadric[] _planes;
    readonly bool[] _isBorder, _isGone, _isDead;
    readonly int[] _versions;

    /// <summary>Used again for each question, which are many.</summary>
    readonly List<int> _seen = new(12), _offered = new(12);
    readonly HashSet<int> _around = [];

    readonly PriorityQueue<(int From, int To, int Version), double> _queue = new();

    public static void Run(Sketch sketch, float tolerance) => new Simplifier(sketch, tolerance).Run();

    Simplifier(Sketch sketch, float tolerance)
    {
        _sketch = sketch;
        _most = (double)tolerance * tolerance;
        _movesBorders = tolerance > 0.012f;
        _reach = MathF.Max(0.01f, 144 * tolerance * tolerance);
        var count = sketch.Vertices.Count;
        _places = [.. sketch.Vertices.Select(v => v.Position)];
        _corners = [.. sketch.Indices];
        _triangles = [.. Enumerable.Range(0, count).Select(_ => new List<int>(6))];
        (_planes, _isBorder, _isGone, _versions) = (new Quadric[count], new bool[count], new bool[count], new int[count]);
        _isDead = new bool[_corners.Length / 3];

        var edges = new Dictionary<(int, int), int>();
        for (var t = 0; t < _isDead.Length; t++)
        {
            var (a, b, c) = Triangle(t);
            var normal = Vector3.Cross(_places[b] - _places[a], _places[c] - _places[a]);
            var area = normal.Length();
            foreach (var v in (ReadOnlySpan<int>)[a, b, c])
            {
                if (area > 1e-12f)
                    _planes[v].Add(normal / area, -Vector3.Dot(normal / area, _places[a]), area);
                _triangles[v].Add(t);
            }
            foreach (var (from, to) in (ReadOnlySpan<(int, int)>)[(a, b), (b, c), (c, a)])
            {
                var edge = from < to ? (from, to) : (to, from);
                CollectionsMarshal.GetValueRefOrAddDefault(edges, edge, out _)++;
            }
        }
        foreach (var ((a, b), uses) in edges)
        {
            if (uses == 1)
                _isBorder[a] = _isBorder[b] = true;
        }
    }

    void Run()
    {
        for (var v = 0; v < _places.Length; v++)
            Offer(v);
        while (_queue.TryDequeue(out var move, out _))
        {
            if (_isGone[move.From] || _isGone[move.To] || _versions[move.From] != move.Version)
                continue;
            if (CanMove(move.From, move.To))
                Move(move.From, move.To);
            else
                _versions[move.From]++;
        }
        _sketch.Indices.Clear();
        for (var t = 0; t < _isDead.Length; t++)
        {
            if (!_isDead[t])
                _sketch.Indices.AddRange(_corners.AsSpan(t * 3, 3));
        }
        _sketch.Keep((_, _, _) => true);
    }

    /// <summary>Queues the cheapest way to take a corner out.</summary>
    void Offer(int v)
    {
        if (_isGone[v] || _isBorder[v] && !_movesBorders)
            return;
        var (best, to) = (_most, -1);
        _offered.Clear();
        foreach (var t in _triangles[v])
        {
            for (var i = 0; i < 3; i++)
            {
                var other = _corners[t * 3 + i];
                if (other == v || _isBorder[v] && !_isBorder[other] || _offered.Contains(other))
                    continue;
                _offered.Add(other);
                var error = _planes[v].Error(_places[other]);
                if (error >= best)
                    continue;
                var cost = error + Difference(v, other) + Vector3.DistanceSquared(_places[v], _places[other]) / _reach * _most;
                if (cost < best && CanMove(v, other))
                    (best, to) = (cost, other);
            }
        }
        if (to >= 0)
            _queue.Enqueue((v, to, _versions[v]), best);
    }

    double Difference(int v, int other)
    {
        var vertices = CollectionsMarshal.AsSpan(_sketch.Vertices);
        ref readonly var a = ref vertices[v];
        ref readonly var b = ref vertices[other];
        var away = Vector3.Abs(a.Color - b.Color);
        var color = away.X + away.Y + away.Z + MathF.Abs(a.Open - b.Open) * 0.5f;
        var turn = 1 - Vector3.Dot(a.Normal, b.Normal);
        var bone = (a.Bones & 255) == (b.Bones & 255) ? MathF.Abs(a.Shares.X - b.Shares.X) : 1;
        return (color * color * 9 + turn * turn * 14 + bone * bone * 3) * _most * 0.6;
    }

    /// <summary>Whether no triangle would turn over or become a sliver, and the surface stays one.</summary>
    bool CanMove(int from, int to)
    {
        foreach (var t in _triangles[from])
        {
            var (a, b, c) = Triangle(t);
            if (a == to || b == to || c == to)
                continue;
            var before = Vector3.Cross(_places[b] - _places[a], _places[c] - _places[a]);
            var (x, y, z) = (_places[a == from ? to : a], _places[b == from ? to : b], _places[c == from ? to : c]);
            var after = Vector3.Cross(y - x, z - x);
            var longest = MathF.Max(Vector3.DistanceSquared(x, y), MathF.Max(Vector3.DistanceSquared(y, z), Vector3.DistanceSquared(z, x)));
            if (Vector3.Dot(before, after) < 0.55f * before.Length() * after.Length() || after.LengthSquared() < 1e-14f || after.Length() < longest * 0.12f)
                return false;
        }
        var shared = 0;
        _seen.Clear();
        foreach (var t in _triangles[to])
        {
            for (var i = 0; i < 3; i++)
            {
                var v = _corners[t * 3 + i];
                if (v == from || v == to || _seen.Contains(v))
                    continue;
                _seen.Add(v);
                if (Touches(from, v))
                    shared++;
            }
        }
        return shared == (_isBorder[from] ? 1 : 2);
    }

    /// <summary>Whether a triangle of one corner has the other one, too.</summary>
    bool Touches(int corner, int other)
    {
        foreach (var t in _triangles[corner])
        {
            if (_corners[t * 3] == other || _corners[t * 3 + 1] == other || _corners[t * 3 + 2] == other)
                return true;
        }
        return false;
    }

    void Move(int from, int to)
    {
        _isGone[from] = true;
        _planes[to].Add(_planes[from]);
        foreach (var t in _triangles[from])
        {
            var (a, b, c) = Triangle(t);
            if (a == to || b == to || c == to)
            {
                _isDead[t] = true;
                foreach (var v in (ReadOnlySpan<int>)[a, b, c])
                {
                    if (v != from)
                        _triangles[v].Remove(t);
                }
                continue;
            }
            _corners.AsSpan(t * 3, 3).Replace(from, to);
            _triangles[to].Add(t);
        }
        _around.Clear();
        foreach (var t in _triangles[to])
        {
            foreach (var v in _corners.AsSpan(t * 3, 3))
                _around.Add(v);
        }
        foreach (var v in _around)
        {
            _versions[v]++;
            Offer(v);
        }
    }

    (int A, int B, int C) Triangle(int t) => (_corners[t * 3], _corners[t * 3 + 1], _corners[t * 3 + 2]);

    /// <summary>Sums of squared distances to planes, weighed by the area of their triangles.</summary>
    struct Quadric
    {
        double _xx, _xy, _xz, _xw, _yy, _yz, _yw, _zz, _zw, _ww, _area;

        public void Add(Vector3 n, double w, double area)
        {
            (_xx, _xy, _xz, _xw) = (_xx + n.X * n.X * area, _xy + n.X * n.Y * area, _xz + n.X * n.Z * area, _xw + n.X * w * area);
            (_yy, _yz, _yw) = (_yy + n.Y * n.Y * area, _yz + n.Y * n.Z * area, _yw + n.Y * w * area);
            (_zz, _zw, _ww, _area) = (_zz + n.Z * n.Z * area, _zw + n.Z * w * area, _ww + w * w * area, _area + area);
        }

        public void Add(in Quadric q)
        {
            (_xx, _xy, _xz, _xw) = (_xx + q._xx, _xy + q._xy, _xz + q._xz, _xw + q._xw);
            (_yy, _yz, _yw) = (_yy + q._yy, _yz + q._yz, _yw + q._yw);
            (_zz, _zw, _ww, _area) = (_zz + q._zz, _zw + q._zw, _ww + q._ww, _area + q._area);
        }

        public readonly double Error(Vector3 p) =>
            (_xx * p.X * p.X + _yy * p.Y * p.Y + _zz * p.Z * p.Z + _ww
                + 2 * (_xy * p.X * p.Y + _xz * p.X * p.Z + _yz * p.Y * p.Z + _xw * p.X + _yw * p.Y + _zw * p.Z)) / Math.Max(_area, 1e-12);
    }
}
