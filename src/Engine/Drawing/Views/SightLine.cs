namespace Engine;

/// <summary>Finds objects that hide a character, their opponent or much of the image from the camera, so that these objects fade.</summary>
sealed class SightLine
{
    /// <summary>
    /// Distance in metres in front of a character within which objects do not fade, because they belong to the character's surroundings.
    /// </summary>
    const float Gap = 0.4f;

    /// <summary>Distance in metres from the camera within which any object fills the image.</summary>
    const float AtLens = 1.6f;

    const float HalfWidth = 0.28f, HalfHeight = 0.45f;

    /// <summary>
    /// A character's body has several test points. An object fades at once if it hides as many as the first number. If it hides more than
    /// the second number, it fades only if the character stays behind it.
    /// </summary>
    const int Most = 5, MostOfWhoStays = 2;

    /// <summary>
    /// Number of test points in the image that an object in front of the character must cover to fade. A faded object stays faded with the
    /// second, lower number, so that it does not flicker.
    /// </summary>
    const int MostOfPicture = 5, MostOfFaded = 3;

    /// <summary>
    /// Horizontal and vertical positions of the test points in the image. The columns are so close together that no broad stone fits
    /// between them.
    /// </summary>
    static readonly float[] Columns = [-0.93f, -0.71f, -0.45f, -0.22f, 0, 0.22f, 0.45f, 0.71f, 0.93f], Rows = [-0.85f, -0.5f, 0, 0.5f, 0.85f];

    /// <summary>
    /// Least size of an object that can hide a large part of the image: its radius as a multiple of its distance from the camera.
    /// </summary>
    const float LeastOfPicture = 0.2f;

    /// <summary>
    /// Distance in metres from the camera up to which objects beside the character are tested. An arch close to the camera can therefore
    /// fade, but a house beside the character cannot.
    /// </summary>
    const float BesideLens = 4.5f;

    /// <summary>Share of the box around a tree's crown that is filled with leaves.</summary>
    const float Roundness = 0.9f;

    /// <summary>
    /// Tested points of a character's body. Waist and face come first: any object that stays in front of them fades, however thin it is.
    /// </summary>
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

    /// <summary>
    /// Tests whether a mesh hides anything important. If it does, reports this to the group of objects with which the mesh fades. The crown
    /// of a tree counts as filled with leaves.
    /// </summary>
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
            // A narrow post may cover a whole column of test points, so an object must cover points in at least two columns.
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
