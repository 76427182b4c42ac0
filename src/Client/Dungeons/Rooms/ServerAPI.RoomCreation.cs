using System.Globalization;

namespace Morvik;

// Opens rooms. Each type of room has fixed rules, and the player chooses the rest. The room's comment contains a number that stands for who
// may join.
public static partial class ServerAPI
{
    static ConstData constants => GlobalResources.instance.constData;

    /// <summary>Opens a room in which players defeat the monsters of a quest.</summary>
    public static TaskHandle QuestSpDefeatRoomCreate(Action<PvpMakeRoomResponsePacket> dest, int questId, int fieldNo, int campaignId) =>
        InstanceRoomCreate(dest, new()
        {
            mode = PvpRoomMode.MapQuest, rule = FieldVsRule.Hunt, rule_option = 1, mission_no = questId, map_no = fieldNo, campaign_id = campaignId,
            comment = PlayerController.inst.playerName,
            maximum_jon = constants.partyMaxMember,
            timeLimit_sec = constants.spDefeatRoomBattleTime,
            waitTime_sec = constants.roomWaitTimeSpDefeat,
            limit_lv_max = MaxLevel, combatPowerMax = 0,
        });

    /// <summary>Opens a room for the boss of a quest that all players of the game world share. The server knows its map.</summary>
    public static TaskHandle QuestRaidRoomCreate(Action<PvpMakeRoomResponsePacket> dest, int questId, int fieldNo, int campaignId) =>
        InstanceRoomCreate(dest, new()
        {
            mode = PvpRoomMode.WorldBossQuest, rule = FieldVsRule.Hunt, rule_option = 1, mission_no = questId, campaign_id = campaignId,
            maximum_jon = constants.raidRoomJoinCapacity,
            timeLimit_sec = constants.raidRoomBattleTime,
            waitTime_sec = constants.raidRoomStartWaitTime,
            limit_lv_max = MaxLevel, combatPowerMax = 0,
        });

    public static TaskHandle CreateOfficialPvpRoom(Action<PvpMakeRoomResponsePacket> dest, int dungeonId, int fieldNo, int roomCapacity, int limitTime,
        int waitTime, int limitLvMin, int limitLvMax, FieldVsRule fieldVsRule) =>
        InstanceRoomCreate(dest, new()
        {
            mode = PvpRoomMode.Officialpvp, rule = fieldVsRule, mission_no = dungeonId, map_no = fieldNo, inspection_ok = true,
            maximum_jon = roomCapacity, timeLimit_sec = limitTime, waitTime_sec = waitTime,
            limit_lv_min = limitLvMin, limit_lv_max = limitLvMax, combatPowerMax = 0,
        });

    public static TaskHandle CreateChallengeRoom(Action<PvpMakeRoomResponsePacket> dest, int dungeonId, int campaignId, int recruitType, string passCode,
        int roomCapacity, int limitTime, int waitTime, bool isParty, int limitLvMin, int limitLvMax, int limitInspectionMin, int limitInspectionMax) =>
        CreateChallengeRoom(dest, dungeonId, campaignId, Comment(recruitType), passCode, roomCapacity, limitTime, waitTime, isParty,
            limitLvMin, limitLvMax, limitInspectionMin, limitInspectionMax);

    public static TaskHandle CreateChallengeRoom(Action<PvpMakeRoomResponsePacket> dest, int dungeonId, int campaignId, string comment, string passCode,
        int roomCapacity, int limitTime, int waitTime, bool isParty, int limitLvMin, int limitLvMax, int limitInspectionMin, int limitInspectionMax) =>
        InstanceRoomCreate(dest, new()
        {
            mode = PvpRoomMode.Challenge, rule = FieldVsRule.Hunt, rule_option = 1, mission_no = dungeonId, campaign_id = campaignId,
            comment = comment, password = passCode, partyOnly = isParty,
            maximum_jon = roomCapacity, timeLimit_sec = limitTime, waitTime_sec = waitTime,
            limit_lv_min = limitLvMin, limit_lv_max = limitLvMax, combatPowerMin = limitInspectionMin, combatPowerMax = limitInspectionMax,
        });

    public static TaskHandle CreateTechnicalRoom(Action<PvpMakeRoomResponsePacket> dest, int dungeonId, int campaignId, int fieldNo, int recruitType,
        string passCode, int roomCapacity, int limitTime, int waitTime, bool isParty, bool isGuild, bool isAlliance, int limitLvMin, int limitLvMax,
        int limitInspectionMin, int limitInspectionMax) =>
        CreateTechnicalRoom(dest, dungeonId, campaignId, fieldNo, Comment(recruitType), passCode, roomCapacity, limitTime, waitTime,
            isParty, isGuild, isAlliance, limitLvMin, limitLvMax, limitInspectionMin, limitInspectionMax);

    public static TaskHandle CreateTechnicalRoom(Action<PvpMakeRoomResponsePacket> dest, int dungeonId, int campaignId, int fieldNo, string comment,
        string passCode, int roomCapacity, int limitTime, int waitTime, bool isParty, bool isGuild, bool isAlliance, int limitLvMin, int limitLvMax,
        int limitInspectionMin, int limitInspectionMax) =>
        InstanceRoomCreate(dest, new()
        {
            mode = PvpRoomMode.TechnicalBattle, rule = FieldVsRule.Hunt, mission_no = dungeonId, map_no = fieldNo, campaign_id = campaignId,
            comment = comment, password = passCode, partyOnly = isParty, guildOnly = isGuild, allianceOnly = isAlliance,
            maximum_jon = roomCapacity, timeLimit_sec = limitTime, waitTime_sec = waitTime,
            limit_lv_min = limitLvMin, limit_lv_max = limitLvMax, combatPowerMin = limitInspectionMin, combatPowerMax = limitInspectionMax,
        });

    public static TaskHandle CreateDefenseRoom(Action<PvpMakeRoomResponsePacket> dest, int dungeonId, int campaignId, int recruitType, string passCode,
        int roomCapacity, int limitTime, int waitTime, int limitLvMin, int limitLvMax, int limitInspectionMin, int limitInspectionMax) =>
        CreateDefenseRoom(dest, dungeonId, campaignId, Comment(recruitType), passCode, roomCapacity, limitTime, waitTime,
            limitLvMin, limitLvMax, limitInspectionMin, limitInspectionMax);

    public static TaskHandle CreateDefenseRoom(Action<PvpMakeRoomResponsePacket> dest, int dungeonId, int campaignId, string comment, string passCode,
        int roomCapacity, int limitTime, int waitTime, int limitLvMin, int limitLvMax, int limitInspectionMin, int limitInspectionMax) =>
        InstanceRoomCreate(dest, new()
        {
            mode = PvpRoomMode.Defense, rule = FieldVsRule.Defense, mission_no = dungeonId, campaign_id = campaignId,
            comment = comment, password = passCode,
            maximum_jon = roomCapacity, timeLimit_sec = limitTime, waitTime_sec = waitTime,
            limit_lv_min = limitLvMin, limit_lv_max = limitLvMax, combatPowerMin = limitInspectionMin, combatPowerMax = limitInspectionMax,
        });

    static int MaxLevel => GlobalResources.instance.levelData.GetMaxLv(SceneManager.serverTimeManager.EmulationTime);

    static string Comment(int recruitType) => recruitType.ToString(CultureInfo.InvariantCulture);
}
