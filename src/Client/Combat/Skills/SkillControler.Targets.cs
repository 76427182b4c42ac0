// Chooses the target of a skill: a character that is near and in front of the attacker.
public partial class SkillControler
{
    const float LookAtAdjust = 0.3f;
    const float HoverHeight = 60, height = 2;

    /// <summary>Cosine of the largest angle between the attacker's direction and the target.</summary>
    const float FrontCosine = 0.52532196f;

    const float Beside = -0.17f, Behind = -1;

    const float StraightAheadShare = 0.25f;

    FieldPlayerController? targetPlayer;
    bool validPosTarget, tgtPosSelected;
    Vector3 posTarget, selectedPosition;

    /// <summary>Distance from the target at which the character stops, because it cannot stand inside the target's body.</summary>
    float posTargetRange;

    public bool HasTarget(SkillInstance? skill) => HasTarget(skill?.normalSkill);

    public bool HasTarget(SkillElement? skill) => skill is not null && Find(skill) is not null;

    void ChooseTarget(SkillElement skill)
    {
        validPosTarget = false;
        if (skill.adjustment_type == SkillElement.ADJUSTMENT_TYPE_NO)
        {
            posTarget = Vector3.Zero;
            return;
        }
        if (FindKnown(skill) is { } known && ownPlayer!.TargetCameraWork.target != known)
            ownPlayer.TargetCameraWork.SetTarget(known);
        if (Find(skill) is var (target, part))
        {
            var way = part.Center - transform.Position;
            posTarget = transform.Position + way.Normalised() * Math.Max(way.Length() - part.Radius, 0);
            targetPlayer = target;
            posTargetRange = part.Radius;
            validPosTarget = true;
            if (target.IsFoeOf(playerController))
                ownPlayer!.foes.NoteStrike();
            return;
        }
        targetPlayer = null;
        posTargetRange = 0;
        validPosTarget = skill.adjustment_type == SkillElement.ADJUSTMENT_TYPE_MELEE;
        posTarget = validPosTarget ? transform.Position + transform.Forward * skill.adjustment_length * StraightAheadShare : Vector3.Zero;
    }

    /// <summary>The target that the player has selected, or else an opponent in the current fight.</summary>
    FieldPlayerController? FindKnown(SkillElement skill) => (skill.adjustment_target & SkillElement.ADJUSTMENT_TARGET_ENEMY) != 0
        ? ownPlayer!.foes.Next(skill.adjustment_length) : ownPlayer!.TargetCameraWork.target;

    (FieldPlayerController, Cylinder)? Find(SkillElement skill)
    {
        if (FindKnown(skill) is { } known)
            return Search(skill, [known]) ?? (known, new Cylinder(known.Transform.Position, known.hitRadius, 0, 0));
        var strangers = FieldPlayerManager.inst.GetTargets(playerController, skill.adjustment_target).FindAll(ownPlayer!.foes.IsFair);
        var prey = strangers.FindAll(GuidePrey.IsWanted);
        var ahead = Search(skill, prey) ?? Search(skill, strangers);
        if (ahead is not null || ownPlayer.GetInputDirection() != Vector3.Zero)
            return ahead;
        // If the player is not moving the stick, the character may turn round to any monster that a quest requires, and sideways to other
        // targets.
        return Search(skill, prey, Behind) ?? Search(skill, strangers, Beside);
    }

    (FieldPlayerController, Cylinder)? Search(SkillElement skill, List<FieldPlayerController> candidates, float widest = FrontCosine)
    {
        var isHover = skill.skill_type == SkillElement.SKILL_TYPE_HOVER;
        var from = transform.Position + (Camera.Main.Exists() ? Camera.Main.Transform.Right * LookAtAdjust : Vector3.Zero);
        var forward = transform.Forward;
        var best = skill.adjustment_length * skill.adjustment_length;
        (FieldPlayerController, Cylinder)? found = null;
        foreach (var candidate in candidates)
        {
            if (candidate.isDead || candidate.isHiding)
                continue;
            foreach (ref readonly var part in candidate.damage_areaS.AsSpan())
            {
                var way = part.Center - from;
                if (MathF.Abs(way.Y) > (isHover ? HoverHeight : height) + part.Radius)
                    continue;
                way.Y = 0;
                var distance = way.Length();
                var ahead = Vector3.Dot(forward, way.Normalised());
                if (distance > skill.adjustment_length || ahead < widest)
                    continue;
                // For skills that hit high above the ground, choose the target that is most directly ahead, at any distance.
                var score = isHover ? 1 - ahead : distance;
                if (score >= best)
                    continue;
                best = score;
                found = (candidate, part);
            }
        }
        return found;
    }
}
