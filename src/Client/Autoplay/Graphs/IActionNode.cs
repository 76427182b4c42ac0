namespace Morvik.AutoGuide.ActionNode;

/// <summary>One step of a graph that plays for the player.</summary>
public interface IActionNode
{
    /// <summary>It has done its work. Asked before each update.</summary>
    bool isFinish { get; }

    /// <summary>What comes after it; none ends the graph.</summary>
    IActionNode? nextNode { get; set; }

    /// <summary>Begins, perhaps once more: graphs run in loops, so whatever a run changes is set back here.</summary>
    void OnStart() { }

    /// <summary>Runs at most once a tick until it is done.</summary>
    void OnUpdate() { }

    /// <summary>Runs once when it is done, before the graph goes on.</summary>
    void OnFinish() { }

    /// <summary>Cleans up, also when the graph is stopped. It may run twice, and without a turn.</summary>
    void OnFinally() { }
}
