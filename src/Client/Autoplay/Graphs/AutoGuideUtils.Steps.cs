using Morvik.AutoGuide.ActionNode;

namespace Morvik.AutoGuide;

/// <summary>Steps graphs, and answers what several nodes ask.</summary>
public static partial class AutoGuideUtils
{
    /// <summary>How many nodes may follow each other in one step. A loop that never waits goes on in the next one.</summary>
    const int MostTransitions = 10;

    public static void StartNode(ref IActionNode? currentActionNode) => currentActionNode?.OnStart();

    /// <summary>One step. A node may stop its own graph in each of its callbacks; the variable is empty from then on.</summary>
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

    /// <summary>Cleans up after a node, or after all that follow it as well.</summary>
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
