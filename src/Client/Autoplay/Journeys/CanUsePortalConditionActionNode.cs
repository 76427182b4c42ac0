using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// Tests whether the character should first teleport to its home town. This is the case if the current map has no portal, or if the
/// destination is far away and there is a free route to it from the home town.
/// </summary>
public sealed class CanUsePortalConditionActionNode() : ConditionBaseActionNode(Check)
{
    public int TargetFieldNo;

    static bool Check(IActionNode sender)
    {
        var field = ((CanUsePortalConditionActionNode)sender).TargetFieldNo;
        var home = NetManager.inst.homeFieldNo;
        // Player houses and guild halls have no portals, so the character can only leave them by teleporting.
        if (SceneManager.portalManager.Portal.Count == 0 && MenuIconExec.IsExistsIcon(MenuIconDatas.IconKind.HomeReturn))
            return true;
        return GlobalParameter.Get(ParameterType.UsePortal, 0) != 0 && !GuidelineUtils.isWalkableDistance(field)
            && (SceneManager.inst.currentField?.field_no == home || MenuIconExec.IsExistsIcon(MenuIconDatas.IconKind.HomeReturn))
            // Without a free connection from the home town, the character would have to walk the whole route again.
            && (field == home || GuidelineUtils.FindGuide(home, field) is not null || FieldTransportActionNode.FindFree(field) is not null);
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("Condition (Can Use Portal)", () => new CanUsePortalConditionActionNode());
}
