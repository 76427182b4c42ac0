using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Ends auto-play.</summary>
public sealed class StopActionNode : IActionNode
{
    /// <summary>What the player is told: 1 that auto-play was interrupted, 2 why this kind of it cannot go on, else nothing.</summary>
    public int errorStringIndex;

    public bool isFinish => true;

    public IActionNode? nextNode
    {
        get => null;
        set { }
    }

    public void OnStart()
    {
        var runner = AutoGuideStatus.Current!.Controller;
        if (errorStringIndex == 1)
            runner.StopNodeOnError(StringTable.GetStringTable(StringTable.TableData.AutoGuideUI1));
        else if (errorStringIndex != 2)
            runner.StopNode(false);
        else
            (runner as AutoGuidePlayerController)?.StopNodeForced();
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("Stop", () => new StopActionNode());
}
