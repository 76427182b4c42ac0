using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Looks for somebody to fight, and tells other nodes whom it has found. It can be told which kinds count.</summary>
public abstract class FindMonsterBaseActionNode() : ConditionBaseActionNode(Find), IDeliverablesAction<HashSet<int>?>
{
    public IDeliverablesAction<FieldPlayerController?>[] DeliverTargetNodes = [];

    HashSet<int>? registeredMonsterNoList;
    FieldPlayerController? targetEnemyController;

    /// <param name="kinds">The only ones that count; none for all.</param>
    protected abstract FieldPlayerController? Search(IReadOnlySet<int>? kinds);

    public void SendParameter(HashSet<int>? parameter) => registeredMonsterNoList = parameter;
    public HashSet<int>? GetParameter() => registeredMonsterNoList;

    public override void OnFinish()
    {
        if (targetEnemyController is null)
            return;
        foreach (var receiver in DeliverTargetNodes)
            receiver.SendParameter(targetEnemyController);
    }

    static bool Find(IActionNode sender)
    {
        var node = (FindMonsterBaseActionNode)sender;
        node.targetEnemyController = node.Search(node.registeredMonsterNoList);
        return node.targetEnemyController is not null;
    }
}

/// <summary>Finds who is nearest to the own character, however far away.</summary>
public sealed class FindNearestMonsterActionNode : FindMonsterBaseActionNode
{
    protected override FieldPlayerController? Search(IReadOnlySet<int>? kinds) => AutoGuideUtils.DistanceSortedMobList(PlayerController.inst, kinds).FirstOrDefault();

    [ModuleInitializer]
    internal static void Register()
    {
        ActionNodeType.Add("FindNearestMonster", () => new FindNearestMonsterActionNode());
        ActionNodeType.Add("FindInRangeMonster", () => new FindNearestMonsterActionNode());
    }
}

/// <summary>Finds who attacks the own character.</summary>
public sealed class FindAttackerActionNode : FindMonsterBaseActionNode
{
    protected override FieldPlayerController? Search(IReadOnlySet<int>? kinds) =>
        AutoGuideUtils.DistanceSortedMobList(PlayerController.inst, kinds).Find(PlayerController.inst.autoGuideController.IsAttackedBy);

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("FindAttacker", () => new FindAttackerActionNode());
}

/// <summary>Finds who is nearest to the companion whom the own character follows.</summary>
public sealed class FindInPartyRangeMonsterActionNode : FindMonsterBaseActionNode
{
    public static FieldPlayerController? Get(IReadOnlySet<int>? kinds = null) => AutoGuideUtils.DistanceSortedMobList(AutoGuideUtils.FindAllyTarget(), kinds).FirstOrDefault();

    protected override FieldPlayerController? Search(IReadOnlySet<int>? kinds) => Get(kinds);

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("FindInPartyRangeMonster", () => new FindInPartyRangeMonsterActionNode());
}
