/*
 * Evaluates a condition once in OnStart and keeps the result, which nextNode then uses to pick the
 * branch. By default the node is finished at once, so the graph runner does not call OnUpdate.
 */
namespace Morvik.AutoGuide.ActionNode;

public delegate bool ConditionDelegate(IActionNode sender);

/// <summary>A condition that immediately decides with which node the graph continues.</summary>
public abstract class ConditionBaseActionNode(ConditionDelegate condition) : IActionNode
{
    public IActionNode? TrueNode, FalseNode;

    readonly ConditionDelegate currentCondition = condition;

    public virtual bool isFinish => true;
    public virtual bool conditionResult { get; set; }

    public IActionNode? nextNode
    {
        get => conditionResult ? TrueNode : FalseNode;
        // Appending a node sets the true branch only; a null FalseNode still ends the graph.
        set => TrueNode = value;
    }

    public virtual void OnStart() => conditionResult = currentCondition(this);
    public virtual void OnUpdate() { }
    public virtual void OnFinish() { }
    public virtual void OnFinally() { }
}
