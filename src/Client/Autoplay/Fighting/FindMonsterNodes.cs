using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Finds a target to fight, and passes it to other nodes. The search can be limited to certain monsters.</summary>
public abstract class FindMonsterBaseActionNode() : ConditionBaseActionNode(Find), IDeliverablesAction<HashSet<int>?>
{
    public IDeliverablesAction<FieldPlayerController?>[] DeliverTargetNodes = [];

    HashSet<int>? registeredMonsterNoList;
    FieldPlayerController? targetEnemyController;

    /// <param name="kinds">IDs of the monsters to look for; null for all.</param>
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

/// <summary>Finds the monster nearest to the player's own character, at any distance.</summary>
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

/// <summary>Finds a monster that is attacking the player's own character.</summary>
public sealed class FindAttackerActionNode : FindMonsterBaseActionNode
{
    protected override FieldPlayerController? Search(IReadOnlySet<int>? kinds) =>
        AutoGuideUtils.DistanceSortedMobList(PlayerController.inst, kinds).Find(PlayerController.inst.autoGuideController.IsAttackedBy);

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("FindAttacker", () => new FindAttackerActionNode());
}

/// <summary>Finds the monster nearest to the companion that auto-play follows.</summary>
public sealed class FindInPartyRangeMonsterActionNode : FindMonsterBaseActionNode
{
    public static FieldPlayerController? Get(IReadOnlySet<int>? kinds = null) => AutoGuideUtils.DistanceSortedMobList(AutoGuideUtils.FindAllyTarget(), kinds).FirstOrDefault();

    protected override FieldPlayerController? Search(IReadOnlySet<int>? kinds) => Get(kinds);

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("FindInPartyRangeMonster", () => new FindInPartyRangeMonsterActionNode());
}
