using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Chooses a position in the area where a certain monster appears, and passes it to other nodes.</summary>
public sealed class RandomPositionInFieldMonsterActionNode : IActionNode, IDeliverablesAction<FieldMonsterElement?>
{
    /// <summary>Seconds after which the graph continues even if no free position was found.</summary>
    const double Patience = 3;

    public IDeliverablesAction<Vector3>[] DeliverTargetNodes = [];

    FieldMonsterElement? TargetFieldMonster;
    Vector3? targetRandomPosition;
    double end;

    public bool isFinish => targetRandomPosition is not null || Clock.Now > end;
    public IActionNode? nextNode { get; set; }

    public void SendParameter(FieldMonsterElement? parameter) => TargetFieldMonster = parameter ?? TargetFieldMonster;
    public FieldMonsterElement? GetParameter() => TargetFieldMonster;

    public void OnStart()
    {
        targetRandomPosition = null;
        end = Clock.Now + Patience;
    }

    public void OnUpdate() => targetRandomPosition = TargetFieldMonster is { } area ? AutoGuideUtils.AnywhereIn(area) : null;

    public void OnFinish()
    {
        if (targetRandomPosition is not { } place)
            return;
        foreach (var receiver in DeliverTargetNodes)
            receiver.SendParameter(place);
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("RandomPositionInFieldMonster", () => new RandomPositionInFieldMonsterActionNode());
}
