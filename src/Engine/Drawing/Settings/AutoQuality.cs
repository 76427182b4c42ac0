namespace Engine;

/// <summary>
/// Chooses the best image quality at which the machine can draw 60 frames per second. It measures the frames and reduces the work that
/// takes most of their time.
/// </summary>
public static class AutoQuality
{
    /// <summary>The quality only increases if a frame is then expected to take less than this share of the time limit.</summary>
    const double Comfortable = 0.9;

    /// <summary>
    /// Seconds of work other than drawing from which on a frame is ignored: the game is loading something then, and a lower quality would
    /// not help.
    /// </summary>
    const double Loading = 0.012;

    /// <summary>Number of frames that are evaluated together, and the number that is enough if they are slow.</summary>
    const int Frames = 12, Fewest = 5;
    const double SlowEnough = 0.3;

    /// <summary>
    /// Factor by which frames must exceed the time limit for the quality to drop at once. If they exceed it by less, this must happen twice
    /// in a row, because it may be chance.
    /// </summary>
    const double Plainly = 1.15;

    /// <summary>
    /// Seconds for which frames are ignored in a new scene, while much is still loading; and the shorter time at the start of the game,
    /// when the quality is only a guess.
    /// </summary>
    const double Arrival = 2, FirstArrival = 0.2;

    /// <summary>
    /// Seconds of fast frames before a higher quality is tried. If it proves too slow, the wait before it is tried again doubles, up to the
    /// greatest value.
    /// </summary>
    const double Patience = 1.5, MostPatience = 120;

    /// <summary>Seconds for which a higher quality must be fast enough to count as a success.</summary>
    const double Trial = 10;

    /// <summary>
    /// Estimated share of the work that remains with the next lower quality setting, and estimated share of the vertices that remains with
    /// the next coarser meshes.
    /// </summary>
    const double LeftByKind = 0.8, LeftByDetail = 0.9;

    /// <summary>
    /// Share of the pixels that must be drawn even if the 3D world has a lower resolution: the interface, and enlarging the world's image.
    /// </summary>
    const double AlwaysPainted = 0.15;

    static readonly DrawQuality[] Kinds =
    [
        DrawQuality.High,
        DrawQuality.High with { Name = "usual", ShadowMap = 1024, Samples = 2 },
        DrawQuality.Plain,
        DrawQuality.Plain with { Name = "light", KeepsShadows = true },
    ];

    // Steps of detail and resolution that hardly anybody notices, down to the lowest that still looks good. Leaving out the shadows as well
    // would save only 6 %.
    static readonly float[] Details = [0.5f, 0.42f, 0.35f, 0.3f, 0.25f, 0.2f];
    static readonly float[] Scales = [1, 0.92f, 0.85f, 0.78f, 0.72f, 0.66f, 0.6f, 0.55f, 0.5f];

    static readonly Comparer<Cost> ByLength = Comparer<Cost>.Create(static (a, b) => a.Whole.CompareTo(b.Whole));
    static readonly Dictionary<string, Step> Places = [];
    static readonly Cost[] Recent = new Cost[Frames];
    static string _place = "";
    static Step _best, _step, _tooMuch;
    // The quality before a higher one was tried; null if none is being tried.
    static Step? _before;
    static int _count, _slow;
    static bool _isGuess;
    static double _spent, _easy, _patience = Patience, _waits;

    /// <summary>Whether the quality adapts to the machine. If not, it keeps its current setting.</summary>
    public static bool IsOn
    {
        get;
        set
        {
            field = value;
            if (value)
                Graphics.Quality = _step.Quality;
        }
    }

    /// <summary>Time limit of a frame in seconds: a little less than a 60th of a second, or the refresh time of a slower display.</summary>
    static double Longest => Math.Max(1 / 62.0, Screen.Main.VerticalSync ? 1.02 / Screen.Main.RefreshRate : 0);

    /// <summary>Starts with the best quality for machines with a graphics card, or for those without one.</summary>
    public static void Start(bool hasGraphicsCard)
    {
        Reset();
        _step = new(hasGraphicsCard ? 0 : Array.IndexOf(Kinds, DrawQuality.Plain), 0, 0);
        _best = _step;
        IsOn = true;
    }

    /// <summary>Records the times of a frame, in seconds.</summary>
    /// <param name="rest">Time before drawing, for the game's own work.</param>
    /// <param name="drawing">Time from the start of drawing until the frame was shown.</param>
    /// <param name="preparing">Part of the drawing time in which the drawing thread was working, not waiting for the graphics card.</param>
    public static void Note(double rest, double drawing, double preparing)
    {
        if (!IsOn)
            return;
        if (Scenes.Active.Name != _place)
            Enter(Scenes.Active.Name);
        if (_waits > 0)
        {
            _waits -= rest + drawing;
            return;
        }
        if (rest > Loading || !WorldPicture.IsNew)
            return;
        Recent[_count++] = new(preparing, Math.Max(0, drawing - preparing), rest);
        _spent += rest + drawing;
        if (_count == Frames || _count >= Fewest && _spent > SlowEnough)
            Judge();
    }

    internal static void Reset()
    {
        Places.Clear();
        IsOn = false;
        _isGuess = true;
        _place = "";
        _best = default;
        _step = default;
        _slow = 0;
        Begin();
    }

    // When the player returns to a scene, the quality that was right for it is used again.
    static void Enter(string place)
    {
        Places[_place] = _step;
        _place = place;
        Begin();
        _waits = _isGuess ? FirstArrival : Arrival;
        if (Places.TryGetValue(place, out var known))
            Take(known);
    }

