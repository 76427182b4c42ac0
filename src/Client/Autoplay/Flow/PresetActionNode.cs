using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Runs another graph, either alongside the current one or instead of it.</summary>
public sealed class PresetActionNode : IActionNode
{
    public AutoGuideNodePresets.PresetType Preset;

    /// <summary>Whether to reuse the same nodes each time, including their state, instead of creating new ones.</summary>
    public bool ReuseNode;

    /// <summary>Whether the other graph replaces the current one. After it, the current graph's next node follows.</summary>
    public bool StartAsMain;

    /// <summary>Whether to wait until the other graph has ended.</summary>
    public bool WaitUntilFinish;

    AutoGuideStatus? targetNodeStatus;
    IActionNode? TargetActionNode;

    public bool isFinish { get; private set; }
    public IActionNode? nextNode { get; set; }

    public void OnStart()
    {
        isFinish = false;
        var runner = AutoGuideStatus.Current!.Controller;
        if (!ReuseNode || TargetActionNode is null)
        {
            IActionNode? last = null;
            TargetActionNode = AutoGuideNodePresets.GetPreset(Preset, ref last);
            if (StartAsMain && nextNode is not null)
                last!.nextNode = nextNode;
        }
        if (StartAsMain)
            runner.StartNode(TargetActionNode);
        else
            targetNodeStatus = runner.StartSubNode(TargetActionNode);
        isFinish = StartAsMain || !WaitUntilFinish;
    }

    public void OnUpdate() => isFinish = targetNodeStatus is not { IsRunning: true };

    public void OnFinally() => targetNodeStatus = null;

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("Preset", () => new PresetActionNode());
}
