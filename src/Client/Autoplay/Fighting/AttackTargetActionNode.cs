using System.Collections;
using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Fights somebody until he is no more, and helps friends with the skills that are made for that.</summary>
public sealed partial class AttackTargetActionNode : IActionNode, IDeliverablesAction<FieldPlayerController?>, IMoveableAction, ISkillUsableAction
{
    /// <summary>
    /// If the target loses no life for this long, the blows miss. The character turns to it again, comes nearer, and in the end leaves it
    /// alone.
    /// </summary>
    const double VainTime = 1.5;
    const int TurnsBeforeCloser = 2, MostTurns = 5;

    /// <summary>Fights nobody, but heals whoever needs it, with what is ready.</summary>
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

    /// <summary>From the choice of a skill to its end. Each wait lasts a tick.</summary>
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
        // It strikes again and again, as if the button were held down, until a better skill is ready.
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

    /// <summary>A character that wants to help runs after nobody who goes away.</summary>
    bool CheckAbortAllyAttack() => simulateInputSkillTarget is not { } target || !target.IsMob && !AutoGuideUtils.IsNear(Owner, target);

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("AttackTarget", () => new AttackTargetActionNode());
}
