namespace Engine;

/// <summary>What stands as one and fades as one where it hides whom a camera keeps in view: a trunk with its crown, an arch with its cloth.</summary>
public sealed class Cover
{
    const double Seconds = 0.3;

    /// <summary>On a walk past a row of things, or at the edge of one, they must not come and go.</summary>
    const double Lasting = 0.6;

    /// <summary>Seconds for which a post may hide somebody who passes behind it.</summary>
    const double Passing = 0.8;

    double _hidesUntil = double.NegativeInfinity, _closeUntil = double.NegativeInfinity, _last, _beforeSince, _beforeLast = double.NegativeInfinity;
    float _fading, _leaving;

    /// <summary>How much stays of what hides a body; of what fills the picture, nothing does.</summary>
    public float Hint { get; init; } = 0.12f;

    /// <summary>How much of it is seen, up to 1.</summary>
    public float Left
    {
        get
        {
            var step = (float)((Clock.Now - _last) / Seconds);
            _last = Clock.Now;
            _fading = Math.Clamp(_fading + (Clock.Now < _hidesUntil ? step : -step), 0, 1);
            _leaving = Math.Clamp(_leaving + (Clock.Now < _closeUntil ? step : -step), 0, 1);
            return float.Lerp(1, Hint, Soft(_fading)) * (1 - Soft(_leaving));
        }
    }

    internal bool IsFading => _fading > 0;

    /// <summary>Tells that it hides somebody in this frame.</summary>
    public void Hides() => _hidesUntil = Clock.Now + Lasting;

    /// <summary>Tells that it hides a part of a character in this frame. When the character stays there, that is too much.</summary>
    internal void StandsBefore()
    {
        if (Clock.Now > _beforeLast + Lasting)
            _beforeSince = Clock.Now;
        _beforeLast = Clock.Now;
        if (Clock.Now > _beforeSince + Passing)
            Hides();
    }

    internal void FillsPicture() => _closeUntil = Clock.Now + Lasting;

    static float Soft(float share) => share * share * (3 - 2 * share);
}
