namespace Morvik.AutoGuide.ActionNode;

/// <summary>A node of an auto-play graph: one action or one condition.</summary>
public interface IActionNode
{
    /// <summary>Whether the node has finished. It is tested before each update.</summary>
    bool isFinish { get; }

    /// <summary>Node that follows; null ends the graph.</summary>
    IActionNode? nextNode { get; set; }

    /// <summary>Starts the node. Graphs run in loops, so the node has to reset everything here that an earlier run has changed.</summary>
    void OnStart() { }

    /// <summary>Runs at most once per tick until the node has finished.</summary>
    void OnUpdate() { }

    /// <summary>Runs once when the node has finished, before the graph continues.</summary>
    void OnFinish() { }

    /// <summary>Cleans up, also when the graph is stopped. It may run twice, and outside of an update.</summary>
    void OnFinally() { }
}
