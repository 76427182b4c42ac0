using System.Collections;
using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Fights somebody until he is no more, and helps friends with the skills that are made for that.</summary>
public sealed partial class AttackTargetActionNode : IActionNode, IDeliverablesAction<FieldPlayerController?>, IMoveableAction, ISkillUsableAction
{
    /// <summary>Whoever loses nothing by so many blows cannot be hit from here.</summary>
    const int MostVainBlows = 8;

    IEnumerator? updateInternal;
    SkillInstance? _offered;
    int _health, _vainBlows;

    public bool isFinish { get; private set; }
    public IActionNode? nextNode { get; set; }
    public SkillInstance? simulateInputSkill => _isApproaching ? _approach.simulateInputSkill : _offered;
    public FieldPlayerController? simulateInputSkillTarget { get; private set; }

    static PlayerController Owner => AutoGuideStatus.Current!.Owner;
    static ConstData Constants => GlobalResources.instance.constData;

    public void SendParameter(FieldPlayerController? parameter) => simulateInputSkillTarget = parameter ?? simulateInputSkillTarget;
    public FieldPlayerController? GetParameter() => simulateInputSkillTarget;

    public void OnStart()
    {
        (isFinish, updateInternal, _offered, _vainBlows) = (false, null, null, 0);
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
        (updateInternal, _offered, simulateInputSkillTarget) = (null, null, null);
        StopApproach();
    }

    /// <summary>From the choice of a skill to its end. Each wait lasts a tick.</summary>
    IEnumerator AttackCycle()
    {
        while (Owner.skillContoroler.isAttacking())
            yield return null;
        if (Owner.isMounted)
            Owner.UseMount();
        if (Owner.isDead || GetCandidateSkill() is not { normalSkill: { } row } skill)
        {
            isFinish = !Owner.isMounted;
            yield break;
        }
        if (row.isAutoSkillAllyTarget)
            simulateInputSkillTarget = row.autoSkillTarget == SkillElement.AutoSkillTarget.Self ? Owner
                : AutoGuideUtils.PickupAllyTargetDistancePriority(Owner, SceneManager.isExFriendHitField, Constants.GetValue("AutoPlayAllyLotterySelectThreshold", 0.3f));

        while (CanUsableSkill(Owner, simulateInputSkillTarget, row, out var range) is var state && state != CanUsableSkillState.None)
        {
            if (state.HasFlag(CanUsableSkillState.Faile) || CheckAbortAllyAttack() || !Approach(state, range))
            {
                isFinish = true;
                yield break;
            }
            yield return null;
        }
        StopApproach();
        _offered = skill;
        // Whoever keeps the button down strikes again and again.
        do
            yield return null;
        while (skill == Owner.DefaultAttackSkill && Owner.skillContoroler.isAttacking() && simulateInputSkillTarget is { isDead: false });
        _offered = null;
        isFinish = simulateInputSkillTarget is not { IsMob: true } target || IsInVain(target) || CheckAbortAllyAttack();
    }

    bool IsInVain(FieldPlayerController target)
    {
        _vainBlows = target.stHpRate == _health ? _vainBlows + 1 : 0;
        _health = target.stHpRate;
        if (_vainBlows < MostVainBlows)
            return false;
        Owner.autoGuideController.LeaveAlone(target);
        return true;
    }

    /// <summary>Whoever only helps stays with his friends.</summary>
    bool CheckAbortAllyAttack()
    {
        var reach = GlobalParameter.Get(ParameterType.AllySearchRange, 10);
        return simulateInputSkillTarget is not { IsMob: true }
            && Vector3.DistanceSquared(AutoGuideUtils.FindAllyTarget().Transform.Position, Owner.Transform.Position) > reach * reach;
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("AttackTarget", () => new AttackTargetActionNode());
}
