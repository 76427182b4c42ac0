using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// Chooses the map entrance that is farthest from all aggressive monsters, and passes its position to other nodes. The condition is false
/// if the character is already there, or in a dungeon where nobody is left to flee from.
/// </summary>
public sealed class SafePositionActionNode() : ConditionBaseActionNode(Find)
{
    const float Near = 4;

    public IDeliverablesAction<Vector3>[] DeliverTargetNodes = [];

    static GlobalResources Tables => GlobalResources.instance;

    static bool Find(IActionNode sender)
    {
        if (SceneManager.inst.currentField is not { field_no: var here })
            return false;
        if (GameSystem.inst.dungeonController is not null && !SceneManager.mobManager.spownMonsterList.Exists(IsFoe))
            return false;
        var own = PlayerController.inst.Transform.Position;
        var hunters = Tables.fieldMonsterData.Find(here)
            .FindAll(area => Tables.fieldMonsterStatusData.GetActionType(Tables.monsterData.Find(area.monster_no), here) == AutoGuideController.Hunts);
        var entrances = Tables.fieldEntranceData.FindMapNoList(here);
        if (entrances.MaxBy(entrance => hunters.Select(area => DistanceTo(area, entrance.position)).DefaultIfEmpty().Min()) is not { } safest
            || Vector3.Distance(safest.position, own) < Near)
            return false;
        foreach (var receiver in ((SafePositionActionNode)sender).DeliverTargetNodes)
            receiver.SendParameter(safest.position);
        return true;
    }

    static bool IsFoe(FieldPlayerController monster) => monster.Exists() && !monster.isDead && monster.IsFoeOf(PlayerController.inst);

    static float DistanceTo(FieldMonsterElement area, Vector3 place) =>
        Vector3.Distance(place, Vector3.Clamp(place, Vector3.Min(area.respawn_begin, area.respawn_end), Vector3.Max(area.respawn_begin, area.respawn_end)));

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("SafePosition", () => new SafePositionActionNode());
}
