using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Finds who comes too near to what the character looks after. In quiet moments some of its defenders help elsewhere.</summary>
public sealed class FindInDefenseRangeMonsterActionNode : FindMonsterBaseActionNode
{
    public int mainCheckDistance, subCheckDistance;

    protected override FieldPlayerController? Search(IReadOnlySet<int>? kinds)
    {
        var targets = AutoGuideUtils.FindDefenseTargets();
        if (targets.Count == 0)
            return null;
        var (tier, slot) = AutoGuideUtils.GetDefenseMemberInfo(PlayerController.inst);
        var own = targets[slot];
        if (FindNear(own, mainCheckDistance) is { } raider)
            return raider;
        var members = DefenseController.instance!.members.Length;
        var defenders = members / targets.Count + (slot < members % targets.Count ? 1 : 0);
        var helpers = (int)(GlobalResources.instance.constData.defenseSupportCountRatio * defenders);
        if (helpers > 0 && tier >= helpers)
            return null;
        var wanted = AutoGuideUtils.FindDefenseDefeatMissionTarget();
        return wanted.Find(monster => targets.MinBy(target => Vector3.DistanceSquared(target.Transform.Position, monster.Transform.Position)) == own)
            ?? Enumerable.Range(1, targets.Count - 1).Select(next => FindNear(targets[(slot + next) % targets.Count], subCheckDistance)).FirstOrDefault(found => found is not null)
            ?? wanted.FirstOrDefault();

        FieldPlayerController? FindNear(FieldPlayerController target, int reach) => AutoGuideUtils.DistanceSortedMobList(target, kinds).FirstOrDefault() is { } nearest
            && Vector3.Distance(nearest.Transform.Position, target.Transform.Position) < reach ? nearest : null;
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("FindInDefenseRangeMonster", () => new FindInDefenseRangeMonsterActionNode());
}

/// <summary>Whether the character is near what it looks after.</summary>
public sealed class CheckDefenseTargetInRangeActionNode() : ConditionBaseActionNode(Check)
{
    public int comparisonValue;

    static bool Check(IActionNode sender) => Vector3.Distance(AutoGuideUtils.FindDefenseTarget().Transform.Position, PlayerController.inst.Transform.Position)
        < ((CheckDefenseTargetInRangeActionNode)sender).comparisonValue;

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("CheckDefenseTargetInRange", () => new CheckDefenseTargetInRangeActionNode());
}

/// <summary>Whether it is time to go back: far from its own place the character stands beside somebody who belongs elsewhere. Only every other time, so that not both leave.</summary>
public sealed class CheckReturnMainDefenseTarget() : ConditionBaseActionNode(Check)
{
    public int mainTargetDistance, allyMemberDistance;

    static bool Check(IActionNode sender)
    {
        var node = (CheckReturnMainDefenseTarget)sender;
        var own = PlayerController.inst;
        var slot = AutoGuideUtils.GetDefenseMemberInfo(own).slot;
        return AutoGuideUtils.FindDefenseTargets().Count > 0
            && DistanceTo(AutoGuideUtils.FindDefenseTarget()) >= node.mainTargetDistance
            && DefenseController.instance!.members.Any(member => SceneManager.opcManager.GetOPCByPlayerNo(member.character_no) is { } other
                && DistanceTo(other) <= node.allyMemberDistance && AutoGuideUtils.GetDefenseMemberInfo(other).slot != slot)
            && GameRandom.Value < 0.5f;

        float DistanceTo(FieldPlayerController other) => Vector3.Distance(other.Transform.Position, own.Transform.Position);
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("CheckReturnMainDefenseTarget", () => new CheckReturnMainDefenseTarget());
}

/// <summary>Where that stands which the character looks after.</summary>
public sealed class DefenseTargetPositionActionNode : PlaceBaseActionNode
{
    protected override Vector3 Place => AutoGuideUtils.FindDefenseTarget().Transform.Position;

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("DefenseTargetPosition", () => new DefenseTargetPositionActionNode());
}
