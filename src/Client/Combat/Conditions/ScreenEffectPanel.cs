/// <summary>Covers the whole screen except for a hole in the middle. Shown while the player's own character is blinded.</summary>
public sealed class ScreenEffectPanel : Component
{
    const string Hole = "_HoleTex";

    [Bound] RawImage _image = null!;
    [Bound] AlphaTween _alphaTween = null!;

    /// <summary>Size of the hole over time, as a fraction of the screen.</summary>
    [Bound] Curve _curve = Curve.Linear;
    [Bound] float _aspectRatio = 1;
    float passTime, duration;

    public void StartCondition(float restTime)
    {
        passTime = 0;
        duration = restTime;
        _alphaTween.PlayForward();
    }

    public void UpdateRestTime(float restTime)
    {
        if (restTime < passTime)
            passTime = 0;
        duration = restTime;
    }

    public void EndCondition()
    {
        Object.Destroy(_alphaTween.Duration);
        _alphaTween.PlayReverse();
    }

    protected override void OnCreate()
    {
        _image.Texture = Texture.White;
        _image.Material = _image.Material?.Copy();
    }

    protected override void OnUpdate()
    {
        if (passTime > duration || duration <= 0)
            return;
        var share = _curve.At(passTime / duration);
        var wide = share * _aspectRatio;
        _image.Material?.SetPlacement(Hole, new(1 / wide, 1 / share), new((1 - wide) / 2, (1 - share) / 2));
        passTime += (float)Clock.Delta;
    }
}
