/*
 * Keeps the position in one graph and drives it: CallOnStart starts the first node, then each
 * CallOnUpdate lets AutoGuideUtils run the current node and move on. The simulated inputs are read
 * from whichever node is current, with neutral values if it does not offer them. Calls into nodes
 * are wrapped in a Turn, which makes this graph the static Current; StopNode is the exception.
 */
using Morvik.AutoGuide.ActionNode;

namespace Morvik.AutoGuide;

/// <summary>A running auto-play graph and its current node.</summary>
public sealed class AutoGuideStatus(AutoGuideController controller, IActionNode? actionNode)
{
    /// <summary>
    /// Passed by reference to AutoGuideUtils, so a StopNode call from within a node's callback is
    /// seen there at once as null.
    /// </summary>
    IActionNode? _current = actionNode;

    /// <summary>The graph that is being updated now; null outside of updates. Nodes use it to find the player's character.</summary>
    public static AutoGuideStatus? Current { get; private set; }

    public AutoGuideController Controller { get; } = controller;
    public PlayerController Owner => Controller.Owner;
    public IActionNode? FirstActionNode { get; } = actionNode;

    /// <summary>Current node of the graph; null when the graph has ended.</summary>
    public IActionNode? CurrentActionNode => _current;

    public bool IsRunning => _current is not null;
    public bool HasSimulateInput => _current is IMoveableAction or ISkillUsableAction;

    public bool userPortal
    {
        get
        {
            using var turn = new Turn(this);
            return _current is IMoveableAction { usePortal: true };
        }
    }

    public Vector3 SimulateInputDirection
    {
        get
        {
            using var turn = new Turn(this);
            return (_current as IMoveableAction)?.simulateInputDirection ?? Vector3.Zero;
        }
        set
        {
            using var turn = new Turn(this);
            if (_current is IMoveableAction moving)
                moving.simulateInputDirection = value;
        }
    }

    public SkillInstance? SimulateInputSkill
    {
        get
        {
            using var turn = new Turn(this);
            return (_current as ISkillUsableAction)?.simulateInputSkill;
        }
    }

    public FieldPlayerController? SimulateInputSkillTarget
    {
        get
        {
            using var turn = new Turn(this);
            return (_current as ISkillUsableAction)?.simulateInputSkillTarget;
        }
    }

    public void CallOnStart()
    {
        using var turn = new Turn(this);
        AutoGuideUtils.StartNode(ref _current);
    }

    public void CallOnUpdate()
    {
        using var turn = new Turn(this);
        AutoGuideUtils.UpdateNode(ref _current);
    }

    public void StopNode()
    {
        if (_current is not { } node)
            return;
        // Cleared before the cleanup, so a nested StopNode call returns immediately. OnFinally
        // runs without a Turn here, so Current may be null or another graph.
        _current = null;
        AutoGuideUtils.DestroyNode(node, recursively: true);
    }

    /// <summary>
    /// Restores the previous graph on disposal, even after an exception, because a node of one
    /// graph can start another.
    /// </summary>
    readonly struct Turn : IDisposable
    {
        readonly AutoGuideStatus? _before;

        /// <summary>
        /// The right side is evaluated first, so _before receives the old Current, not the new one.
        /// </summary>
        public Turn(AutoGuideStatus status) => (_before, Current) = (Current, status);

        public void Dispose() => Current = _before;
    }
}
