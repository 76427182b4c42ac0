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

/// <summary>Leaves the character to the player for a moment. A negative time is the usual one.</summary>
public sealed class PauseActionNode : WaitForSecondsActionNode
{
    public PauseActionNode(float duration = -1) => Duration = duration;

    public override float Duration
    {
        get;
        set => field = value < 0 ? GlobalResources.instance.constData.autoGuidePauseTime : value;
    }
}

/// <summary>Waits for a field in which one can play.</summary>
public sealed class WaitUntilValidStateActionNode : IActionNode
{
    public bool isFinish => AutoGuideUtils.isFieldValid;
    public IActionNode? nextNode { get; set; }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("WaitUntilValidState", () => new WaitUntilValidStateActionNode());
}

/// <summary>Waits until the player has closed the windows that are open.</summary>
public sealed class WaitUntilValidMainUIStateActionNode : IActionNode
{
    public bool isFinish => AutoGuideUtils.isMainScreenQuiet;
    public IActionNode? nextNode { get; set; }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("WaitUntilValidMainUIState", () => new WaitUntilValidMainUIStateActionNode());
}

/// <summary>Whether no window is open.</summary>
public sealed class ValidMainUIStateConditionActionNode() : ConditionBaseActionNode(_ => AutoGuideUtils.isMainScreenQuiet)
{
    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("Condition (Valid Main UI State)", () => new ValidMainUIStateConditionActionNode());
}
