namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// Creates the next nodes of a graph. Returns the first one, and sets <paramref name="lastNode"/> to the last one. If the result is null,
/// the function is called again at the next tick.
/// </summary>
public delegate IActionNode? CustonFunctionDelegate(ref IActionNode? lastNode);

/// <summary>Calls a function that creates the next nodes when the graph reaches this node.</summary>
public sealed class CustomFunctionActionNode(CustonFunctionDelegate customFunction) : IActionNode
{
    IActionNode? savedNextNode;

    /// <summary>Whether to call the function only once and reuse the nodes that it created.</summary>
    public bool ReuseNode = true;

    /// <summary>Node that follows after the nodes that the function creates.</summary>
    public IActionNode? ReservedNextNode;

    public bool isFinish => savedNextNode is not null;

    public IActionNode? nextNode
    {
        get => savedNextNode;
        set { }
    }

    public void OnStart()
    {
        if (!ReuseNode)
            savedNextNode = null;
    }

    public void OnUpdate()
    {
        IActionNode? lastNode = null;
        savedNextNode = customFunction(ref lastNode);
        lastNode?.nextNode = ReservedNextNode;
    }
}
