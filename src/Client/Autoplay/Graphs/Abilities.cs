namespace Morvik.AutoGuide.ActionNode;

/// <summary>A node that can hand the graph over to another node before it has finished.</summary>
public interface IThreadedAction
{
    bool isThreaded { get; }
    IActionNode? threadedNode { get; }
}

/// <summary>A node that makes the character walk.</summary>
public interface IMoveableAction
{
    /// <summary>Direction in the world in which to walk; zero to stand still.</summary>
    Vector3 simulateInputDirection { get; set; }

    /// <summary>Whether the character should enter the portals that it touches.</summary>
    bool usePortal { get; }
}

/// <summary>A node that makes the character use skills.</summary>
public interface ISkillUsableAction
{
    SkillInstance? simulateInputSkill { get; }

    /// <summary>Character to face and to hit.</summary>
    FieldPlayerController? simulateInputSkillTarget { get; }
}

/// <summary>A node that receives results from other nodes.</summary>
public interface IDeliverablesAction<T>
{
    void SendParameter(T parameter);
    T GetParameter();
}
