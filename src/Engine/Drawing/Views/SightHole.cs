namespace Engine;

/// <summary>The hole in what hides a body from a camera. It opens when most of the body is hidden, so that posts pass without one.</summary>
sealed class SightHole
{
    const float Seconds = 0.25f, Widest = 1.5f;

    /// <summary>What stands so close before the body belongs to its place.</summary>
    const float Gap = 0.4f;

    /// <summary>Within so many metres of the lens everything opens; the shader knows how.</summary>
    const float AtLens = 1.7f;

    /// <summary>Within so many metres of the lens, and of the line to the body, crowns of trees fade.</summary>
    const float CrownAtLens = 3, CrownAtLine = 1;

    readonly Vector3[] _ends = new Vector3[5];
    Vector3 _eye, _middle;
    int _hidden;
    float _opening;
    bool _hasBody;

    /// <summary>Gives the middle of the body and how wide the hole is.</summary>
    public Vector4 Begin(Camera camera)
    {
        _hasBody = camera.Sight is not null;
        _hidden = 0;
        if (camera.Sight is not { } middle)
            return default;
        (_eye, _middle) = (camera.Transform.Position, middle);
        var (side, up) = (camera.Transform.Right * 0.28f, camera.Transform.Up * 0.28f);
        (_ends[0], _ends[1], _ends[2], _ends[3], _ends[4]) = (middle, middle - side - up, middle - side + up, middle + side - up, middle + side + up);
        foreach (ref var end in _ends.AsSpan())
            end -= (end - _eye).Normalised() * Gap;
        return new(middle, _opening);
    }

    /// <summary>Whether a ball stands between the eye and the body.</summary>
    public bool Touches(Vector3 middle, float radius)
    {
        if (!_hasBody)
            return false;
        var line = _middle - _eye;
        var along = Math.Clamp(Vector3.Dot(middle - _eye, line) / Math.Max(line.LengthSquared(), 1e-6f), 0, 1);
        return Vector3.DistanceSquared(middle, _eye + line * along) < (radius + Widest) * (radius + Widest);
    }

    /// <summary>Finds out what a mesh hides of the body.</summary>
    public void Look(Mesh mesh, int firstIndex, int indexCount, in Matrix4x4 world)
    {
        if (!Matrix4x4.Invert(world, out var inverse))
            return;
        var eye = Vector3.Transform(_eye, inverse);
        for (var i = 0; i < _ends.Length; i++)
        {
            if ((_hidden & 1 << i) == 0 && mesh.Crosses(eye, Vector3.Transform(_ends[i], inverse), firstIndex, indexCount))
                _hidden |= 1 << i;
        }
    }

    /// <summary>Whether a thing has to open: it hides the body, or stands right before the lens.</summary>
    public bool Opens(Mesh mesh, in Matrix4x4 world, Vector3 middle, float radius) =>
        _opening > 0 && Touches(middle, radius) || _hasBody && Vector3.Distance(middle, _eye) < radius + AtLens && IsAtLens(mesh, world);

    bool IsAtLens(Mesh mesh, in Matrix4x4 world)
    {
        if (!Matrix4x4.Invert(world, out var inverse))
            return false;
        var nearest = Vector3.Clamp(Vector3.Transform(_eye, inverse), mesh.Center - mesh.HalfSize, mesh.Center + mesh.HalfSize);
        return Vector3.DistanceSquared(Vector3.Transform(nearest, world), _eye) < AtLens * AtLens;
    }

    /// <summary>How much is left, 0 to 1, of the crown of a tree: a hole in it would show leaves behind leaves.</summary>
    public float LeftOf(Mesh crown, in Matrix4x4 world, Vector3 middle, float radius)
    {
        if (!_hasBody || !Touches(middle, radius + CrownAtLens) || !Matrix4x4.Invert(world, out var inverse))
            return 1;
        // In a space in which it is a ball of radius 1.
        var half = Vector3.Max(crown.HalfSize, new(0.1f));
        var eye = (Vector3.Transform(_eye, inverse) - crown.Center) / half;
        var line = (Vector3.Transform(_ends[0], inverse) - crown.Center) / half - eye;
        var nearest = eye + line * Math.Clamp(-Vector3.Dot(eye, line) / Math.Max(line.LengthSquared(), 1e-6f), 0, 1);
        return Math.Min(Beyond(eye, CrownAtLens), Beyond(nearest, CrownAtLine));

        float Beyond(Vector3 place, float reach)
        {
            var share = Math.Clamp((place.Length() - 1) * radius / reach, 0, 1);
            return share * share * (3 - 2 * share);
        }
    }

    public void Finish()
    {
        var isHidden = _hasBody && BitOperations.PopCount((uint)_hidden) > _ends.Length / 2;
        _opening = Math.Clamp(_opening + (float)Clock.Delta / (isHidden ? Seconds : -Seconds), 0, 1);
    }
}
