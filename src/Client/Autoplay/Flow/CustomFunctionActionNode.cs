namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// Creates the nodes that follow. Returns the first one, and sets <paramref name="lastNode"/> to the last. If the result is null, the
/// function is called again in the next tick.
/// </summary>
public delegate IActionNode? CustonFunctionDelegate(ref IActionNode? lastNode);

/// <summary>Lets code decide which nodes follow, at the moment when the graph arrives here.</summary>
public sealed class CustomFunctionActionNode(CustonFunctionDelegate customFunction) : IActionNode
{
    IActionNode? savedNextNode;

    /// <summary>Whether the function is called only once, so that the graph always continues in the same way.</summary>
    public bool ReuseNode = true;

    /// <summary>Node that follows after the created ones.</summary>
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
