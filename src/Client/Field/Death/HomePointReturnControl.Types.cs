using static DungeonControllerSuperClass;

public partial class HomePointReturnControl
{
    /// <summary>The kind of question that the current field asks.</summary>
    public static Type GetControlType()
    {
        var field = SceneManager.inst.currentField;
        return constants.eachFieldReviveMode ? TypeByField(field) : TypeByRoom(field, GameSystem.inst.dungeonRoomType);
    }

    static Type TypeByField(FieldElement? field) => field switch
    {
        not { isRevive: true } => typeof(HomePointReturnControl_AutoReturn_Server),
        { reviveItemMo: < 1 } => typeof(HomePointReturnControl_AutoRevive_Server),
        _ => typeof(HomePointReturnControl_ManualRevive_Item),
    };

    static Type TypeByRoom(FieldElement? field, RoomType room)
    {
        var isTeamEvent = LumoEventMenuManager.isRunning;
        return room switch
        {
            RoomType.PvPvEBattleRoyal or RoomType.PvPvEGuildBattleRoyal => typeof(HomePointReturnControl_AutoReturn_Server),
            RoomType.TowerAttack => typeof(HomePointReturnControl_AutoReturn_Client),
            _ when isTeamEvent && PlayerController.inst.eventstaff_type <= 0 => typeof(HomePointReturnControl_AutoReturn_Server),
            not (RoomType.None or RoomType.Challenge or RoomType.Evolution or RoomType.QuestMap or RoomType.QuestWorldBoss or RoomType.UserRaid)
                => typeof(HomePointReturnControl_AutoRevive_Server),
            _ when isTeamEvent || field is { field_type: FieldType.WvW } => typeof(HomePointReturnControl_AutoRevive_Server),
            _ when field is { field_rule: FieldVsRule.PvP, field_type: not FieldType.OfficialPvP } => typeof(HomePointReturnControl_ManualRevive_PvP),
            _ => field is { is_revive: true } ? typeof(HomePointReturnControl_ManualRevive_Item) : typeof(HomePointReturnControl_Unrevive),
        };
    }
}
