namespace Morvik.AutoGuide.ActionNode;

/// <summary>Builds what follows: the first node, and in the variable the last one. None to be asked again in the next tick.</summary>
public delegate IActionNode? CustonFunctionDelegate(ref IActionNode? lastNode);

/// <summary>Lets code decide what follows, at the moment when the graph has come so far.</summary>
public sealed class CustomFunctionActionNode(CustonFunctionDelegate customFunction) : IActionNode
{
    IActionNode? savedNextNode;

    /// <summary>Asks only once, and then goes the same way each time.</summary>
    public bool ReuseNode = true;

    /// <summary>Where it goes on after what was built.</summary>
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
