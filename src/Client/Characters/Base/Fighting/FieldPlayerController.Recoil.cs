// The whole body feels a blow: it gives way, and soft ones are pressed together, for as long as its motions stand still; then it springs
// back. That is only seen. Where the character is, the rules say.
public partial class FieldPlayerController
{
    const float RecoilWay = 0.28f, RecoilSquash = 0.2f;

    /// <summary>How much wider what is pressed together gets.</summary>
    const float RecoilBulge = 0.6f;

    /// <summary>How fast it swings, in radians a second, and how soon it is still again.</summary>
    const float RecoilSwing = 26, RecoilDamping = 13, RecoilTime = 0.35f;

    Vector3 _recoil;
    double _recoilStart = double.NegativeInfinity;
    bool _isRecoiling;

    /// <summary>Gives way to a blow that comes from somewhere. Characters that never flinch stand firm.</summary>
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
