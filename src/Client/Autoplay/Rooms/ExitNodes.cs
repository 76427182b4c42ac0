using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Leaves a room through its first portal, of whatever kind. If there is none, the node ends at once.</summary>
public sealed class ExitDungeonFloorActionNode : MoveBaseActionNode
{
    int _field;

    public override bool usePortal => true;

    public override void OnStart()
    {
        base.OnStart();
        _field = SceneManager.inst.currentField?.field_no ?? 0;
        UpdateMoveTo(0, SceneManager.portalManager.Portal.Find(portal => portal.Exists())?.Transform.Position);
    }

    // The node ends when the floor changes. The next floor may have a portal at the same place, to which the character would walk on.
    public override void OnUpdate()
    {
        if (AutoGuideUtils.isFieldValid && SceneManager.inst.currentField!.field_no != _field)
            isFinish = true;
        else
            base.OnUpdate();
    }

    [ModuleInitializer]
    internal static void Register()
    {
        ActionNodeType.Add("ExitDungeonFloor", () => new ExitDungeonFloorActionNode());
        ActionNodeType.Add("ExitQuestMap", () => new ExitDungeonFloorActionNode());
    }
}

/// <summary>Tests whether the floor has any portal.</summary>
public sealed class CheckFloorPortalActionNode() : ConditionBaseActionNode(_ => SceneManager.portalManager.Portal.Count > 0)
{
    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("Condition (Check Floor Portal)", () => new CheckFloorPortalActionNode());
}
