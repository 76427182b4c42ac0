namespace Engine;

/// <summary>The state in which a canvas was last drawn, to find out what has changed since then.</summary>
sealed class PaintedList
{
    readonly List<UiRun> _runs = [];
    readonly List<(int Texture, int Material)> _versions = [];
    UiDrawList? _list;
    UiVertex[] _vertices = [];
    int[] _indices = [];
    int _vertexCount, _indexCount;
    int _version;
    Matrix4x4 _toScreen;

    /// <summary>
    /// Extends the changed part of the screen by the changes of this canvas, and stores the canvas's current state. Null stands for the
    /// whole screen.
    /// </summary>
    public ScreenPart? Update(UiDrawList list, ScreenPart? changes)
    {
        if (changes is not null && IsAlike(list))
            changes = Compare(list, changes.Value);
        else
            changes = null;
        Remember(list);
        return changes;
    }

    /// <summary>Whether the canvas still has the same triangles in the same order, though perhaps at other positions.</summary>
    bool IsAlike(UiDrawList list) => list == _list && list.ToScreen == _toScreen && list.VertexCount == _vertexCount && list.Runs.Count == _runs.Count
        && (list.Version == _version || list.Indices.AsSpan(0, list.IndexCount).SequenceEqual(_indices.AsSpan(0, _indexCount)));

    ScreenPart Compare(UiDrawList list, ScreenPart changes)
    {
        for (var i = 0; i < list.Runs.Count; i++)
        {
            var run = list.Runs[i];
            var isOther = run != _runs[i] || run.Texture is RenderTexture || VersionsOf(run) != _versions[i];
            if (!isOther && list.Version == _version)
                continue;
            for (var at = run.FirstIndex; at < run.FirstIndex + run.IndexCount; at += 3)
            {
                if (!isOther && IsSame(list, at) && IsSame(list, at + 1) && IsSame(list, at + 2))
                    continue;
                for (var corner = at; corner < at + 3; corner++)
                {
                    changes.Add(list.Vertices[list.Indices[corner]].Position, list.ToScreen);
                    changes.Add(_vertices[_indices[corner]].Position, list.ToScreen);
                }
            }
        }
        return changes;
    }

    bool IsSame(UiDrawList list, int index) => list.Vertices[list.Indices[index]] == _vertices[_indices[index]];

    void Remember(UiDrawList list)
    {
        _versions.Clear();
        foreach (var run in list.Runs)
            _versions.Add(VersionsOf(run));
        _toScreen = list.ToScreen;
        if (list == _list && list.Version == _version)
            return;
        _runs.Clear();
        _runs.AddRange(list.Runs);
        if (_vertices.Length < list.VertexCount)
            _vertices = new UiVertex[list.Vertices.Length];
        if (_indices.Length < list.IndexCount)
            _indices = new int[list.Indices.Length];
        list.Vertices.AsSpan(0, list.VertexCount).CopyTo(_vertices);
        list.Indices.AsSpan(0, list.IndexCount).CopyTo(_indices);
        _vertexCount = list.VertexCount;
        _indexCount = list.IndexCount;
        _list = list;
        _version = list.Version;
    }

    static (int, int) VersionsOf(in UiRun run) => (run.Texture.IsDestroyed ? -1 : run.Texture.Version, run.Material?.Version ?? 0);
}

/// <summary>A rectangle of the screen, in coordinates from -1 to 1, that grows with each added point.</summary>
struct ScreenPart
{
    Vector2 _low, _high;
    bool _hasPoints;

    public void Add(Vector2 point, in Matrix4x4 toScreen)
    {
        var at = Vector2.Transform(point, toScreen);
        _low = _hasPoints ? Vector2.Min(_low, at) : at;
        _high = _hasPoints ? Vector2.Max(_high, at) : at;
        _hasPoints = true;
    }

    /// <summary>Smallest rectangle of whole pixels around this part: left, bottom, width and height.</summary>
    public readonly (int X, int Y, int Width, int Height) ToPixels(int width, int height)
    {
        if (!_hasPoints)
            return default;
        var left = Math.Clamp((int)MathF.Floor((_low.X + 1) / 2 * width) - 1, 0, width);
        var bottom = Math.Clamp((int)MathF.Floor((_low.Y + 1) / 2 * height) - 1, 0, height);
        var right = Math.Clamp((int)MathF.Ceiling((_high.X + 1) / 2 * width) + 1, 0, width);
        var top = Math.Clamp((int)MathF.Ceiling((_high.Y + 1) / 2 * height) + 1, 0, height);
        return (left, bottom, right - left, top - bottom);
    }
}
