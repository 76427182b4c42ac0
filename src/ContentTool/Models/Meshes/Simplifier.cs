using System.Runtime.InteropServices;

namespace ContentTool.Models;

/// <summary>Takes corners out of a mesh, the cheapest first: each moves onto a neighbour, and values of corners are never mixed.</summary>
public abstract class Simplifier
{
    readonly Sketch _sketch;
    readonly Quadric[] _planes;
    readonly bool[] _isGone, _isDead;
    readonly int[] _versions;

    /// <summary>Used again for each question, which are many.</summary>
    readonly List<int> _offered = new(12);
    readonly HashSet<int> _around = [];

    readonly PriorityQueue<(int From, int To, int Version), double> _queue = new();

    /// <summary>What may happen at most to a corner: the square of a distance.</summary>
    protected abstract double Most { get; }

    /// <summary>Whether open edges get simpler, too.</summary>
    protected abstract bool MovesBorders { get; }

    /// <summary>What the square of a distance to the surface counts.</summary>
    protected virtual double OfSurface => 1;

    protected Vector3[] Places { get; }
    protected int[] Corners { get; }

    /// <summary>The triangles around each corner.</summary>
    protected List<int>[] Triangles { get; }
    protected bool[] IsBorder { get; }

    protected Simplifier(Sketch sketch)
    {
        _sketch = sketch;
        var count = sketch.Vertices.Count;
        Places = [.. sketch.Vertices.Select(v => v.Position)];
        Corners = [.. sketch.Indices];
        Triangles = [.. Enumerable.Range(0, count).Select(_ => new List<int>(6))];
        _planes = new Quadric[count];
        IsBorder = new bool[count];
        _isGone = new bool[count];
        _versions = new int[count];
        _isDead = new bool[Corners.Length / 3];

        var edges = new Dictionary<(int, int), int>();
        for (var t = 0; t < _isDead.Length; t++)
        {
            var (a, b, c) = Triangle(t);
            var normal = Vector3.Cross(Places[b] - Places[a], Places[c] - Places[a]);
            var area = normal.Length();
            foreach (var v in (ReadOnlySpan<int>)[a, b, c])
            {
                if (area > 1e-12f)
                    _planes[v].Add(normal / area, -Vector3.Dot(normal / area, Places[a]), area);
                Triangles[v].Add(t);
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
                IsBorder[a] = IsBorder[b] = true;
        }
    }

    /// <summary>What it costs besides the distance to the surface when a corner moves onto another one; endless if it must not.</summary>
    protected abstract double Cost(int from, int to, double most);

    protected virtual void Moved(int from, int to)
    {
    }

    protected void Run()
    {
        for (var v = 0; v < Places.Length; v++)
            Offer(v);
        while (_queue.TryDequeue(out var move, out _))
        {
            if (_isGone[move.From] || _isGone[move.To] || _versions[move.From] != move.Version)
                continue;
            if (double.IsFinite(Cost(move.From, move.To, double.MaxValue)))
                Move(move.From, move.To);
            else
                _versions[move.From]++;
        }
        _sketch.Indices.Clear();
        for (var t = 0; t < _isDead.Length; t++)
        {
            if (!_isDead[t])
                _sketch.Indices.AddRange(Corners.AsSpan(t * 3, 3));
        }
        _sketch.Keep((_, _, _) => true);
    }

    protected (int A, int B, int C) Triangle(int t) => (Corners[t * 3], Corners[t * 3 + 1], Corners[t * 3 + 2]);

    protected double AreaAround(int v) => _planes[v].Area / 6;

    /// <summary>How much two corners differ in colour, direction and bone.</summary>
    protected (double Color, double Turn, double Bone) Difference(int v, int other)
    {
        var vertices = CollectionsMarshal.AsSpan(_sketch.Vertices);
        ref readonly var a = ref vertices[v];
        ref readonly var b = ref vertices[other];
        var away = Vector3.Abs(a.Color - b.Color);
        return (away.X + away.Y + away.Z + MathF.Abs(a.Open - b.Open) * 0.5f, 1 - Vector3.Dot(a.Normal, b.Normal),
            (a.Bones & 255) == (b.Bones & 255) ? MathF.Abs(a.Shares.X - b.Shares.X) : 1);
    }

    /// <summary>Queues the cheapest way to take a corner out.</summary>
    void Offer(int v)
    {
        if (_isGone[v] || IsBorder[v] && !MovesBorders)
            return;
        var best = Most;
        var to = -1;
        _offered.Clear();
        foreach (var t in Triangles[v])
        {
            for (var i = 0; i < 3; i++)
            {
                var other = Corners[t * 3 + i];
                if (other == v || IsBorder[v] && !IsBorder[other] || _offered.Contains(other))
                    continue;
                _offered.Add(other);
                var error = _planes[v].Error(Places[other]) * OfSurface;
                if (error >= best)
                    continue;
                var cost = error + Cost(v, other, best - error);
                if (cost < best)
                {
                    best = cost;
                    to = other;
                }
            }
        }
        if (to >= 0)
            _queue.Enqueue((v, to, _versions[v]), best);
    }

    void Move(int from, int to)
    {
        Moved(from, to);
        _isGone[from] = true;
        _planes[to].Add(_planes[from]);
        foreach (var t in Triangles[from])
        {
            var (a, b, c) = Triangle(t);
            if (a == to || b == to || c == to)
            {
                _isDead[t] = true;
                foreach (var v in (ReadOnlySpan<int>)[a, b, c])
                {
                    if (v != from)
                        Triangles[v].Remove(t);
                }
                continue;
            }
            Corners.AsSpan(t * 3, 3).Replace(from, to);
            Triangles[to].Add(t);
        }
        _around.Clear();
        foreach (var t in Triangles[to])
        {
            foreach (var v in Corners.AsSpan(t * 3, 3))
                _around.Add(v);
        }
        foreach (var v in _around)
        {
            _versions[v]++;
            Offer(v);
        }
    }
}
