namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// A node that takes some time and whose result decides how the graph continues. Derived classes must set the result before they mark the
/// node as finished.
/// </summary>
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
