using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Walks up to somebody, and tells other nodes who it is.</summary>
public sealed class MoveToNPCActionNode : MoveBaseActionNode
{
    const float DISTANCE_TOWARD_NPC = 2;

    public IDeliverablesAction<NPCElement?>[] DeliverTargetNodes = [];

    /// <summary>Who it is. Where his place is not said, the nearest shop may change on the way.</summary>
    public PersonSearch.FindNPCType TargetFindType;
    public PersonSearch.FindFieldType TargetFieldType;
    public int TargetNPCNo, TargetFieldNo, TargetShopNo;
    public NPCType TargetNPCType;
    public bool RefindWhenStart;

    NPCElement? TargetNpc;

    // Something may stand right before him. One can talk with him from the side as well.
    protected override bool IsNearEnough => TargetNpc is { } person && Vector3.Distance(Owner.Transform.Position, person.position) < 2 * DISTANCE_TOWARD_NPC;

    public override void OnStart()
    {
        base.OnStart();
        if (TargetNpc is null || RefindWhenStart)
            TargetNpc = PersonSearch.Find(TargetFindType, TargetNPCNo, TargetFieldType, TargetFieldNo, TargetShopNo, TargetNPCType);
        UpdateMoveTo(TargetNpc?.fieldNo ?? 0,
            TargetNpc is { } person ? person.position + Vector3.Transform(Vector3.UnitZ, Angles.Yaw(person.directionY)) * DISTANCE_TOWARD_NPC : null);
    }

    public override void OnFinish()
    {
        base.OnFinish();
        foreach (var receiver in DeliverTargetNodes)
            receiver.SendParameter(TargetNpc);
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("MoveToNPC", () => new MoveToNPCActionNode());
}
