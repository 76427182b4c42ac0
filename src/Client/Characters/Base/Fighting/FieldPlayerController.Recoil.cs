// After a hit, the character's model is pushed back and soft monsters are squeezed while their animations are paused; then the model
// springs back. This is only visual: the character's position does not change.
public partial class FieldPlayerController
{
    const float RecoilWay = 0.28f, RecoilSquash = 0.2f;

    /// <summary>Additional width of a squeezed model, as a fraction of its compression.</summary>
    const float RecoilBulge = 0.6f;

    /// <summary>Values of the spring that moves the model back: speed in radians per second, damping, and duration in seconds.</summary>
    const float RecoilSwing = 26, RecoilDamping = 13, RecoilTime = 0.35f;

    Vector3 _recoil;
    double _recoilStart = double.NegativeInfinity;
    bool _isRecoiling;

    /// <summary>Pushes the model away from the origin of a hit. Monsters that never flinch are not pushed.</summary>
    public void Recoil(Vector3 from)
    {
        if (IsMob && monster is { hit_motion_enabled: 0 })
            return;
        _recoil = ((Transform.Position - from) with { Y = 0 }).Normalised() * RecoilWay;
        _recoilStart = Clock.Now;
        _isRecoiling = true;
    }

    void ShowRecoil()
    {
        if (!_isRecoiling || !avatarObject.Exists())
            return;
        if (isHitStoping)
            _recoilStart = Clock.Now;
        var time = (float)(Clock.Now - _recoilStart);
        _isRecoiling = time < RecoilTime;
        var share = _isRecoiling ? MathF.Exp(-RecoilDamping * time) * MathF.Cos(RecoilSwing * time) : 0;
        var flat = IsMonsterShaped ? RecoilSquash * share : 0;
        var size = 1 + ScaleAdd;
        avatarObject.Transform.Position = _seenPosition + _recoil * Math.Max(share, 0);
        avatarObject.Transform.LocalScale = new Vector3(1 + flat * RecoilBulge, 1 - flat, 1 + flat * RecoilBulge) * size;
    }
}
