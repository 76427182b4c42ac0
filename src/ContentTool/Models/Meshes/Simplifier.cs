using System.Runtime.InteropServices;

namespace ContentTool.Models;

/// <summary>
/// Removes vertices from a mesh, in the order of their cost. Each vertex is moved onto a neighbour, so that no new vertex values have to be
/// computed.
/// </summary>
public abstract class Simplifier
{
    /// <summary>
    /// Special values for the neighbour onto which a vertex would move. None: no neighbour is suitable. Unsure: the neighbour has to be
    /// searched again, because the mesh around the vertex has changed.
    /// </summary>
    const int None = -1, Unsure = -2;

    readonly Sketch _sketch;
    readonly Quadric[] _planes;

    /// <summary>Neighbour onto which each vertex would move. Vertices whose entry is not None are in the queue.</summary>
    readonly int[] _targets;
    readonly PriorityQueue<int, double> _queue = new();

    /// <summary>Lists that are reused, because they are needed very often.</summary>
    readonly List<int> _offered = new(12), _around = new(12);

    /// <summary>Largest cost of a move, as the square of a distance.</summary>
    protected abstract double Most { get; }

    /// <summary>Whether the open edges of the surface are simplified, too.</summary>
    protected abstract bool MovesBorders { get; }

    /// <summary>Weight of the squared distance to the surface in the cost of a move.</summary>
    protected virtual double OfSurface => 1;

    protected Vector3[] Places { get; }
    protected TriangleFans Triangles { get; }
    protected bool[] IsBorder { get; }

    protected Simplifier(Sketch sketch)
    {
        _sketch = sketch;
        Places = [.. sketch.Vertices.Select(v => v.Position)];
        Triangles = new(sketch.Indices, Places.Length);
        IsBorder = new bool[Places.Length];
        _planes = new Quadric[Places.Length];
        _targets = new int[Places.Length];
        for (var v = 0; v < Places.Length; v++)
        {
            IsBorder[v] = !Triangles.IsClosed(v);
            _targets[v] = None;
            foreach (var (b, c) in Triangles.Around(v))
            {
                var normal = Vector3.Cross(Places[b] - Places[v], Places[c] - Places[v]);
                var area = normal.Length();
                if (area > 1e-12f)
                    _planes[v].Add(normal / area, -Vector3.Dot(normal / area, Places[v]), area);
            }
        }
    }

    /// <summary>
    /// Cost of moving a vertex onto another one, without the distance to the surface; infinite if the move is not allowed.
    /// </summary>
    protected abstract double Cost(int from, int to, double most);

    protected virtual void Moved(int from, int to)
    {
    }

    protected void Run()
    {
        for (var v = 0; v < Places.Length; v++)
            Offer(v);
        while (_queue.TryDequeue(out var from, out _))
        {
            var to = _targets[from];
            _targets[from] = None;
            // Computes the cost of a move again only when it is next in the queue. That is enough, because most changes nearby make a move
            // more expensive.
            if (to == Unsure)
                Offer(from);
            else if (double.IsFinite(Cost(from, to, double.MaxValue)))
                Move(from, to);
        }
        _sketch.Indices.Clear();
        _sketch.Indices.AddRange(Triangles.Corners);
        _sketch.Keep((_, _, _) => true);
    }

    protected double AreaAround(int v) => _planes[v].Area / 6;

    /// <summary>Differences of two vertices in colour, normal and bone.</summary>
    protected (double Color, double Turn, double Bone) Difference(int v, int other)
    {
        var vertices = CollectionsMarshal.AsSpan(_sketch.Vertices);
        ref readonly var a = ref vertices[v];
        ref readonly var b = ref vertices[other];
        var away = Vector3.Abs(a.Color - b.Color);
        return (away.X + away.Y + away.Z + MathF.Abs(a.Open - b.Open) * 0.5f, 1 - Vector3.Dot(a.Normal, b.Normal),
            (a.Bones & 255) == (b.Bones & 255) ? MathF.Abs(a.Shares.X - b.Shares.X) : 1);
    }

    /// <summary>Finds the neighbour onto which a vertex can be moved at the lowest cost, and adds that move to the queue.</summary>
    void Offer(int v)
    {
        if (IsBorder[v] && !MovesBorders)
            return;
        var best = Most;
        Triangles.Neighbours(v, _offered);
        foreach (var other in _offered)
        {
            if (IsBorder[v] && !IsBorder[other])
                continue;
            var error = _planes[v].Error(Places[other]) * OfSurface;
            if (error >= best)
                continue;
            var cost = error + Cost(v, other, best - error);
            if (cost < best)
            {
                best = cost;
                _targets[v] = other;
            }
        }
        if (_targets[v] != None)
            _queue.Enqueue(v, best);
    }

    void Move(int from, int to)
    {
        Moved(from, to);
        _planes[to].Add(_planes[from]);
        Triangles.Neighbours(from, _around);
        Triangles.Join(from, to);
        foreach (var v in _around)
        {
            if (_targets[v] == None)
                Offer(v);
            else
                _targets[v] = Unsure;
        }
    }
}
