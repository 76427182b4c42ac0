// Where a character can be hit, and how it shows that it was.
public partial class FieldPlayerController
{
    public float hitRadius = 0.8f, hitHeight = 1;

    protected bool damage_area_updated = true;

    /// <summary>The parts of the body that attacks meet.</summary>
    public Cylinder[] damage_areaS => [new(GetCenter(), hitRadius, hitHeight, 0)];

    public bool isHitStoping { get; private set; }
    public EffectController? PlayingHitEffObj { get; set; }

    public Vector3 GetCenter() => Transform.Position + new Vector3(0, 0.9f, 0);

    public virtual void StartHitMotion()
    {
    }

    /// <summary>Freezes its motions for a moment.</summary>
    public void OccurHitStop(float seconds)
    {
    }

    /// <summary>Flashes red.</summary>
    public void StartDamageHitEffect()
    {
    }

    public void StopDamageHitEffect()
    {
    }

    /// <summary>Puts an effect to where the character stands and looks.</summary>
    public void OccurEffect(EffectController effect)
    {
        effect.Transform.Position = Transform.Position;
        effect.Transform.WorldAngles += Transform.WorldAngles;
    }
}
