using static SkillElement;

namespace Morvik.AutoGuide.ActionNode;

// Checks whether a skill can reach its target from the character's position.
public sealed partial class AttackTargetActionNode
{
    [Flags]
    public enum CanUsableSkillState { None, Faile = 1, OutOfHeight = 2, OutOfRange = 4, OutOfAngle = 8 }

    /// <summary>
    /// Factor by which a skill's range is reduced after several attacks have missed. The character then moves closer, because the target
    /// may be moving.
    /// </summary>
    const float Closer = 0.6f;

    CanUsableSkillState Aim(SkillElement skill, out (float Min, float Max) range)
    {
        var state = CanUsableSkill(Owner, simulateInputSkillTarget, skill, out range);
        if (state != CanUsableSkillState.None || vainTurns < TurnsBeforeCloser)
            return state;
        range.Max *= Closer;
        return Vector3.Distance(Owner.Transform.Position, simulateInputSkillTarget!.Transform.Position) > range.Max ? CanUsableSkillState.OutOfRange : state;
    }

    /// <param name="current">Character that uses the skill.</param>
    /// <param name="target">Target of the skill.</param>
    /// <param name="skill">Skill to check.</param>
    /// <param name="range">Receives the shortest and longest distance at which the skill reaches the target, including the size of the
    /// target's body.</param>
    public static CanUsableSkillState CanUsableSkill(FieldPlayerController current, FieldPlayerController? target, SkillElement skill, out (float Min, float Max) range)
    {
        range = default;
        if (!target.Exists() || target.isDead)
            return CanUsableSkillState.Faile;
        var own = current.Transform.Position;
        var other = target.Transform.Position;
        var result = CanUsableSkillState.None;
        if (MathF.Abs(other.Y - own.Y) >= Constants.autoPlayIgnoreTargetHeight)
            result |= CanUsableSkillState.OutOfHeight;

        var (min, max) = GetSkillRange(skill);
        var radius = target.IsMob ? target.damage_areaS.Select(part => part.Radius).DefaultIfEmpty().Max() : target.colisionRadius;
        range = (min <= 0 ? 0 : min + radius, max + radius);
        var distance = ((other - own) with { Y = 0 }).Length();
        if (distance < range.Min || distance > range.Max || target != current && PlayerController.inst.foes.IsBehindWall(target))
            return result | CanUsableSkillState.OutOfRange;

        if (Constants.autoPlayConsumeSkillAngle is not 0 and var cone && AngleTo(current, other) > cone / 2)
            result |= CanUsableSkillState.OutOfAngle;
        return result;
    }

    static (float Min, float Max) GetSkillRange(SkillElement skill) => skill switch
    {
        { min_range: not 0 } or { max_range: not 0 } => (skill.min_range, skill.max_range),
        { autoSkillRange: AutoSkillRange.Range } => (Constants.autoPlayRangedTypeMinDistance, Constants.autoPlayRangedTypeMaxDistance),
        _ => (Constants.autoPlayMeleeTypeMinDistance, Constants.autoPlayMeleeTypeMaxDistance),
    };

    static float AngleTo(FieldPlayerController current, Vector3 place)
    {
        var forward = current.Transform.Forward;
        var way = place + forward * Constants.autoPlayConsumeSkillAngleOffset - current.Transform.Position;
        return float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(forward, way.Normalised()), -1, 1)));
    }
}
