namespace Engine;

/// <summary>Draws the world as finely as the machine can do it 60 times a second: watches what frames cost and saves where most of it goes.</summary>
public static class AutoQuality
{
    /// <summary>The share of the longest time that a frame should take at most after something has become finer.</summary>
    const double Comfortable = 0.9;

    /// <summary>A frame that is busy with other things for this long is loading something: a simpler picture would not help.</summary>
    const double Loading = 0.012;

    /// <summary>How many frames are judged together; where frames are long, fewer are enough.</summary>
    const int Frames = 12, Fewest = 5;
    const double SlowEnough = 0.3;

    /// <summary>A little too slow once may be chance.</summary>
    const double Plainly = 1.15;

    /// <summary>Somewhere new much is still on its way for this many seconds. The very first picture is only a guess and judged sooner.</summary>
    const double Arrival = 2, FirstArrival = 0.2;

    /// <summary>Seconds without trouble that lead to a finer picture. Each time it was too fine after all doubles them.</summary>
    const double Patience = 1.5, MostPatience = 120;

    /// <summary>What the next kind of picture leaves of the work, about, and what the next coarser meshes leave of the corners.</summary>
    const double LeftByKind = 0.8, LeftByDetail = 0.9;

    /// <summary>The share of the pixels that a smaller world does not save: the interface, and enlarging the world.</summary>
    const double AlwaysPainted = 0.15;

    static readonly DrawQuality[] Kinds =
    [
        DrawQuality.High,
        DrawQuality.High with { Name = "usual", ShadowMap = 1024, Samples = 2 },
        DrawQuality.Plain,
        DrawQuality.Plain with { Name = "light", KeepsShadows = true },
    ];

    // Steps that hardly anybody sees, down to where the picture is still good to look at. Without shadows it would cost no more than 6 % less.
    static readonly float[] Details = [0.5f, 0.42f, 0.35f, 0.3f, 0.25f, 0.2f];
    static readonly float[] Scales = [1, 0.92f, 0.85f, 0.78f, 0.72f, 0.66f, 0.6f, 0.55f, 0.5f];

    static readonly Comparer<Cost> ByLength = Comparer<Cost>.Create(static (a, b) => a.Whole.CompareTo(b.Whole));
    static readonly Dictionary<string, Step> Places = [];
    static readonly Cost[] Recent = new Cost[Frames];
    static string _place = "";
    static Step _best, _step;
    static int _count, _slow;
    static bool _isGuess;
    static double _spent, _easy, _patience = Patience, _waits;

    /// <summary>Whether the quality follows the machine; otherwise it stays as it is set.</summary>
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

    /// <summary>What a frame may take, in seconds, so that 60 of them fit in one with some room. With a slower display it cannot be quicker than that.</summary>
    static double Longest => Math.Max(1 / 62.0, Screen.Main.VerticalSync ? 1.02 / Screen.Main.RefreshRate : 0);

    /// <summary>Begins with the best that such a machine may reach.</summary>
    public static void Start(bool hasGraphicsCard)
    {
        Reset();
        _step = new(hasGraphicsCard ? 0 : Array.IndexOf(Kinds, DrawQuality.Plain), 0, 0);
        _best = _step;
        IsOn = true;
    }

    /// <summary>Tells what a frame took, in seconds.</summary>
    /// <param name="rest">What the game did before it was drawn.</param>
    /// <param name="drawing">From there until it was shown.</param>
    /// <param name="preparing">How long the drawing thread worked meanwhile, and did not wait for who paints.</param>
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

    // What fitted at a place fits there again.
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
        _patience = Patience;
        _waits = 0;
    }

    static void Judge()
    {
        _isGuess = false;
        // Without the longest, which were held up by something, and as many of the shortest.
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
            // What has just become finer was too much.
            if (_easy < 0)
                _patience = Math.Min(_patience * 2, MostPatience);
            _easy = 0;
            Take(Coarser(cost));
            return;
        }
        if (_easy < 0 && _easy + passed >= 0)
            _patience = Math.Max(_patience / 2, Patience);
        _easy += passed;
        // Waiting for the display hides how much time is left: only trying tells.
        if (_easy < _patience || Finer(Screen.Main.VerticalSync ? cost with { Pixels = 0 } : cost) is var finer && finer == _step)
            return;
        Take(finer);
        _easy = -Patience;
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

    /// <summary>The finest step for which there should be room. Sharpness is seen first.</summary>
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

    /// <summary>What the next smaller picture leaves of the pixels.</summary>
    static double LeftByScale(int scale) => Painted(scale + 1) / Painted(scale);

    static double Painted(int scale) => AlwaysPainted + (1 - AlwaysPainted) * Scales[scale] * Scales[scale];

    static void Take(Step step)
    {
        if (step != _step)
            Graphics.Quality = step.Quality;
        _step = step;
    }

    /// <summary>Seconds of a frame: for the drawing thread, for those that paint, and for all that has nothing to do with drawing.</summary>
    readonly record struct Cost(double Corners, double Pixels, double Others)
    {
        public double Whole => Corners + Pixels + Others;

        public static Cost operator +(Cost a, Cost b) => new(a.Corners + b.Corners, a.Pixels + b.Pixels, a.Others + b.Others);
        public static Cost operator /(Cost a, double by) => new(a.Corners / by, a.Pixels / by, a.Others / by);
    }

    /// <summary>Below the last kind of picture, meshes and size go down on their own.</summary>
    readonly record struct Step(int Kind, int Detail, int Scale)
    {
        public DrawQuality Quality => Detail + Scale == 0 ? Kinds[Kind] : Kinds[Kind] with { Detail = Details[Detail], Scale = Scales[Scale] };
    }
}
