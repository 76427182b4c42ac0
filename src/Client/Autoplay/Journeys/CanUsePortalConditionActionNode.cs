using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Whether to go home first: no portal leads on from here, or it is far to a field, and there is a free way to it by way of home.</summary>
public sealed class CanUsePortalConditionActionNode() : ConditionBaseActionNode(Check)
{
    public int TargetFieldNo;

    static bool Check(IActionNode sender)
    {
        var field = ((CanUsePortalConditionActionNode)sender).TargetFieldNo;
        var home = NetManager.inst.homeFieldNo;
        // Nobody walks out of a home or a hall.
        if (SceneManager.portalManager.Portal.Count == 0 && MenuIconExec.IsExistsIcon(MenuIconDatas.IconKind.HomeReturn))
            return true;
        return GlobalParameter.Get(ParameterType.UsePortal, 0) != 0 && !GuidelineUtils.isWalkableDistance(field)
            && (SceneManager.inst.currentField?.field_no == home || MenuIconExec.IsExistsIcon(MenuIconDatas.IconKind.HomeReturn))
            // Without a free way back, going home would mean walking the whole way again.
            && (field == home || GuidelineUtils.FindGuide(home, field) is not null || FieldTransportActionNode.FindFree(field) is not null);
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("Condition (Can Use Portal)", () => new CanUsePortalConditionActionNode());
}
