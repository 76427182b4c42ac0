using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// Finds a monster that comes too close to the target that the character guards. While no monster does, some of the guards help at other
/// targets.
/// </summary>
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
        var members = DefenseController.instance!.playersWithPlace.Length;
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

/// <summary>Tests whether the character is near the target that it guards.</summary>
public sealed class CheckDefenseTargetInRangeActionNode() : ConditionBaseActionNode(Check)
{
    public int comparisonValue;

    static bool Check(IActionNode sender) => Vector3.Distance(AutoGuideUtils.FindDefenseTarget().Transform.Position, PlayerController.inst.Transform.Position)
        < ((CheckDefenseTargetInRangeActionNode)sender).comparisonValue;

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("CheckDefenseTargetInRange", () => new CheckDefenseTargetInRangeActionNode());
}

/// <summary>
/// Tests whether the character should return to the target that it guards. This is the case if it is far away and stands beside a player
/// who guards another target. The result is true only half of the time, so that both players do not leave at once.
/// </summary>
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
            && DefenseController.instance!.playersWithPlace.Any(member => SceneManager.opcManager.GetOPCByPlayerNo(member.character_no) is { } other
                && DistanceTo(other) <= node.allyMemberDistance && AutoGuideUtils.GetDefenseMemberInfo(other).slot != slot)
            && GameRandom.Value < 0.5f;

        float DistanceTo(FieldPlayerController other) => Vector3.Distance(other.Transform.Position, own.Transform.Position);
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("CheckReturnMainDefenseTarget", () => new CheckReturnMainDefenseTarget());
}

/// <summary>Chooses the position of the target that the character guards.</summary>
public sealed class DefenseTargetPositionActionNode : PlaceBaseActionNode
{
    protected override Vector3 Place => AutoGuideUtils.FindDefenseTarget().Transform.Position;

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("DefenseTargetPosition", () => new DefenseTargetPositionActionNode());
}
