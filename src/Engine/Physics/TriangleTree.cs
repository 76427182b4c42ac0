namespace Engine;

/// <summary>Triangles sorted into a tree of nested boxes, so that each search tests only a few triangles.</summary>
sealed class TriangleTree
{
    const int MostInABox = 4;

    /// <summary>
    /// A box of the tree; boxes are stored in search order. If a search misses the box, it skips all boxes inside and continues at the
    /// index Next. Only the innermost boxes contain triangles.
    /// </summary>
    record struct Box(Bounds Bounds, int First, int Count, int Next);

    readonly Triangle[] _triangles;
    readonly Box[] _boxes;

    public TriangleTree(Vector3[] corners, int[] indices)
    {
        _triangles = new Triangle[indices.Length / 3];
        var middles = new Vector3[_triangles.Length];
        for (var i = 0; i < _triangles.Length; i++)
        {
            _triangles[i] = new(corners[indices[i * 3]], corners[indices[i * 3 + 1]], corners[indices[i * 3 + 2]]);
            middles[i] = (_triangles[i].Bounds.Min + _triangles[i].Bounds.Max) / 2;
        }
        var boxes = new List<Box>();
        if (_triangles.Length > 0)
            Divide(boxes, middles, 0, _triangles.Length);
        _boxes = [.. boxes];
    }

    public bool Ray(in Beam beam, float length, out float distance, out Vector3 normal)
    {
        distance = length;
        normal = default;
        for (var i = 0; i < _boxes.Length;)
        {
            ref readonly var box = ref _boxes[i];
            if (!box.Bounds.Meets(beam, distance))
            {
                i = box.Next;
                continue;
            }
            foreach (ref readonly var triangle in _triangles.AsSpan(box.First, box.Count))
            {
                if (triangle.Meets(beam, distance, out var nearer))
                {
                    distance = nearer;
                    normal = triangle.Normal;
                }
            }
            i++;
        }
        return normal != default;
    }

    /// <summary>Whether the line between two points passes through any triangle, from either side.</summary>
    public bool Crosses(Vector3 from, Vector3 to)
    {
        var beam = new Beam(from, to - from);
        for (var i = 0; i < _boxes.Length;)
        {
            ref readonly var box = ref _boxes[i];
            if (!box.Bounds.Meets(beam, 1))
            {
                i = box.Next;
                continue;
            }
            foreach (ref readonly var triangle in _triangles.AsSpan(box.First, box.Count))
            {
                if (triangle.IsCrossed(beam))
                    return true;
            }
            i++;
        }
        return false;
    }

    public void FindNear(Vector3 middle, float distance, List<Contact> found)
    {
        for (var i = 0; i < _boxes.Length;)
        {
            ref readonly var box = ref _boxes[i];
            if (!box.Bounds.IsNear(middle, distance))
            {
                i = box.Next;
                continue;
            }
            foreach (ref readonly var triangle in _triangles.AsSpan(box.First, box.Count))
            {
                var point = triangle.Nearest(middle);
                if (Vector3.DistanceSquared(point, middle) <= distance * distance)
                    found.Add(new(point, triangle.Normal));
            }
            i++;
        }
    }

    void Divide(List<Box> boxes, Vector3[] middles, int first, int count)
    {
        var bounds = Bounds.Nothing;
        var spread = Bounds.Nothing;
        for (var i = first; i < first + count; i++)
        {
            bounds = bounds.With(_triangles[i].Bounds);
            spread = spread.With(new(middles[i], middles[i]));
        }
        var own = boxes.Count;
        boxes.Add(new(bounds, first, count <= MostInABox ? count : 0, 0));
        if (count > MostInABox)
        {
            var left = Partition(middles, first, count, spread);
            Divide(boxes, middles, first, left);
            Divide(boxes, middles, first + left, count - left);
        }
        boxes[own] = boxes[own] with { Next = boxes.Count };
    }

    /// <summary>
    /// Divides a range of triangles in the middle of its longest side: triangles whose centres lie in the lower half of the box come first.
    /// Returns their number.
    /// </summary>
    int Partition(Vector3[] middles, int first, int count, Bounds spread)
    {
        var size = spread.Max - spread.Min;
        var axis = size.X >= size.Y && size.X >= size.Z ? 0 : size.Y >= size.Z ? 1 : 2;
        var border = (spread.Min[axis] + spread.Max[axis]) / 2;
        var next = first;
        for (var i = first; i < first + count; i++)
        {
            if (middles[i][axis] >= border)
                continue;
            (middles[i], middles[next]) = (middles[next], middles[i]);
            (_triangles[i], _triangles[next]) = (_triangles[next], _triangles[i]);
            next++;
        }
        return next == first ? count / 2 : next - first;
    }
}
