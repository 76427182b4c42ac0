using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Stops auto-play.</summary>
public sealed class StopActionNode : IActionNode
{
    /// <summary>
    /// Message for the player: 1 says that auto-play was interrupted, 2 says why it cannot continue; any other value shows no message.
    /// </summary>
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
