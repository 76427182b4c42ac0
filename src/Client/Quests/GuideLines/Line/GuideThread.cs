/// <summary>
/// Thread on the ground that leads from the player's feet to a destination. Its texture is animated; its shape changes only when the player
/// moves.
/// </summary>
[HookOrder(Late = 900)]
public sealed class GuideThread : Component
{
    /// <summary>
    /// Distance from the player's feet in metres at which the thread begins; distance at which it is fully visible; distance from the
    /// destination at which it ends.
    /// </summary>
    const float Begin = 0.9f, Full = 2.4f, End = 0.7f;

    /// <summary>
    /// Distances from the destination in metres between which the thread fades out, because it is no longer needed there.
    /// </summary>
    const float Arrival = 3, Farewell = 5;

    /// <summary>Distance in metres at which the thread is twice as wide and most transparent, and its opacity there.</summary>
    const float Far = 50, Faintest = 0.6f;

    /// <summary>
    /// Length and width in metres of the thread's waves. The thread is wavy, because the player's character would hide a straight one.
    /// </summary>
    const float Wave = 9, Swing = 0.7f;

    /// <summary>Distance in metres from the player's feet over which the thread curves towards the route.</summary>
    const float Bend = 4;

    const float FadeTime = 0.5f, Nudge = 0.04f;
    const double SearchInterval = 0.6;

    [Bound] MeshRenderer _renderer = null!;
    [Bound] float _width = 0.6f, _patternLength = 2.4f, _speed = 0.35f;

    readonly GuideWay _way = new();
    readonly Mesh _mesh = new("thread")
    {
        Vertices = new MeshVertex[GuideWay.MostPlaces * 2],
        Indices = [.. Enumerable.Range(0, GuideWay.MostPlaces - 1).SelectMany(i => (int[])[2 * i, 2 * i + 1, 2 * i + 2, 2 * i + 2, 2 * i + 1, 2 * i + 3])],
    };
    Vector3 _drawnFrom, _lastPlace;
    bool _isPatched;
    double _nextSearch, _appeared;

    /// <summary>Position to which the thread leads.</summary>
    public Vector3 Goal { get; set; }

    public Color Color { get; set; } = Color.White;

    /// <summary>Removes the route, for example after a change of maps.</summary>
    public void Clear()
    {
        _way.Clear();
        _mesh.VertexCount = 0;
        _mesh.IndexCount = 0;
        _nextSearch = 0;
    }

    protected override void OnCreate()
    {
        _renderer.Mesh = _mesh;
        _renderer.Material?.GetTexture()?.Repeats = true;
    }

    protected override void OnLateUpdate()
    {
        var own = PlayerController.inst.Transform.Position;
        var now = Clock.Now;
        var isWalking = own != _lastPlace;
        var leadsOn = _way.Follow(own, Goal) && (isWalking || !_isPatched);
        if (!leadsOn && now >= _nextSearch)
        {
            FindWay(own, isWalking);
            _nextSearch = now + SearchInterval;
        }
        if (now < _appeared + FadeTime + Clock.GameDelta || Vector3.DistanceSquared(own, _drawnFrom) > Nudge * Nudge)
            Build(own, (float)Math.Clamp((now - _appeared) / FadeTime, 0, 1));
        _lastPlace = own;
        _renderer.Material?.MoveTexture(new(-(float)(now * _speed % 1), 0));
    }

    // Searching for a long route takes a moment, which is not noticeable while the player stands still. While the player is walking, only a
    // connection to the existing route is searched.
    void FindWay(Vector3 own, bool isWalking)
    {
        var isKnown = _way.LeadsTo(Goal, own);
        _isPatched = isKnown && isWalking;
        if (_isPatched)
            _way.Join(own);
        else
            _way.Find(own, Goal);
        if (!isKnown)
            _appeared = Clock.Now;
    }

    protected override void OnDestroy() => _mesh.Destroy();

    void Build(Vector3 own, float opacity)
    {
        _drawnFrom = own;
        var places = _way.Places;
        var first = _way.Reached;
        var count = Math.Min(places.Count - first, GuideWay.MostPlaces);
        _mesh.VertexCount = 0;
        _mesh.IndexCount = 0;
        if (count < 2)
            return;
        opacity *= Share(Vector3.Distance(own, Goal), Arrival, Farewell);
        for (var i = 0; i < count; i++)
        {
            var way = i * GuideWay.Step;
            var left = (count - 1 - i) * GuideWay.Step;
            var at = (first + i) * GuideWay.Step;
            var place = places[first + i];
            var along = places[Math.Min(first + i + 1, places.Count - 1)] - places[Math.Max(first + i - 1, 0)];
            var side = new Vector3(along.Z, 0, -along.X).Normalised();
            place += side * MathF.Sin(at / Wave * MathF.Tau) * Swing * Share(left, 0, Bend);
            if (way < Bend)
                place = Vector3.Lerp(place, own, MathF.Pow(1 - way / Bend, 2));
            side *= _width / 2 * (1 + way / Far);
            var strength = opacity * Share(way, Begin, Full) * Share(left, 0, End) * float.Lerp(1, Faintest, Share(way, Full, Far));
            var color = MeshVertex.Pack(new(Color.R, Color.G, Color.B), strength);
            _mesh.Vertices[2 * i] = new(GuideWay.OnGround(place - side, place.Y), Vector3.UnitY, color, texCoord: new(at / _patternLength, 0));
            _mesh.Vertices[2 * i + 1] = new(GuideWay.OnGround(place + side, place.Y), Vector3.UnitY, color, texCoord: new(at / _patternLength, 1));
        }
        _mesh.VertexCount = count * 2;
        _mesh.IndexCount = (count - 1) * 6;
        _mesh.Upload();
    }

    static float Share(float value, float from, float to) => Math.Clamp((value - from) / (to - from), 0, 1);
}
