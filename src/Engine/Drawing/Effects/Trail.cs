namespace Engine;

/// <summary>What an object leaves behind on its way: a band of its own width, or the area that an edge sweeps. Switched off, it is gone at once.</summary>
[HookOrder(Late = 1000)]
public sealed class Trail : Renderer
{
    record struct Step(Vector3 Place, Vector3 Other, float Time);

    readonly List<Step> _steps = [];
    float _time;

    /// <summary>Seconds for which a place is shown.</summary>
    [Bound] public float Seconds = 0.3f;

    [Bound] public float StartWidth = 0.2f;
    [Bound] public float EndWidth;

    /// <summary>The other end of the edge, as the tip of a blade; none leaves a band of the widths above.</summary>
    [Bound] public SceneObject? Tip;

    /// <summary>Forgets the way so far.</summary>
    public void Clear() => _steps.Clear();

    protected override void OnDisable()
    {
        base.OnDisable();
        Clear();
    }

    protected override void OnLateUpdate()
    {
        _time += (float)Clock.GameDelta;
        var old = 0;
        while (old < _steps.Count && _time - _steps[old].Time > Seconds)
            old++;
        _steps.RemoveRange(0, old);
        var place = Transform.Position;
        var other = Tip.Exists() ? Tip.Transform.Position : place;
        if (_steps.Count == 0 || _steps[^1].Place != place || _steps[^1].Other != other)
            _steps.Add(new(place, other, _time));
    }

    /// <summary>Adds all edges, from the newer end to the older one.</summary>
    void Build(Seen seen)
    {
        for (var i = _steps.Count - 1; i >= 0; i--)
        {
            var (place, other, time) = _steps[i];
            var age = Math.Clamp((_time - time) / Seconds, 0, 1);
            if (Tip.Exists())
                AddEdge(place, other, age);
            else
                AddPoint(place, _steps[Math.Min(i + 1, _steps.Count - 1)].Place - _steps[Math.Max(i - 1, 0)].Place, float.Lerp(StartWidth, EndWidth, age), age, seen.Eye);
        }
    }

    // The band of light, its mesh made anew while it is seen.

    readonly Mesh _mesh = new("ribbon");
    int _count;

    /// <summary>Colour at the newer end and at the older one.</summary>
    [Bound] public Color StartColor = Color.White;
    [Bound] public Color EndColor = Color.White.WithAlpha(0);

    void AddEdge(Vector3 a, Vector3 b, float age)
    {
        if (_mesh.Vertices.Length < _count + 2)
        {
            var vertices = new MeshVertex[Math.Max(64, _count * 2)];
            var indices = new int[Math.Max(64, _count * 2) * 3];
            _mesh.Vertices.AsSpan(0, _count).CopyTo(vertices);
            for (var edge = 0; edge + 3 < vertices.Length; edge += 2)
                ((ReadOnlySpan<int>)[edge, edge + 1, edge + 2, edge + 2, edge + 1, edge + 3]).CopyTo(indices.AsSpan(edge * 3));
            _mesh.Vertices = vertices;
            _mesh.Indices = indices;
        }
        var color = Color.Lerp(StartColor, EndColor, age);
        var packed = MeshVertex.Pack(new(color.R, color.G, color.B), color.A);
        _mesh.Vertices[_count++] = new(a, Vector3.UnitY, packed, texCoord: new(age, 0));
        _mesh.Vertices[_count++] = new(b, Vector3.UnitY, packed, texCoord: new(age, 1));
    }

    /// <summary>Adds an edge that turns its width to the camera.</summary>
    void AddPoint(Vector3 point, Vector3 along, float width, float age, Vector3 eye)
    {
        var side = Vector3.Cross(along, point - eye).Normalised() * width / 2;
        AddEdge(point - side, point + side, age);
    }

    internal override void Draw(Seen seen)
    {
        if (SharedMaterial is not { Kind: { } shader } material || Opacity <= 0)
            return;
        _count = 0;
        Build(seen);
        if (_count < 4)
            return;
        _mesh.VertexCount = _count;
        _mesh.IndexCount = (_count / 2 - 1) * 6;
        _mesh.Upload();
        if (!seen.Picture.Touches(_mesh.Center, _mesh.Radius))
            return;
        Saw();
        ref var record = ref seen.View.Queue.Add(_mesh, material, shader, Vector3.Distance(_mesh.Center, seen.Eye))[0];
        Paint(material, ref record);
        record.Place(Matrix4x4.Identity);
    }

    protected override void OnDestroy() => _mesh.Destroy();
}
