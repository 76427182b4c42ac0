using Morvik.AutoGuide.ActionNode;

namespace Morvik.AutoGuide;

/// <summary>Runs graphs, and answers questions that several nodes share.</summary>
public static partial class AutoGuideUtils
{
    /// <summary>Most nodes that can run in a single step. A loop that never waits continues in the next step.</summary>
    const int MostTransitions = 10;

    public static void StartNode(ref IActionNode? currentActionNode) => currentActionNode?.OnStart();

    /// <summary>Runs one step of a graph. Nodes may stop their own graph in any callback; the variable is null from then on.</summary>
    public static void UpdateNode(ref IActionNode? currentActionNode)
    {
        if (currentActionNode is IThreadedAction { isThreaded: true } handing && !currentActionNode.isFinish)
        {
            currentActionNode = handing.threadedNode;
            currentActionNode?.OnStart();
        }
        for (var i = 0; i < MostTransitions && currentActionNode is { } node; i++)
        {
            if (!node.isFinish)
            {
                node.OnUpdate();
                return;
            }
            node.OnFinish();
            if (currentActionNode is null)
                return;
            node.OnFinally();
            currentActionNode = node.nextNode;
            currentActionNode?.OnStart();
        }
    }

    /// <summary>Cleans up a node, and optionally all nodes that follow it.</summary>
    public static void DestroyNode(IActionNode node, bool recursively)
    {
        if (!recursively)
        {
            node.OnFinally();
            return;
        }
        var visited = new HashSet<IActionNode>();
        for (var next = node; next is not null && visited.Add(next); next = next is ConditionBaseActionNode fork ? fork.TrueNode : next.nextNode)
            next.OnFinally();
    }
}
