using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// Chooses a place in an area where monsters live, and passes it to other nodes. It avoids areas in view and the last one chosen.
/// </summary>
public sealed class RandomMonsterSpownPositionActionNode() : ConditionBaseActionNode(Find)
{
    public IDeliverablesAction<Vector3>[] DeliverTargetNodes = [];

    FieldMonsterElement? lastSelectFieldMonsterElement;

    static bool Find(IActionNode sender)
    {
        var node = (RandomMonsterSpownPositionActionNode)sender;
        var own = PlayerController.inst.Transform.Position;
        var sight = CommonApi.ReceiveMargin + SceneManager.fieldPlayerManager.GetDrawDist();
        foreach (var area in GlobalResources.instance.fieldMonsterData.Find(SceneManager.inst.currentMobSpownFieldNo)
            .OrderBy(area => area == node.lastSelectFieldMonsterElement ? 1 : GameRandom.Value))
        {
            // Areas in view are left out, because monsters there would already have been seen.
            if (IsInView(area.respawn_begin) && IsInView(area.respawn_end) || AutoGuideUtils.AnywhereIn(area) is not { } place)
                continue;
            node.lastSelectFieldMonsterElement = area;
            foreach (var receiver in node.DeliverTargetNodes)
                receiver.SendParameter(place);
            return true;
        }
        return false;

        bool IsInView(Vector3 corner) => Vector3.Distance(own, corner) < sight;
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("RandomMonsterSpownPosition", () => new RandomMonsterSpownPositionActionNode());
}
