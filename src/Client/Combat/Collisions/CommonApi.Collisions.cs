public partial class CommonApi
{
    /// <summary>Creates the hitboxes of a character's skill.</summary>
    public static void GenerateSkillAttackCollisions(FieldPlayerController owner, SkillElement skill, double invokeStartTime,
        FieldPlayerController? targetPlayer, bool tgtPosSelected, Vector3 selectedPosition, float speed, Vector3? Direction = null) =>
        GenerateSkillAttackCollisions(owner.attackCollisionManager, 0, owner.teamType, owner.seatId, owner, skill, invokeStartTime,
            targetPlayer, tgtPosSelected, selectedPosition, speed, null, null, Direction);

    /// <summary>Replaces all hitboxes of a manager with those of the given traps.</summary>
    public static void InitTrapCollision(AttackCollisionManager mane, TrapInfo[] trapInfoS)
    {
        mane.Dispose();
        AddTrapCollisions(mane, [.. trapInfoS.Select(trap => trap with { ownerTargetPostSelected = true })]);
    }

    public static void AddTrapCollisions(AttackCollisionManager mane, TrapInfo[] traps)
    {
        foreach (var trap in traps)
        {
            if (GlobalResources.instance.skillData.Find(trap.skill_id) is { } skill)
                GenerateSkillAttackCollisions(mane, trap.trap_uid, trap.owner_teamType, trap.owner_seatId, null, skill, trap.invokeStartTime,
                    null, trap.ownerTargetPostSelected, trap.position, 1);
        }
    }

    /// <summary>Creates the hitboxes of a skill or a trap. A trap has a trap ID and no attacker.</summary>
    public static void GenerateSkillAttackCollisions(AttackCollisionManager mane, int trap_id, GameConstants.TeamType owner_teamType, SeatNo owner_seatId,
        FieldPlayerController? owner_opt, SkillElement skill, double invokeStartTime, FieldPlayerController? targetPlayer, bool tgtPosSelected,
        Vector3 selectedPosition, float speed, Vector3? startOwnerPos = null, Vector3? startOwnerAngles = null, Vector3? Direction = null)
    {
        // Placing a trap hits nobody. The trap hits later, when the server triggers it.
        if (trap_id == 0 && skill.skill_type == SkillElement.SKILL_TYPE_TRAP)
            return;
        foreach (var hit_group_no in skill.hit_group_no)
        {
            if (hit_group_no < 1 || GlobalResources.instance.attackCollisionGroupData.Find(hit_group_no) is not { Count: > 0 } rows)
                continue;
            mane.AddAttackCollisionGroup(AttackCollisionGroupInstance.Create(skill, [.. rows],
                [.. rows.Select(row => GlobalResources.instance.attackCollisionData.Find(row.hit_area_no))],
                owner_teamType, owner_seatId, owner_opt, targetPlayer, invokeStartTime, selectedPosition, speed, tgtPosSelected,
                startOwnerPos, startOwnerAngles, Direction));
        }
    }

    /// <summary>Called when a skill has hit a character. Does nothing, because the server calculates the effect of hits.</summary>
    public static void DoHitEvent(SkillElement skill, AttackCollisionElement atkCol, FieldPlayerController hitTgt, Vector3 targetLandPos)
    {
    }

    /// <inheritdoc cref="DoHitEvent(SkillElement, AttackCollisionElement, FieldPlayerController, Vector3)"/>
    public static void DoHitEvent(FieldPlayerController owner, SkillElement skill, AttackCollisionElement atkCol, FieldPlayerController hitTgt, Vector3 targetLandPos)
    {
    }
}
