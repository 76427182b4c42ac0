using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

public class WaitForSecondsActionNode : IActionNode
{
    double startTime;

    public virtual float Duration { get; set; }
    public bool isFinish => Clock.Now - startTime >= Duration;
    public IActionNode? nextNode { get; set; }

    public void OnStart() => startTime = Clock.Now;

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("WaitForSeconds", () => new WaitForSecondsActionNode());
}

/// <summary>Gives the player the controls for a moment. A negative duration stands for the default one.</summary>
public sealed class PauseActionNode : WaitForSecondsActionNode
{
    public PauseActionNode(float duration = -1) => Duration = duration;

    public override float Duration
    {
        get;
        set => field = value < 0 ? GlobalResources.instance.constData.autoGuidePauseTime : value;
    }
}

/// <summary>Waits until the character has arrived on a map and can be controlled.</summary>
public sealed class WaitUntilValidStateActionNode : IActionNode
{
    public bool isFinish => AutoGuideUtils.isFieldValid;
    public IActionNode? nextNode { get; set; }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("WaitUntilValidState", () => new WaitUntilValidStateActionNode());
}

/// <summary>Waits until all open windows are closed.</summary>
public sealed class WaitUntilValidMainUIStateActionNode : IActionNode
{
    /// <summary>
    /// Seconds without player input after which auto-play stops if a window is still open; 0 for never. Used for windows that the player
    /// has not opened.
    /// </summary>
    public float Patience;

    double _end, _lastUsed;

    public bool isFinish => AutoGuideUtils.isMainScreenQuiet;
    public IActionNode? nextNode { get; set; }

    public void OnStart() => _end = Clock.Now + Patience;

    public void OnUpdate()
    {
        if (_lastUsed != Input.LastUsed)
        {
            _lastUsed = Input.LastUsed;
            _end = Clock.Now + Patience;
        }
        else if (Patience > 0 && Clock.Now > _end)
            (AutoGuideStatus.Current!.Controller as AutoGuidePlayerController)?.StopNodeForced();
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("WaitUntilValidMainUIState", () => new WaitUntilValidMainUIStateActionNode());
}

/// <summary>Tests whether no window is open.</summary>
public sealed class ValidMainUIStateConditionActionNode() : ConditionBaseActionNode(_ => AutoGuideUtils.isMainScreenQuiet)
{
    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("Condition (Valid Main UI State)", () => new ValidMainUIStateConditionActionNode());
}
