using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Tests whether the player has accepted a quest.</summary>
public sealed class AcceptQuestConditionActionNode()
    : ConditionBaseActionNode(sender => GameSystem.inst.questData.CheckQuestAccept(((AcceptQuestConditionActionNode)sender).TargetQuestId))
{
    public int TargetQuestId;

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("Condition (Accept Quest)", () => new AcceptQuestConditionActionNode());
}

/// <summary>Tests whether the player has reported a quest.</summary>
public sealed class ClearQuestConditionActionNode()
    : ConditionBaseActionNode(sender => GameSystem.inst.questData.CheckQuestClear(((ClearQuestConditionActionNode)sender).TargetQuestId))
{
    public int TargetQuestId;

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("Condition (Clear Quest)", () => new ClearQuestConditionActionNode());
}

/// <summary>
/// Tests whether the progress of quests must be loaded before the graph continues. Always false, because the client already has it.
/// </summary>
public sealed class LoadQuestProgressConditionActionNode() : ConditionBaseActionNode(_ => false)
{
    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("Condition (Load Quest Progress)", () => new LoadQuestProgressConditionActionNode());
}
