using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Walks to an NPC, and passes the NPC to other nodes.</summary>
public sealed class MoveToNPCActionNode : MoveBaseActionNode
{
    const float DISTANCE_TOWARD_NPC = 2;

    /// <summary>Angle in degrees by which the character moves to the side if another player already stands in front of the NPC.</summary>
    const float Aside = 35;

    /// <summary>
    /// Distance in metres from which the character checks whether its position is occupied, and radius in metres that another player
    /// occupies there.
    /// </summary>
    const float Sight = 6, Elbows = 1;

    public IDeliverablesAction<NPCElement?>[] DeliverTargetNodes = [];

    /// <summary>How to find the NPC: by ID, or by the shop that the NPC runs on a map. The nearest shop may change on the way.</summary>
    public PersonSearch.FindNPCType TargetFindType;
    public PersonSearch.FindFieldType TargetFieldType;
    public int TargetNPCNo, TargetFieldNo, TargetShopNo;
    public NPCType TargetNPCType;
    public bool RefindWhenStart;

    NPCElement? TargetNpc;
    bool _stepsAside;

    // If an obstacle stands in front of the NPC, the character can also talk from the side.
    protected override bool IsNearEnough => TargetNpc is { } person && Vector3.Distance(Owner.Transform.Position, person.position) < 2 * DISTANCE_TOWARD_NPC;

    public override void OnStart()
    {
        base.OnStart();
        if (TargetNpc is null || RefindWhenStart)
            TargetNpc = PersonSearch.Find(TargetFindType, TargetNPCNo, TargetFieldType, TargetFieldNo, TargetShopNo, TargetNPCType);
        _stepsAside = false;
        UpdateMoveTo(TargetNpc?.fieldNo ?? 0, TargetNpc is { } person ? PlaceBefore(person, 0) : null);
    }

    public override void OnUpdate()
    {
        // Friends are often led to the same NPC at the same time. Each of them moves to a different side, because they would otherwise
        // stand inside each other.
        if (!_stepsAside && TargetNpc is { } person && moveToPosition is { } place && FindAnyoneAt(place) is { } other)
        {
            _stepsAside = true;
            UpdateMoveTo(person.fieldNo, PlaceBefore(person, Owner.playerNo < other.playerNo ? Aside : -Aside));
        }
        base.OnUpdate();
    }

    public override void OnFinish()
    {
        base.OnFinish();
        foreach (var receiver in DeliverTargetNodes)
            receiver.SendParameter(TargetNpc);
    }

    static Vector3 PlaceBefore(NPCElement person, float aside) =>
        person.position + Vector3.Transform(Vector3.UnitZ, Angles.Yaw(person.directionY + aside)) * DISTANCE_TOWARD_NPC;

    FieldPlayerController? FindAnyoneAt(Vector3 place) =>
        SceneManager.inst.currentField?.field_no == moveToFieldNo && Vector3.Distance(Owner.Transform.Position, place) < Sight
            ? SceneManager.opcManager.opcList.Find(other => Vector3.Distance(other.Transform.Position, place) < Elbows)
            : null;

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("MoveToNPC", () => new MoveToNPCActionNode());
}
