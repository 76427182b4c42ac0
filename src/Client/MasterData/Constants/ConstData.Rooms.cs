using System.Globalization;

// Dungeons, rooms and matches.
public sealed partial class ConstData
{
    sealed partial class PropertyCache
    {
        public int[]? dpRepairItemNos;
    }

    public int dungeonAutoReplayWaitTime => GetValue("DungeonAutoReplayWaitTime", 5);
    public int dungeonAutoWaitStartTime => GetValue("DungeonAutoWaitStartTime", 60);
    public int dungeonAutoJoinWaitTime => GetValue("DungeonAutoJoinWaitTime", 1);
    public int dungeonResultAutoCloseTime => GetValue("DungeonResultAutoCloseTime", 5);
    public int dungeonCreateReplayMax => GetValue("DungeonCreateReplayMax", 99);
    public int dungeonSkipReplayMax => GetValue("DungeonSkipReplayMax", 999);
    public bool enableDungeonGroupRecruit => GetValue("ChallengeDungeonGroupRecruit", false);
    public TimeSpan challengeDungeonResetTimeOffset => TimeSpan.Parse(GetValue("ChallengeDungeonResetTimeOffset", "0:00"), CultureInfo.InvariantCulture);
    public int[] dpRepairItemNos => _cache.dpRepairItemNos ??= [.. FindList("DungeonPointRepairItem").Select(row => row.GetValue<int>())];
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
}
