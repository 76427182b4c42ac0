using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Walks to a person, and passes the person to other nodes.</summary>
public sealed class MoveToNPCActionNode : MoveBaseActionNode
{
    const float DISTANCE_TOWARD_NPC = 2;

    /// <summary>Degrees by which the character stands to the side if another player is already in front of the person.</summary>
    const float Aside = 35;

    /// <summary>Metres from which on the character notices that the place is taken, and the space that a player takes there.</summary>
    const float Sight = 6, Elbows = 1;

    public IDeliverablesAction<NPCElement?>[] DeliverTargetNodes = [];

    /// <summary>Description of the person: by number, or by a shop in a field. The nearest shop may change on the way.</summary>
    public PersonSearch.FindNPCType TargetFindType;
    public PersonSearch.FindFieldType TargetFieldType;
    public int TargetNPCNo, TargetFieldNo, TargetShopNo;
    public NPCType TargetNPCType;
    public bool RefindWhenStart;

    NPCElement? TargetNpc;
    bool _stepsAside;

    // There may be an obstacle in front of the person, who can be talked to from the side as well.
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
        // Friends are often led to the same person at the same time. Each takes a different side, or they would stand inside each other.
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
