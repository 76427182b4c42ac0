namespace Engine;

/// <summary>What a camera has to see: the body that it keeps in view, and the picture right before its lens.</summary>
sealed class SightLine
{
    /// <summary>What stands so close before the body belongs to its place.</summary>
    const float Gap = 0.4f;

    /// <summary>So close to the lens anything fills the picture.</summary>
    const float AtLens = 1.6f;

    const float HalfWidth = 0.28f, HalfHeight = 0.45f;

    /// <summary>Posts hide less of the body, and only for a moment.</summary>
    const int Most = 3;

    static readonly Vector2[] Places = [default, new(-1, -1), new(-1, 1), new(1, -1), new(1, 1)];

    readonly Vector3[] _body = new Vector3[Places.Length], _picture = new Vector3[Places.Length];
    Vector3 _eye;
    bool _hasBody;

    public void Begin(Camera camera)
    {
        _hasBody = camera.Sight is not null;
        if (camera.Sight is not { } middle)
            return;
        var (at, slope) = (camera.Transform, Projections.Slope(camera.FieldOfView) * 0.7f);
        var (right, up, aspect) = (at.Right, at.Up, camera.PixelSize.X / camera.PixelSize.Y);
        _eye = at.Position;
        for (var i = 0; i < Places.Length; i++)
        {
            var end = middle + right * (Places[i].X * HalfWidth) + up * (Places[i].Y * HalfHeight);
            _body[i] = end - (end - _eye).Normalised() * Gap;
            _picture[i] = _eye + (at.Forward + right * (Places[i].X * slope * aspect) + up * (Places[i].Y * slope)) * AtLens;
        }
    }

    /// <summary>Tells a mesh's cover what it is in the way of. Who is in a crown sees nothing else, whichever of its leaves are near.</summary>
    public void Test(Cover cover, Mesh mesh, int firstIndex, int indexCount, in Matrix4x4 world, Vector3 middle, float radius, bool isCrown)
    {
        if (!_hasBody || !Touches(middle, radius) || !Matrix4x4.Invert(world, out var inverse))
            return;
        var eye = Vector3.Transform(_eye, inverse);
        if (isCrown && ((eye - mesh.Center) / Vector3.Max(mesh.HalfSize, new(0.1f))).LengthSquared() < 1
            || Vector3.Distance(middle, _eye) < radius + AtLens && Crossed(_picture) > 0)
            cover.FillsPicture();
        else if (Crossed(_body) >= Most)
            cover.Hides();

        int Crossed(Vector3[] ends)
        {
            var count = 0;
            foreach (var end in ends)
                count += mesh.Crosses(eye, Vector3.Transform(end, inverse), firstIndex, indexCount) ? 1 : 0;
            return count;
        }
    }

    bool Touches(Vector3 middle, float radius)
    {
        var line = _body[0] - _eye;
        var along = Math.Clamp(Vector3.Dot(middle - _eye, line) / Math.Max(line.LengthSquared(), 1e-6f), 0, 1);
        return Vector3.DistanceSquared(middle, _eye + line * along) < (radius + AtLens) * (radius + AtLens);
    }
}
