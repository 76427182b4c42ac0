namespace Morvik.AutoGuide.ActionNode;

/// <summary>A node that can pass control to another node before it has finished.</summary>
public interface IThreadedAction
{
    bool isThreaded { get; }
    IActionNode? threadedNode { get; }
}

/// <summary>A node that can make the character walk.</summary>
public interface IMoveableAction
{
    /// <summary>Direction in which the character walks, in world coordinates; zero to stand still.</summary>
    Vector3 simulateInputDirection { get; set; }

    /// <summary>Whether the character enters the portals that it touches.</summary>
    bool usePortal { get; }
}

/// <summary>A node that can make the character use skills.</summary>
public interface ISkillUsableAction
{
    SkillInstance? simulateInputSkill { get; }

    /// <summary>Target that the character faces and attacks.</summary>
    FieldPlayerController? simulateInputSkillTarget { get; }
}

/// <summary>A node that receives results, such as positions or targets, from other nodes.</summary>
public interface IDeliverablesAction<T>
{
    void SendParameter(T parameter);
    T GetParameter();
}
