using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Walks to any position on a map.</summary>
public sealed class MoveToLocationActionNode : MoveBaseActionNode
{
    public int? TargetFieldNo;

    public override void OnStart()
    {
        base.OnStart();
        UpdateMoveTo(TargetFieldNo ?? 0);
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("MoveToLocation", () => new MoveToLocationActionNode());
}

/// <summary>Walks through a portal to the map behind it.</summary>
public sealed class MoveToPortalActionNode : MoveBaseActionNode
{
    public int TargetPortalId;

    public override void OnStart()
    {
        base.OnStart();
        if (GlobalResources.instance.fieldPortalData.FindFromPortalId(TargetPortalId) is { } portal)
            UpdateMoveTo(portal.to_field_no, GuidelineUtils.GetArrival(portal));
        else
            UpdateMoveTo(0);
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("MoveToPortal", () => new MoveToPortalActionNode());
}

/// <summary>Walks back to the position at which the player released the stick.</summary>
public sealed class MoveToOriginActionNode : MoveBaseActionNode
{
    public override void OnStart()
    {
        base.OnStart();
        UpdateMoveTo(0, GlobalParameter.Get(ParameterType.AutoOriginPosition, Owner.Transform.Position));
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("MoveToOrigin", () => new MoveToOriginActionNode());
}
