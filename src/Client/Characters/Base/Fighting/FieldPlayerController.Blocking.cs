// Characters of different teams block each other's movement.
public partial class FieldPlayerController
{
    const float MonsterShare = 2f / 3, PlayerShare = 0.4f, HeightShare = 3;

    /// <summary>Minimum distance in metres to other characters while this character walks around them.</summary>
    const float ElbowRoom = 0.15f;

    static readonly Capsule Sweep = new(default, default, 0);
    static readonly Sphere3 part = new(default, 0);

    public float colisionRadius = 0.5f, colisionHeight = 1;

    /// <summary>Whether the character is squeezing past others.</summary>
    protected bool isSqueezing;

    /// <summary>If another character blocks the movement, leaves only its sideways part.</summary>
    protected virtual bool AdjustVelocity(ref Vector3 velocity) => IsMob ? AdjustVelocity_Mob(ref velocity) : AdjustVelocity_PC(ref velocity);

    protected virtual bool AdjustVelocity_PC(ref Vector3 velocity)
    {
        var passesAll = PassesCharacters;
        var next = NextPlace(velocity);
        if (!passesAll && !SceneManager.inst.forceThroughOpcField)
        {
            foreach (var other in SceneManager.opcManager.opcList)
            {
                if (IsInTheWay(other) && HitCheck(other, next, HeightShare * colisionHeight, ref velocity))
                    return true;
            }
        }
        // Other players have already been stopped by monsters on their own clients. Here they move in straight lines between two reports,
        // which may lead through a monster, so monsters do not block them.
        if (IsOPC && !isJumping && !skillContoroler.isAttacking())
            return false;
        foreach (var other in SceneManager.mobManager.spownMonsterList)
        {
            if (!other.summonMobInfo.isSummonMob && (!passesAll || other.monster is { not_slip_through_by_skill: true })
                && IsInTheWay(other) && HitCheck(other, next, HeightShare * colisionHeight, ref velocity))
                return true;
        }
        return false;
    }

    /// <summary>Monsters that would block this character: the centre of each hitbox, and the distance at which it blocks.</summary>
    public IEnumerable<(Vector3 Center, float Reach)> BodiesInTheWay()
    {
        foreach (var other in SceneManager.mobManager.spownMonsterList)
        {
            if (other.summonMobInfo.isSummonMob || !IsInTheWay(other))
                continue;
            foreach (var area in other.damage_areaS)
                yield return (area.Center, area.Radius * MonsterShare + colisionRadius + ElbowRoom);
        }
    }

    protected bool AdjustVelocity_Mob(ref Vector3 velocity)
    {
        var wanted = velocity;
        if (PassesCharacters || PlayerController.inst is not { } own || own.seatId == seatId || own.teamType == GameConstants.TeamType.Empty
            || !HitCheck(own, NextPlace(velocity), HeightShare * colisionHeight, ref velocity))
            return false;
        // On the server the monster keeps walking. If it stopped here, players would attack a position where it no longer is, so it walks
        // around the player instead.
        var ahead = ((own.Transform.Position - Transform.Position) with { Y = 0 }).Normalised();
        if (!skillContoroler.isAttacking())
            velocity = wanted - ahead * Math.Max(Vector3.Dot(wanted, ahead), 0);
        return true;
    }

    bool PassesCharacters => isStepping || isSqueezing || UsingSkillElement() is { ignore_user_collision: true };

    bool IsInTheWay(FieldPlayerController other) => other != this && other.Exists() && other.isRendering && !other.isDead
        && other.teamType != GameConstants.TeamType.Empty && other.teamType != teamType;

    Vector3 NextPlace(Vector3 velocity) =>
        Transform.Position + velocity + new Vector3(0, viewModelTrans is { Object.IsDestroyed: false } ? viewModelTrans.Position.Y - Transform.Position.Y : 0, 0);

    /// <summary>Whether another character blocks a movement. If so, only the vertical part of the movement is left.</summary>
    protected bool HitCheck(FieldPlayerController target, Vector3 nextPosition, float cylinderHeight, ref Vector3 velocity)
    {
        var share = target.IsMob ? MonsterShare : PlayerShare;
        foreach (ref readonly var area in target.damage_areaS.AsSpan())
        {
            if (!area.isHit(share, nextPosition, colisionRadius, cylinderHeight) && !StopsSkill(target, area, velocity))
                continue;
            var way = area.Center - Transform.Position;
            // A character that already stands inside another one may walk out of it.
            if (way.X * velocity.X + way.Z * velocity.Z < 0)
                continue;
            velocity = new(0, velocity.Y, 0);
            return true;
        }
        return false;
    }

    bool StopsSkill(FieldPlayerController target, in Cylinder area, Vector3 velocity) =>
        skillContoroler.isAttacking() && target.monster is { not_slip_through_by_skill: true }
        && Sweep.Reset(NextPlace(default), velocity, colisionHeight).Hit(part.Reset(area.Center, area.Radius));
}
