using System.Collections;
using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Fights a target until it is defeated, and supports allies with suitable skills.</summary>
public sealed partial class AttackTargetActionNode : IActionNode, IDeliverablesAction<FieldPlayerController?>, IMoveableAction, ISkillUsableAction
{
    /// <summary>
    /// Seconds after which attacks count as misses if the target takes no damage. The character then turns to the target again, later moves
    /// closer, and finally gives up.
    /// </summary>
    const double VainTime = 1.5;
    const int TurnsBeforeCloser = 2, MostTurns = 5;

    /// <summary>Whether the character does not fight at all and only heals allies.</summary>
    public bool isOnlyHealing;

    IEnumerator? updateInternal;
    SkillInstance? offered;
    double lastEffect;
    int health, vainTurns;

    public bool isFinish { get; private set; }
    public IActionNode? nextNode { get; set; }
    public SkillInstance? simulateInputSkill => isApproaching ? approach.simulateInputSkill : offered;
    public FieldPlayerController? simulateInputSkillTarget { get; private set; }

    static PlayerController Owner => AutoGuideStatus.Current!.Owner;
    static ConstData Constants => GlobalResources.instance.constData;

    public void SendParameter(FieldPlayerController? parameter) => simulateInputSkillTarget = parameter ?? simulateInputSkillTarget;
    public FieldPlayerController? GetParameter() => simulateInputSkillTarget;

    public void OnStart()
    {
        isFinish = false;
        updateInternal = null;
        offered = null;
        vainTurns = 0;
        arrivals = 0;
        StopApproach();
    }

    public void OnUpdate()
    {
        updateInternal ??= AttackCycle();
        if (!updateInternal.MoveNext())
            updateInternal = null;
    }

    public void OnFinish()
    {
        if (simulateInputSkillTarget is { IsMob: true, isDead: true })
            Owner.autoGuideController.NoteWin();
        updateInternal = null;
        offered = null;
        simulateInputSkillTarget = null;
        StopApproach();
    }

    /// <summary>One complete attack, from choosing a skill to its end. Each `yield` waits for the next tick.</summary>
    IEnumerator AttackCycle()
    {
        while (Owner.skillContoroler.isAttacking())
            yield return null;
        if (Owner.isMounted && !isOnlyHealing)
            Owner.UseMount();
        if (Owner.isDead || GetCandidateSkill() is not { normalSkill: { } row } skill)
        {
            isFinish = !Owner.isMounted || isOnlyHealing;
            yield break;
        }
        if (row.isAutoSkillAllyTarget)
            simulateInputSkillTarget = row.autoSkillTarget == SkillElement.AutoSkillTarget.Self ? Owner
                : row.autoSkillType == SkillElement.AutoSkillType.Heal ? AutoGuideUtils.FindWounded(Owner) ?? Owner
                : AutoGuideUtils.PickupAllyTargetDistancePriority(Owner, SceneManager.isExFriendHitField, Constants.autoPlayAllyLotterySelectThreshold);

        while (Aim(row, out var range) is var state && state != CanUsableSkillState.None)
        {
            if (state.HasFlag(CanUsableSkillState.Faile) || CheckAbortAllyAttack() || !Approach(state, range))
            {
                isFinish = true;
                yield break;
            }
            yield return null;
        }
        StopApproach();
        offered = skill;
        lastEffect = Clock.Now;
        arrivals = 0;
        // Repeat the normal attack, as if its button were held down, until a better skill is ready.
        do
            yield return null;
        while (skill == Owner.DefaultAttackSkill && Owner.skillContoroler.isAttacking() && !IsAnySkillReady
            && simulateInputSkillTarget is { isDead: false } target && !IsInVain() && !Owner.autoGuideController.IsLosingTo(target));
        offered = null;
        var isLosing = simulateInputSkillTarget is { IsMob: true, isDead: false } enemy && Owner.autoGuideController.IsLosingTo(enemy);
        if (isLosing)
            Owner.autoGuideController.NoteFlight(simulateInputSkillTarget!);
        isFinish = isLosing || simulateInputSkillTarget is not { IsMob: true } || CheckAbortAllyAttack() || vainTurns > MostTurns;
        if (vainTurns > MostTurns)
            Owner.autoGuideController.LeaveAlone(simulateInputSkillTarget!);
    }

    bool IsInVain()
    {
        if (simulateInputSkillTarget!.stHpRate != health)
        {
            health = simulateInputSkillTarget.stHpRate;
            lastEffect = Clock.Now;
            vainTurns = 0;
        }
        if (Clock.Now < lastEffect + VainTime)
            return false;
        vainTurns++;
        return true;
    }

    /// <summary>Whether to abandon the target, because it no longer exists or is an ally who has moved too far away.</summary>
    bool CheckAbortAllyAttack() => simulateInputSkillTarget is not { } target || !target.IsMob && !AutoGuideUtils.IsNear(Owner, target);

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("AttackTarget", () => new AttackTargetActionNode());
}
