namespace Morvik.AutoGuide.ActionNode;

/// <summary>A node of an auto-play graph: one action or one condition.</summary>
public interface IActionNode
{
    /// <summary>Whether the node has finished. It is checked before each update.</summary>
    bool isFinish { get; }

    /// <summary>Next node of the graph; null ends the graph.</summary>
    IActionNode? nextNode { get; set; }

    /// <summary>
    /// Called when the node starts. Graphs run in loops, so everything that an earlier run has changed must be reset here.
    /// </summary>
    void OnStart() { }

    /// <summary>Called at most once per tick until the node has finished.</summary>
    void OnUpdate() { }

    /// <summary>Called once when the node has finished, before the graph continues.</summary>
    void OnFinish() { }

    /// <summary>Cleans up. Also called when the graph is stopped; it may run twice, and outside of an update.</summary>
    void OnFinally() { }
}
