namespace ContentTool.Models;

/// <summary>Finds the triangles around each vertex of a mesh while its vertices are being merged.</summary>
public sealed class TriangleFans
{
    const int None = -1;

    /// <summary>Three vertices for each triangle; none for removed triangles.</summary>
    readonly int[] _corners;

    /// <summary>For each vertex, a linked list of the triangle corners that use it.</summary>
    readonly int[] _first, _next;

    /// <summary>For each vertex, the number of the last query that counted it, so that no query counts it twice.</summary>
    readonly int[] _counted;
    int _question;

    public TriangleFans(List<int> indices, int count)
    {
        _corners = [.. indices];
        _next = new int[_corners.Length];
        _first = new int[count];
        _counted = new int[count];
        Array.Fill(_first, None);
        for (var place = _corners.Length - 1; place >= 0; place--)
            Link(place);
    }

    /// <summary>Triangles around a vertex, each given by its other two vertices.</summary>
    public Fan Around(int corner) => new(this, _first[corner]);

    /// <summary>Lists all vertices that share a triangle with the given one, each once.</summary>
    public void Neighbours(int corner, List<int> found)
    {
        _question++;
        found.Clear();
        foreach (var (b, c) in Around(corner))
        {
            if (_counted[b] != _question)
                found.Add(b);
            _counted[b] = _question;
            if (_counted[c] != _question)
                found.Add(c);
            _counted[c] = _question;
        }
    }

    /// <summary>Number of vertices that share a triangle with each of the two given ones.</summary>
    public int CountShared(int corner, int other)
    {
        _question++;
        foreach (var (b, c) in Around(corner))
            _counted[b] = _counted[c] = _question;
        var shared = 0;
        foreach (var (b, c) in Around(other))
        {
            shared += (_counted[b] == _question ? 1 : 0) + (_counted[c] == _question ? 1 : 0);
            _counted[b] = _counted[c] = 0;
        }
        return shared;
    }

    /// <summary>Whether all edges at a vertex have a triangle on both sides.</summary>
    public bool IsClosed(int corner)
    {
        foreach (var (b, c) in Around(corner))
        {
            if (CountTriangles(corner, b) == 1 || CountTriangles(corner, c) == 1)
                return false;
        }
        return true;
    }

    /// <summary>Moves a vertex onto another one, and removes the triangles that contain both.</summary>
    public void Join(int from, int to)
    {
        for (var place = _first[from]; place != None;)
        {
            var next = _next[place];
            var (after, before) = Others(place);
            if (_corners[after] == to || _corners[before] == to)
            {
                Unlink(after);
                Unlink(before);
                _corners[place] = _corners[after] = _corners[before] = None;
            }
            else
            {
                _corners[place] = to;
                Link(place);
            }
            place = next;
        }
        _first[from] = None;
    }

    /// <summary>Vertices of all remaining triangles.</summary>
    public IEnumerable<int> Corners => _corners.Where(corner => corner != None);

    int CountTriangles(int corner, int other)
    {
        var count = 0;
        foreach (var (b, c) in Around(corner))
            count += b == other || c == other ? 1 : 0;
        return count;
    }

    void Link(int place)
    {
        ref var first = ref _first[_corners[place]];
        _next[place] = first;
        first = place;
    }

    void Unlink(int place)
    {
        ref var link = ref _first[_corners[place]];
        while (link != place)
            link = ref _next[link];
        link = _next[place];
    }

    /// <summary>Returns where the array of corners holds the other two vertices of a triangle.</summary>
    static (int After, int Before) Others(int place)
    {
        var at = place % 3;
        return (at == 2 ? place - 2 : place + 1, at == 0 ? place + 2 : place - 1);
    }

    public struct Fan(TriangleFans all, int first)
    {
        int _place = None, _nextPlace = first;

        public readonly Fan GetEnumerator() => this;

        public readonly (int B, int C) Current => Others(_place) is var (after, before) ? (all._corners[after], all._corners[before]) : default;

        public bool MoveNext()
        {
            _place = _nextPlace;
            if (_place == None)
                return false;
            _nextPlace = all._next[_place];
            return true;
        }
    }
}
