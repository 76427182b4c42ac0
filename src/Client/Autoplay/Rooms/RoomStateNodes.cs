using System.Runtime.CompilerServices;
using static DungeonControllerSuperClass;
using static PvController;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// Compares the state of the current room with a given state, for certain types of rooms. Everywhere else the state counts as <see
/// cref="PvState.Non"/>.
/// </summary>
public sealed class RoomStateConditionActionNode(params RoomType[] rooms) : ConditionBaseActionNode(Check)
{
    public ComparisonType comparisonType;
    public PvState comparisonValue;

    readonly RoomType[] _rooms = rooms;

    static bool Check(IActionNode sender)
    {
        var node = (RoomStateConditionActionNode)sender;
        var state = GameSystem.inst.dungeonController is { } controller && node._rooms.Contains(controller.roomType) ? controller.GetState() : PvState.Non;
        return node.comparisonType.Holds((int)state, (int)node.comparisonValue);
    }

    [ModuleInitializer]
    internal static void Register()
    {
        ActionNodeType.Add("Condition (ChallengeDungeon State)", () => new RoomStateConditionActionNode(RoomType.Challenge));
        ActionNodeType.Add("Condition (DefenseDungeon State)", () => new RoomStateConditionActionNode(RoomType.Defense));
        ActionNodeType.Add("Condition (Quest Map State)", () => new RoomStateConditionActionNode(RoomType.QuestMap, RoomType.QuestWorldBoss));
    }
}

/// <summary>Tests whether the character is no longer in a certain type of room.</summary>
public sealed class DungeonEndCheckActionNode() : ConditionBaseActionNode(Check)
{
    public enum DungeonType { Challenge, Technical }

    public DungeonType dungeonType;

    static bool Check(IActionNode sender) =>
        GameSystem.inst.dungeonRoomType != (((DungeonEndCheckActionNode)sender).dungeonType == DungeonType.Challenge ? RoomType.Challenge : RoomType.TechBattle);

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("Condition (Dungeon End)", () => new DungeonEndCheckActionNode());
}
