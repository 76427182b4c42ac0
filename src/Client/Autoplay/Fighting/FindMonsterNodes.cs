using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Looks for somebody to fight, and tells other nodes whom it has found. It can be told which kinds count.</summary>
public abstract class FindMonsterBaseActionNode() : ConditionBaseActionNode(Find), IDeliverablesAction<HashSet<int>?>
{
    public IDeliverablesAction<FieldPlayerController?>[] DeliverTargetNodes = [];

    HashSet<int>? registeredMonsterNoList;
    FieldPlayerController? targetEnemyController;

    /// <summary>From whom the nearest is sought.</summary>
    protected abstract FieldPlayerController Center { get; }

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
        node.targetEnemyController = AutoGuideUtils.DistanceSortedMobList(node.Center, node.registeredMonsterNoList).FirstOrDefault();
        return node.targetEnemyController is not null;
    }
}

/// <summary>Finds who is nearest to the own character, however far away.</summary>
public sealed class FindNearestMonsterActionNode : FindMonsterBaseActionNode
{
    protected override FieldPlayerController Center => PlayerController.inst;

    [ModuleInitializer]
    internal static void Register()
    {
        ActionNodeType.Add("FindNearestMonster", () => new FindNearestMonsterActionNode());
        ActionNodeType.Add("FindInRangeMonster", () => new FindNearestMonsterActionNode());
    }
}

/// <summary>Finds who is nearest to the companion whom the own character follows.</summary>
public sealed class FindInPartyRangeMonsterActionNode : FindMonsterBaseActionNode
{
    protected override FieldPlayerController Center => AutoGuideUtils.FindAllyTarget();

    public static FieldPlayerController? Get() => AutoGuideUtils.DistanceSortedMobList(AutoGuideUtils.FindAllyTarget()).FirstOrDefault();

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("FindInPartyRangeMonster", () => new FindInPartyRangeMonsterActionNode());
}
