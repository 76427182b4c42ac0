using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Walks out of a room by its first portal, whatever kind that is. Without one it ends at once.</summary>
public sealed class ExitDungeonFloorActionNode : MoveBaseActionNode
{
    public override bool usePortal => true;

    public override void OnStart()
    {
        base.OnStart();
        UpdateMoveTo(0, SceneManager.portalManager.Portal.Find(portal => portal.Exists())?.Transform.Position);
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
