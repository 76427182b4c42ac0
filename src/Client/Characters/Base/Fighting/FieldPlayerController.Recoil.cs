// A hit pushes the character's model back, and soft monsters are squeezed, as long as the motions are frozen; then the model springs back.
// This only changes the picture: the character's position stays.
public partial class FieldPlayerController
{
    const float RecoilWay = 0.28f, RecoilSquash = 0.2f;

    /// <summary>Additional width of a squeezed model, as a share of its compression.</summary>
    const float RecoilBulge = 0.6f;

    /// <summary>Spring that brings the model back: its speed in radians per second, its damping, and its duration in seconds.</summary>
    const float RecoilSwing = 26, RecoilDamping = 13, RecoilTime = 0.35f;

    Vector3 _recoil;
    double _recoilStart = double.NegativeInfinity;
    bool _isRecoiling;

    /// <summary>Pushes the model away from the origin of a hit. Characters that never flinch stand firm.</summary>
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
