namespace Engine;

// The mesh of the trail, which is rebuilt in each frame that shows the trail.
public partial class Trail
{
    readonly Mesh _mesh = new("ribbon");
    int _count;

    /// <summary>Colours at the newer and at the older end of the trail.</summary>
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

    /// <summary>
    /// Adds an edge of the given width at a point of the trail, turned so that the trail shows its broad side to the camera.
    /// </summary>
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
