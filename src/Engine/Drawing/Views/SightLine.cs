namespace Engine;

/// <summary>What a camera has to see: the body that it keeps in view, whom that one fights, the picture right before its lens, and most of what
/// lies beside the body.</summary>
sealed class SightLine
{
    /// <summary>What stands as close as this before the body belongs to its place.</summary>
    const float Gap = 0.4f;

    /// <summary>This close to the lens anything fills the picture.</summary>
    const float AtLens = 1.6f;

    const float HalfWidth = 0.28f, HalfHeight = 0.45f;

    /// <summary>How much of the body may be hidden: posts hide less, and hide a walking character only for a moment. Who stays where one of his
    /// sides is hidden sees too little of himself, too.</summary>
    const int Most = 5, MostOfWhoStays = 2;

    /// <summary>The points by which is judged how much of the picture a thing takes, and how many of them are too much for one before the body.
    /// What has faded comes back with fewer, so that it does not go and come at the edge.</summary>
    const int MostOfPicture = 5, MostOfFaded = 3;

    /// <summary>Where those points lie. Two columns are never so far apart that a broad stone has room between them.</summary>
    static readonly float[] Columns = [-0.93f, -0.71f, -0.45f, -0.22f, 0, 0.22f, 0.45f, 0.71f, 0.93f], Rows = [-0.85f, -0.5f, 0, 0.5f, 0.85f];

    /// <summary>Whatever has a smaller radius for each metre from the eye cannot take that much.</summary>
    const float LeastOfPicture = 0.2f;

    /// <summary>Of a thing that also stands beside the body only what lies within this many metres from the eye counts: a house beside the body stays,
    /// an arch beside the camera does not.</summary>
    const float BesideLens = 4.5f;

    /// <summary>The share of the box around a crown that its leaves fill.</summary>
    const float Roundness = 0.9f;

    /// <summary>Waist and face come first: whatever stays before them is in the way, however thin it is.</summary>
    static readonly Vector2[] Places = [default, new(-0.5f, 0), new(0.5f, 0), new(0, 1), new(-1, -1), new(-1, 0), new(-1, 1), new(1, -1), new(1, 0), new(1, 1)];

    const int WaistAndFace = 4;

    readonly Vector3[] _body = new Vector3[Places.Length], _foe = new Vector3[Places.Length], _lens = new Vector3[Places.Length], _picture = new Vector3[Columns.Length * Rows.Length];
    Vector3 _eye;
    float _distance;
    bool _hasBody, _hasFoe;

    public void Begin(Camera camera)
    {
        _hasBody = camera.Sight is not null;
        _hasFoe = camera.Foe is not null;
        if (camera.Sight is not { } middle)
            return;
        var at = camera.Transform;
        var slope = Projections.Slope(camera.FieldOfView);
        var right = at.Right * (slope * camera.PixelSize.X / camera.PixelSize.Y);
        var up = at.Up * slope;
        _eye = at.Position;
        _distance = Vector3.Distance(middle, _eye) - Gap;
        for (var i = 0; i < Places.Length; i++)
        {
            _body[i] = PartOf(middle, i);
            _foe[i] = PartOf(camera.Foe ?? middle, i);
            _lens[i] = _eye + (at.Forward + 0.7f * (right * Places[i].X + up * Places[i].Y)) * AtLens;
        }
        for (var i = 0; i < _picture.Length; i++)
            _picture[i] = at.Forward + right * Columns[i % Columns.Length] + up * Rows[i / Columns.Length];

        Vector3 PartOf(Vector3 body, int place)
        {
            var end = body + at.Right * (Places[place].X * HalfWidth) + at.Up * (Places[place].Y * HalfHeight);
            return end - (end - _eye).Normalised() * Gap;
        }
    }

    /// <summary>Tells a mesh's cover what it is in the way of. Inside the crown of a tree nothing else is seen, whichever of its leaves are near.</summary>
    public void Test(Cover cover, Mesh mesh, in Matrix4x4 world, Vector3 middle, float radius, bool isCrown)
    {
        var away = Vector3.Distance(middle, _eye);
        var reach = isCrown || away + radius < _distance ? _distance : MathF.Min(_distance, BesideLens);
        var isBefore = away - radius < reach && (isCrown || radius > away * LeastOfPicture);
        if (!_hasBody || !isBefore && !Touches(middle, radius, _body[0]) && !(_hasFoe && Touches(middle, radius, _foe[0])) || !Matrix4x4.Invert(world, out var inverse))
            return;
        var eye = Vector3.Transform(_eye, inverse);
        if (isCrown && IsInCrown(eye) || away < radius + AtLens && Crossed(_lens) > 0)
            cover.FillsPicture();
        else if (Crossed(_body) is var hidden && hidden >= Most || _hasFoe && Crossed(_foe) >= Most || isBefore && TakesPicture())
            cover.Hides();
        else if (hidden > MostOfWhoStays || Crossed(_body.AsSpan(0, WaistAndFace)) > 0)
            cover.StandsBefore();

        int Crossed(ReadOnlySpan<Vector3> ends)
        {
            var count = 0;
            foreach (var end in ends)
                count += mesh.Crosses(eye, Vector3.Transform(end, inverse)) ? 1 : 0;
            return count;
        }

        bool TakesPicture()
        {
            var count = 0;
            var columns = 0;
            for (var i = 0; i < _picture.Length; i++)
            {
                var end = Vector3.Transform(_eye + _picture[i] * reach, inverse);
                if (!(isCrown ? IsInCrown(NearestTo(mesh.Center, eye, end)) : mesh.Crosses(eye, end)))
                    continue;
                count++;
                columns |= 1 << i % Columns.Length;
            }
            // A post may take a whole column.
            return count >= (cover.IsFading ? MostOfFaded : MostOfPicture) && (isCrown || cover.IsFading || !int.IsPow2(columns));
        }

        bool IsInCrown(Vector3 place) => ((place - mesh.Center) / Vector3.Max(mesh.HalfSize * Roundness, new(0.1f))).LengthSquared() < 1;
    }

    bool Touches(Vector3 middle, float radius, Vector3 body) =>
        Vector3.DistanceSquared(middle, NearestTo(middle, _eye, body)) < (radius + AtLens) * (radius + AtLens);

    static Vector3 NearestTo(Vector3 place, Vector3 from, Vector3 to)
    {
        var line = to - from;
        return from + line * Math.Clamp(Vector3.Dot(place - from, line) / Math.Max(line.LengthSquared(), 1e-6f), 0, 1);
    }
}
