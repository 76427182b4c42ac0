namespace Engine;

/// <summary>Finds out what the machine can draw: watches how long frames take and goes down or up a ladder of qualities.</summary>
public static class AutoQuality
{
    /// <summary>A frame should not take longer, in seconds. The last step gives up so much that only a picture that stutters is worse.</summary>
    const double Longest = 1 / 58.0, LongestBeforeLast = 1 / 30.0;

    /// <summary>Below this share of it there is room for the next better step.</summary>
    const double Easy = 0.6;

    /// <summary>So many easy times in a row lead up. Each fall from a step doubles what it takes to try it again.</summary>
    const int Patience = 8;

    /// <summary>Frames that are as long as this together, in seconds, are judged as soon as there are a few of them.</summary>
    const double SlowEnough = 0.4;
    const int Fewest = 5;

    /// <summary>What a step down leaves of the work, about.</summary>
    const double Saved = 0.8;

    static readonly DrawQuality[] Steps =
    [
        DrawQuality.High,
        DrawQuality.High with { Name = "usual", ShadowMap = 1024, Samples = 2 },
        DrawQuality.Plain,
        DrawQuality.Plain with { Name = "plain 85 %", Scale = 0.85f, KeepsShadows = true },
        DrawQuality.Plain with { Name = "plain 70 %", Scale = 0.7f, Detail = 0.4f, KeepsShadows = true },
        DrawQuality.Plain with { Name = "plain 60 %", Scale = 0.6f, Detail = 0.35f, KeepsShadows = true },
        DrawQuality.Low,
    ];

    static readonly double[] Recent = new double[12];
    static readonly int[] Falls = new int[Steps.Length];
    static int _best, _step, _count, _easy;
    static double _spent;

    /// <summary>Whether the quality follows the machine; otherwise it stays as it is set.</summary>
    public static bool IsOn
    {
        get;
        set
        {
            field = value;
            if (value)
                Graphics.Quality = Steps[_step];
        }
    }

    /// <summary>Begins with the best that such a machine may reach.</summary>
    public static void Start(bool hasGraphicsCard)
    {
        Reset();
        _best = _step = hasGraphicsCard ? 0 : Array.IndexOf(Steps, DrawQuality.Plain);
        IsOn = true;
    }

    /// <summary>Tells how long a frame took, without the time that it waited for its turn.</summary>
    public static void Note(double seconds)
    {
        if (!IsOn)
            return;
        Recent[_count++] = seconds;
        _spent += seconds;
        if (_count < Recent.Length && (_count < Fewest || _spent < SlowEnough))
            return;
        // The one in the middle: loading makes single frames long.
        Array.Sort(Recent, 0, _count);
        var usual = Recent[_count / 2];
        (_count, _spent) = (0, 0);
        Judge(usual);
    }

    internal static void Reset()
    {
        Array.Clear(Falls);
        (IsOn, _best, _step, _count, _easy, _spent) = (false, 0, 0, 0, 0, 0);
    }

    static double LongestAt(int step) => step < Steps.Length - 2 ? Longest : LongestBeforeLast;

    static void Judge(double usual)
    {
        var step = _step;
        _easy = usual < (_step == Steps.Length - 1 ? LongestBeforeLast : Longest) * Easy ? _easy + 1 : 0;
        if (usual > LongestAt(_step))
        {
            Falls[_step]++;
            for (; step < Steps.Length - 1 && usual > LongestAt(step); usual *= Saved)
                step++;
        }
        else if (_step > _best && _easy >= Patience << Math.Min(Falls[_step - 1], 8))
            step--;
        if (step == _step)
            return;
        (_step, _easy) = (step, 0);
        Graphics.Quality = Steps[step];
    }
}
