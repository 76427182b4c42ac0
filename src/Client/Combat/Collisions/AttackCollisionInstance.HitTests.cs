/*
 * Finds the characters that an active hitbox touches, with one result for each. GetHitList takes
 * candidates from the registry, drops those that CanBeHit rejects, and lets checkHitTest pick the
 * nearest body part for which Touches succeeds. The tests use the position, angles and existJudge
 * that Update sets, so Update has to run before them in each step. Nothing is remembered between
 * calls: the group limits repeated hits.
 */
using static AttackCollisionElement;

// Checks which characters a hitbox touches.
public partial class AttackCollisionInstance
{
    /// <summary>
    /// Exclusive limit for the measure of a hit. Cylinders and cones measure squared distance, so
    /// for them it stands for 100 metres.
    /// </summary>
    const float Farthest = 10000;

    /// <summary>
    /// A character that was hit, the position and body part of the hit, and its distance from the centre of the hitbox (0 to 1).
    /// </summary>
    public readonly record struct AttackHitResult(FieldPlayerController player, Vector3 hitPos, float damageRate, int partsID);

    public List<AttackHitResult> GetHitList(FieldPlayerManager registry)
    {
        if (!existJudge)
            return [];
        var hits = new List<AttackHitResult>();
        foreach (var target in registry.GetTargets(atkCol.hit_target, group.owner_teamType, group.owner_seatId))
        {
            if (CanBeHit(target) && checkHitTest(target, out var hitPos, out var partsID))
                hits.Add(new(target, hitPos, DamageRate(hitPos), partsID));
        }
        return hits;
    }

    public bool checkHitTest(FieldPlayerController player) => checkHitTest(player, out _, out _);

    /// <summary>Finds the nearest part of a character's body that the hitbox touches.</summary>
    public bool checkHitTest(FieldPlayerController player, out Vector3 hitPos, out int partsID)
    {
        var nearest = Farthest;
        hitPos = Vector3.Zero;
        // Without a hit, the results stay at the zero vector and part -1.
        partsID = -1;
        foreach (ref readonly var part in player.damage_areaS.AsSpan())
        {
            // On equal measures the later part wins.
            if (!Touches(part, out var measure) || measure > nearest)
                continue;
            nearest = measure;
            hitPos = part.Center;
            partsID = part.PartsID;
        }
        return nearest < Farthest;
    }

    /// <summary>
    /// A healing skill skips monsters of its own team only if a dungeon controller forbids it;
    /// without a controller they can be hit.
    /// </summary>
    bool CanBeHit(FieldPlayerController target) => target.Exists() && !(target.isDead && (target.IsMob || target.IsPC))
        && !(atkCol.isHealSkill && target.IsMob && target.teamType == group.owner_teamType
            && GameSystem.inst.dungeonController is { healsMonsters: false });

    // Cone-shaped hitboxes have no radius, so the distance from their centre is always 1.
    float DamageRate(Vector3 hitPos) =>
        atkCol.shape_radius > 0 ? Math.Min(Vector3.Distance(position, hitPos) / atkCol.shape_radius * adjustColShape, 1) : 1;

    bool Touches(in Cylinder part, out float measure)
    {
        // Cylinders and cones keep this squared distance from the hitbox's position; the sphere
        // test replaces it with its own measure.
        measure = Vector3.DistanceSquared(position, part.Center);
        // The attacker's bonus widens only the radius: 2 with a factor of 1.5 gives 3. Lengths and
        // the cone's angle stay as in the table.
        var radius = atkCol.shape_radius * adjustColShape;
        switch (atkCol.shape_type)
        {
            case SHAPE_TYPE_SPHERE:
                return CommonUtilBase.HitTestSphereSphere(position, radius, part.Center, part.Radius, out measure);
            case SHAPE_TYPE_CYLINDER:
                var end = position + CommonUtilBase.EulerAnglesToDirection(angles) * atkCol.shape_length;
                return CommonUtilBase.HitTestCapsuleSphere(part.Center, part.Radius, position, end, radius);
            case SHAPE_TYPE_CONE:
                return CommonUtilBase.HitTestConeSphere(part.Center, part.Radius, position, CommonUtilBase.EulerAnglesToDirection(angles),
                    float.DegreesToRadians(atkCol.shape_center_angle), atkCol.shape_length, out _);
            default:
                return false;
        }
    }
}
