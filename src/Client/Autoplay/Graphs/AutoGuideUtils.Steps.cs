using Morvik.AutoGuide.ActionNode;

namespace Morvik.AutoGuide;

/// <summary>Runs auto-play graphs, and contains methods that several nodes need.</summary>
public static partial class AutoGuideUtils
{
    /// <summary>Maximum number of nodes that can run in a single tick. A loop without any waiting continues in the next tick.</summary>
    const int MostTransitions = 10;

    public static void StartNode(ref IActionNode? currentActionNode) => currentActionNode?.OnStart();

    /// <summary>
    /// Runs one tick of a graph. Nodes may stop their own graph in any callback; <paramref name="currentActionNode"/> is then null.
    /// </summary>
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

    /// <summary>Cleans up a node and, if requested, all nodes after it.</summary>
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
