namespace Engine;

/// <summary>
/// A group of objects that fade together when one of them hides a character from the camera, such as a trunk with its crown, or an arch
/// with its cloth.
/// </summary>
public sealed class Cover
{
    const double Seconds = 0.3;

    /// <summary>
    /// Seconds for which objects stay faded after they last hid a character, so that they do not flicker when the character walks past a
    /// row of them.
    /// </summary>
    const double Lasting = 0.6;

    /// <summary>Seconds for which a narrow object, such as a post, may hide a part of a character before the object fades.</summary>
    const double Passing = 0.8;

    double _hidesUntil = double.NegativeInfinity, _closeUntil = double.NegativeInfinity, _last, _beforeSince, _beforeLast = double.NegativeInfinity;
    float _fading, _leaving;

    /// <summary>Opacity of objects that hide a character. Objects right in front of the camera vanish completely.</summary>
    public float Hint { get; init; } = 0.12f;

    /// <summary>Current opacity, 0 to 1.</summary>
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

    /// <summary>Reports that the group hides a character in this frame, so that it fades.</summary>
    public void Hides() => _hidesUntil = Clock.Now + Lasting;

    /// <summary>
    /// Reports that the group hides a small part of a character in this frame. It fades only if this continues for a while.
    /// </summary>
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
