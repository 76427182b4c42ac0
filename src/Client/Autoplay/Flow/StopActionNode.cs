using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Ends auto-play.</summary>
public sealed class StopActionNode : IActionNode
{
    /// <summary>What the player is told: 1 that auto-play was interrupted, 2 why this kind of it cannot go on, else nothing.</summary>
    public int errorStringIndex;

    /// <summary>What the player is told instead, in words of its own.</summary>
    public string reason = "";

    public bool isFinish => true;

    public IActionNode? nextNode
    {
        get => null;
        set { }
    }

    public void OnStart()
    {
        var runner = AutoGuideStatus.Current!.Controller;
        if (reason.Length > 0)
            runner.StopNodeOnError(reason);
        else if (errorStringIndex == 1)
            runner.StopNodeOnError(StringTable.GetStringTable(StringTable.TableData.AutoGuideUI1));
        else if (errorStringIndex != 2)
            runner.StopNode(false);
        else
            (runner as AutoGuidePlayerController)?.StopNodeForced();
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("Stop", () => new StopActionNode());
}
