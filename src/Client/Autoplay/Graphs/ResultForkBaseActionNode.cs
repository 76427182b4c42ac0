namespace Morvik.AutoGuide.ActionNode;

/// <summary>Works for a while, and then decides where the graph goes on. The result is set first, the end last.</summary>
public abstract class ResultForkBaseActionNode : IActionNode
{
    public IActionNode? TrueNode, FalseNode;

    public virtual bool isFinish { get; protected set; }
    public virtual bool conditionResult { get; protected set; }

    public IActionNode? nextNode
    {
        get => conditionResult ? TrueNode : FalseNode;
        set => TrueNode = value;
    }

    public virtual void OnStart()
    {
        isFinish = false;
        conditionResult = false;
    }
    public virtual void OnUpdate() { }
    public virtual void OnFinish() { }
    public virtual void OnFinally() { }
}
