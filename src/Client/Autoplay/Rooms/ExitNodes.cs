using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Leaves a dungeon floor or other room through the first portal found. If there is none, the node ends immediately.</summary>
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

    // End when the floor changes. Otherwise the character would keep walking if the next floor has a portal at the same position.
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

/// <summary>Tests whether the current floor has a portal.</summary>
public sealed class CheckFloorPortalActionNode() : ConditionBaseActionNode(_ => SceneManager.portalManager.Portal.Count > 0)
{
    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("Condition (Check Floor Portal)", () => new CheckFloorPortalActionNode());
}
