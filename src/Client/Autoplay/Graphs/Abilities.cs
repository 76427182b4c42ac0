namespace Morvik.AutoGuide.ActionNode;

/// <summary>Can hand the graph over to another node before it is done.</summary>
public interface IThreadedAction
{
    bool isThreaded { get; }
    IActionNode? threadedNode { get; }
}

/// <summary>Wants the character to walk.</summary>
public interface IMoveableAction
{
    /// <summary>The way in the world; zero to stand still.</summary>
    Vector3 simulateInputDirection { get; set; }

    /// <summary>Whether it means to go through the portals that it touches.</summary>
    bool usePortal { get; }
}

/// <summary>Wants the character to use a skill.</summary>
public interface ISkillUsableAction
{
    SkillInstance? simulateInputSkill { get; }

    /// <summary>Whom to face and to hit.</summary>
    FieldPlayerController? simulateInputSkillTarget { get; }
}

/// <summary>Takes what another node has found.</summary>
public interface IDeliverablesAction<T>
{
    void SendParameter(T parameter);
    T GetParameter();
}
