using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// Chooses a position in an area where monsters appear, and passes it to other nodes. Avoids areas that the character can see, and the area
/// that was chosen last.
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
            // Skip areas within view, because the character would already have seen their monsters.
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
