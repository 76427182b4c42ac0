// Small enemies block the player for a moment. Large enemies push the player away from their position.
public partial class PlayerController
{
    /// <summary>
    /// Seconds after which the player can squeeze past a monster. Monsters move close to standing players, and would otherwise trap them.
    /// </summary>
    const float Patience = 0.2f;

    float heldUpFor;

    const int PartsOfLargeBodies = 3;
    const float HeightShare = 3;

    protected override bool AdjustVelocity(ref Vector3 velocity)
    {
        var isChanged = HoldUp(ref velocity);
        if (UsingSkillElement() is { ignore_user_collision: true })
            return isChanged;
        var lift = viewModelTrans is { Object.IsDestroyed: false } model ? model.Position.Y - Transform.Position.Y : 0;
        foreach (var other in SceneManager.opcManager.opcList)
        {
            if (!other.Exists() || other.teamType == teamType || other.isDead || other.damage_areaS.Length < PartsOfLargeBodies)
                continue;
            foreach (ref readonly var part in other.damage_areaS.AsSpan())
            {
                if (!part.isHit(Transform.Position + velocity + new Vector3(0, lift, 0), colisionRadius, HeightShare * colisionHeight))
                    continue;
                var away = (Transform.Position - part.Center) with { Y = 0 };
                velocity += away.Normalised() * (part.Radius + colisionRadius - away.Length());
                isChanged = true;
            }
        }
        return isChanged;
    }

    bool HoldUp(ref Vector3 velocity)
    {
        var wanted = velocity;
        if (!base.AdjustVelocity(ref velocity))
        {
            heldUpFor = 0;
            return false;
        }
        heldUpFor += frameTime;
        if (heldUpFor < Patience || skillContoroler.isAttacking())
            return true;
        velocity = wanted;
        isSqueezing = true;
        var isHeldUp = base.AdjustVelocity(ref velocity);
        isSqueezing = false;
        return isHeldUp;
    }
}
