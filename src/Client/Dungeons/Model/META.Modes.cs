using static DungeonElement;

namespace GELM.Dungeon;

/// <summary>Rules and texts for dungeons, skill battles and defence battles.</summary>
public static partial class META
{
    static readonly (NPCType npc, PvpRoomMode mode, UiWindowNameEnum window)[] modes =
    [
        (NPCType.Dungeon, PvpRoomMode.Challenge, UiWindowNameEnum.ChallengeDungeon),
        (NPCType.TechBattle, PvpRoomMode.TechnicalBattle, UiWindowNameEnum.TechBattleRoomSelectMenu),
        (NPCType.Defense, PvpRoomMode.Defense, UiWindowNameEnum.DefenseRoomSelectMenu),
    ];

    public static PvpRoomMode GetPvpRoomMode(NPCElement npcElement) => GetPvpRoomMode(npcElement.npcType);
    public static PvpRoomMode GetPvpRoomMode(NPCType npcType) => Find(row => row.npc == npcType, npcType).mode;
    public static NPCType NpcType(DungeonElement dungeonElement) => NpcType(dungeonElement.roomMode);
    public static NPCType NpcType(PvpRoomMode roomMode) => Find(row => row.mode == roomMode, roomMode).npc;
    public static UiWindowNameEnum GetWindowName(PvpRoomMode roomMode) => Find(row => row.mode == roomMode, roomMode).window;

    public static RoomCost GetCost(DungeonElement dungeonElement, JoinMode joinMode) => joinMode switch
    {
        JoinMode.Create => dungeonElement.createCost,
        JoinMode.Join => dungeonElement.joinCost,
        JoinMode.Skip => dungeonElement.directClearCost,
        _ => throw new ArgumentOutOfRangeException(nameof(joinMode), joinMode, "Nobody comes into a dungeon like this."),
    };

    static (NPCType npc, PvpRoomMode mode, UiWindowNameEnum window) Find(Predicate<(NPCType npc, PvpRoomMode mode, UiWindowNameEnum window)> match, object asked)
    {
        var index = Array.FindIndex(modes, match);
        return index >= 0 ? modes[index] : throw new ArgumentException($"No dungeons belong to {asked}.");
    }
}
