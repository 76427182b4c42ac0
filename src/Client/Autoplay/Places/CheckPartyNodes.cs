using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Tests whether the companion that auto-play follows is near. Also true if there is no such companion.</summary>
public sealed class CheckPartyInRangeActionNode() : ConditionBaseActionNode(Check)
{
    public int comparisonValue;

    static bool Check(IActionNode sender)
    {
        var own = PlayerController.inst;
        var ally = AutoGuideUtils.FindAllyTarget();
        var reach = ((CheckPartyInRangeActionNode)sender).comparisonValue;
        return Vector3.DistanceSquared(own.Transform.Position, ally.Transform.Position) < reach * reach;
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("CheckPartyInRange", () => new CheckPartyInRangeActionNode());
}

/// <summary>Tests whether auto-play follows no companion.</summary>
public sealed class CheckAllyLeaderActionNode() : ConditionBaseActionNode(_ => AutoGuideUtils.FindAllyTarget() == PlayerController.inst)
{
    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("CheckAllyLeader", () => new CheckAllyLeaderActionNode());
}
