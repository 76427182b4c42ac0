// Constants for dungeons, rooms and PvP battles.
public sealed partial class ConstData
{
    public int dungeonAutoReplayWaitTime => GetValue("DungeonAutoReplayWaitTime", 5);
    public int dungeonAutoWaitStartTime => GetValue("DungeonAutoWaitStartTime", 60);
    public int dungeonAutoJoinWaitTime => GetValue("DungeonAutoJoinWaitTime", 1);
    public int dungeonResultAutoCloseTime => GetValue("DungeonResultAutoCloseTime", 5);
    public int dungeonCreateReplayMax => GetValue("DungeonCreateReplayMax", 99);
    public int dungeonSkipReplayMax => GetValue("DungeonSkipReplayMax", 999);
    public bool enableDungeonGroupRecruit => GetValue("ChallengeDungeonGroupRecruit", false);
    public TimeSpan challengeDungeonResetTimeOffset => GetValue("ChallengeDungeonResetTimeOffset", TimeSpan.Zero);
    public int[] dpRepairItemNos => Column("DungeonPointRepairItem");
    public int maxDp => GetValue("DPMax", 100);
    public bool enableBattleWayRanking => GetValue("EnableBattleWayRanking", false);
    public int roomWaitTimeChallenge => GetValue("ChallengeDungeonStartWaitTime", 1800);
    public int roomWaitTimeTechnical => GetValue("TechBattleStartWaitTime", 1800);
    public int roomWaitTimeDefense => GetValue("DefenseStartWaitTime", 1800);
    public int roomWaitTimeSpDefeat => GetValue("SpecialDefeatStartWaitTime", 1800);
    public int roomPassCodeDigit => GetValue("RoomPassCodeDigit", 0);
    public bool enableRoomPassCode => roomPassCodeDigit > 0;
    public int roomCreateNotifyWaitTime => GetValue("RoomCreateNotifyWaitTime", 1800);
    public int spDefeatRoomBattleTime => GetValue("SpDefeatRoomBattleTime", 3600);
    public int raidRoomBattleTime => GetValue("RaidRoomBattleTime", 31536000);
    public int raidRoomJoinCapacity => GetValue("RaidRoomJoinCapacity", 200);
    public int raidRoomStartWaitTime => GetValue("RaidRoomStartWaitTime", 30);
    public bool enableAutoCreateSplit => GetValue("EnableAutoCreateSplit", false);
    public int autoCreatePvpDispNpc => GetValue("AutoCreatePvpDispNpc", 0);
    public int autoCreatePvpDispCh => GetValue("AutoCreatePvpDispCh", 0);
    public int maxLimitPlayerRank => GetValue("MaxLimitPlayerRank", 99);
    public int maxLimitPlayerLevel => GetValue("MaxLimitPlayerLevel", 9999);
    public int maxLimitConbatPower => GetValue("PartyMaxInspection", 99999);

    public bool ContainDpRepairItemNo(int itemNo) => dpRepairItemNos.Contains(itemNo);

    /// <summary>Seconds after which players other than the leader can also start a full room.</summary>
    public float instanceRoomMaxStartButtonWaitTime => GetValue("InstanceRoomMaxStartButtonWaitTime", 60f);
    /// <summary>PvP rule that is only offered at certain hours: its ID, and the start and end time.</summary>
    public ConstElement? limitedRankingMatchTimePeriod =>
        Rows("LimitedRankingMatchTimePeriod", typeof(int), typeof(TimeSpan), typeof(TimeSpan)).FirstOrDefault();
    /// <summary>Minutes that players wait before a ranked battle begins.</summary>
    public int pvRankingRuleWaitTime => GetValue("PvRankingRuleWaitTime", 5);
    /// <summary>ID of the rule for event battles, which nobody can leave before their end.</summary>
    public int eventPvpId => GetValue("Event201502PvPID", 0);

    /// <summary>
    /// Raids: ID of the first map with raid entrances, the number of further maps with raid entrances, and ID of the NPC who hands out the
    /// reward.
    /// </summary>
    public int userRaidReceptionFieldNo => GetValue("UserRaidReceptionFieldNo", 0);
    public int userRaidMaxNum => GetValue("UserRaidMaxNum", 0);
    public int userRaidRewardNpcNo => GetValue("UserRaidRewardNPCNo", 0);

    /// <summary>
    /// ID of the idle dungeon ("While you sleep") that is only open on certain days, and ID of the row in the table ScheduleSetting that
    /// lists these days.
    /// </summary>
    public int[] leavingDungeonSchedule => GetValue("LeavingDungeonSchedule", [0, 0]);

    /// <summary>
    /// Lowest and highest level, and lowest and highest combat power, with which players can join the league; below 1 there is no limit.
    /// </summary>
    public int leagueEntryLvLower => GetValue("LeagueEntryLvLower", 0);
    public int leagueEntryLvUpper => GetValue("LeagueEntryLvUpper", 0);
    public int leagueEntryCombatPowerLower => GetValue("LeagueEntryCombatPowerLower", 0);
    public int leagueEntryCombatPowerUpper => GetValue("LeagueEntryCombatPowerUpper", 0);
    /// <summary>Number of league battles that a player must fight in a week to get a ranking reward.</summary>
    public int leagueRankingRewardNeedCount => GetValue("LeagueRankingRewardNeedCount", 10);
    /// <summary>Seconds before a league battle during which both players are shown their opponent.</summary>
    public float leagueBattleStartReadySec => GetValue("LeagueBattleStartReadySec", 20f);
    /// <summary>
    /// Dates from which the league uses its newer matchmaking and its newer table of ranks. In development mode, the second date of each
    /// pair applies.
    /// </summary>
    public DateTime leagueMatchingV2Date => GetValue("LeagueMatchingV2Date", new DateTime(2017, 12, 18));
    public DateTime leagueMatchingV2DateDebug => GetValue("LeagueMatchingV2DateDebug", new DateTime(2017, 11, 6));
    public DateTime leagueEnableV3RankTableDate => GetFilled("LeagueEnableV3RankTableDate", 0, DateTime.MaxValue);
    public DateTime leagueEnableV3RankTableDateDebug => GetFilled("LeagueEnableV3RankTableDateDebug", 0, DateTime.MaxValue);
}