    static void Begin()
    {
        _count = 0;
        _spent = 0;
        _easy = 0;
        _before = null;
        _patience = Patience;
        _waits = 0;
    }

    static void Judge()
    {
        _isGuess = false;
        // Ignores the slowest quarter of the frames, which other work may have delayed, and the fastest quarter.
        Array.Sort(Recent, 0, _count, ByLength);
        var cost = new Cost();
        for (var i = _count / 4; i < _count - _count / 4; i++)
            cost += Recent[i];
        cost /= _count - _count / 4 * 2;
        var passed = Math.Max(_spent, _count / 60.0);
        _count = 0;
        _spent = 0;

        _slow = cost.Whole > Longest ? _slow + 1 : 0;
        if (cost.Whole > Longest * Plainly || _slow > 1)
        {
            var coarser = Coarser(cost);
            if (_before is { } before)
            {
                _patience = Math.Min(_patience * 2, MostPatience);
                _tooMuch = _step;
                // A frame that just misses a display's refresh takes twice as long, so the estimate may be lower than what worked before.
                if (before.IsAsMuchAs(coarser))
                    coarser = before;
            }
            _before = null;
            _easy = 0;
            Take(coarser);
            return;
        }
        _easy += passed;
        if (_before is not null && _easy > Trial)
        {
            _before = null;
            // A lower quality that works says nothing about the one that was too slow.
            if (_step.IsAsMuchAs(_tooMuch))
                _patience = Patience;
        }
        // With vertical sync, waiting for the display hides how much time a frame leaves for a higher quality. The only way to find out is
        // to try it.
        if (_easy < Patience || Finer(Screen.Main.VerticalSync ? cost with { Pixels = 0 } : cost) is var finer && finer == _step)
            return;
        if (_easy < _patience && finer.IsAsMuchAs(_tooMuch))
            return;
        _before = _step;
        Take(finer);
        _easy = 0;
    }

    static Step Coarser(Cost cost)
    {
        var step = _step;
        while (cost.Whole > Longest)
        {
            var byDetail = step.Detail + 1 < Details.Length ? cost.Corners * (1 - LeftByDetail) : 0;
            var byScale = step.Scale + 1 < Scales.Length ? cost.Pixels * (1 - LeftByScale(step.Scale)) : 0;
            if (step.Kind + 1 < Kinds.Length)
            {
                step = step with { Kind = step.Kind + 1 };
                cost = new(cost.Corners * LeftByKind, cost.Pixels * LeftByKind, cost.Others);
            }
            else if (byDetail > byScale)
            {
                step = step with { Detail = step.Detail + 1 };
                cost = cost with { Corners = cost.Corners - byDetail };
            }
            else if (byScale > 0)
            {
                step = step with { Scale = step.Scale + 1 };
                cost = cost with { Pixels = cost.Pixels - byScale };
            }
            else
                break;
        }
        return step;
    }

    /// <summary>
    /// Returns the highest quality that should stay within the time limit. A higher resolution comes before finer meshes, because players
    /// notice sharpness first.
    /// </summary>
    static Step Finer(Cost cost)
    {
        var step = _step;
        while (true)
        {
            var sharper = step.Scale > 0 ? cost with { Pixels = cost.Pixels / LeftByScale(step.Scale - 1) } : cost;
            var richer = step.Detail > 0 ? cost with { Corners = cost.Corners / LeftByDetail } : cost;
            if (step.Scale > 0 && sharper.Whole < Longest * Comfortable)
            {
                step = step with { Scale = step.Scale - 1 };
                cost = sharper;
            }
            else if (step.Detail > 0 && richer.Whole < Longest * Comfortable)
            {
                step = step with { Detail = step.Detail - 1 };
                cost = richer;
            }
            else
                break;
        }
        var mayRise = step == _step && step is { Scale: 0, Detail: 0 } && step.Kind > _best.Kind && cost.Whole < Longest * Comfortable * LeftByKind;
        return mayRise ? step with { Kind = step.Kind - 1 } : step;
    }

    /// <summary>Share of the pixels that remains at the next lower resolution.</summary>
    static double LeftByScale(int scale) => Painted(scale + 1) / Painted(scale);

    static double Painted(int scale) => AlwaysPainted + (1 - AlwaysPainted) * Scales[scale] * Scales[scale];

    static void Take(Step step)
    {
        if (step != _step)
            Graphics.Quality = step.Quality;
        _step = step;
    }

    /// <summary>Seconds that a frame takes on the drawing thread, for drawing the pixels, and for everything other than drawing.</summary>
    readonly record struct Cost(double Corners, double Pixels, double Others)
    {
        public double Whole => Corners + Pixels + Others;

        public static Cost operator +(Cost a, Cost b) => new(a.Corners + b.Corners, a.Pixels + b.Pixels, a.Others + b.Others);
        public static Cost operator /(Cost a, double by) => new(a.Corners / by, a.Pixels / by, a.Others / by);
    }

    /// <summary>
    /// A quality level: the general quality setting, the detail of meshes, and the resolution. Detail and resolution are only reduced once
    /// the lowest general setting is reached.
    /// </summary>
    readonly record struct Step(int Kind, int Detail, int Scale)
    {
        /// <summary>Whether the quality is at least as high as another one in every respect.</summary>
        public bool IsAsMuchAs(Step other) => Kind <= other.Kind && Detail <= other.Detail && Scale <= other.Scale;

        public DrawQuality Quality => Detail + Scale == 0 ? Kinds[Kind] : Kinds[Kind] with { Detail = Details[Detail], Scale = Scales[Scale] };
    }
}
