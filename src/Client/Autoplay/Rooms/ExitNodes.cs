using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Walks out of a room by its first portal, whatever kind that is. Without one it ends at once.</summary>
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

    // The next floor may have its portal at the same place, and somebody on the way there.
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

/// <summary>Whether there is any way out.</summary>
public sealed class CheckFloorPortalActionNode() : ConditionBaseActionNode(_ => SceneManager.portalManager.Portal.Count > 0)
{
    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("Condition (Check Floor Portal)", () => new CheckFloorPortalActionNode());
}
