// Achievements, events, rankings, guilds and the shop.
public sealed partial class ConstData
{
    public bool enableAchieveFavorite => GetValue("EnableAchieveFavorite", false);
    public int achieveFavoriteMax => GetValue("AchieveFavoriteMax", 10);
    public bool enableGuildAchieve => GetValue("EnableGuildAchieve", false);
    public bool enableMissionAchieve => GetValue("EnableMissionAchieve", false);
    public int paidAchieveRewardKeyAchieveNo => GetValue("PaidAchieveRewardKeyAchieveNo", 0);
    public int pickupShowTriggerAchieveNo => GetValue("PickupShowTriggerAchieveNo", 1020);
    public TimeSpan routineCampaignWeekChangeTime => GetValue("RoutineCampaignWeekChangeTime", TimeSpan.Zero);
    public bool enablePickupEventSchedule => GetValue("EnablePickupEventSchedule", false);
    public int pickupEventScheduleOffsetDays => GetValue("PickupEventScheduleOffsetDays", 4);
    public int pickupEventScheduleDays => GetValue("PickupEventScheduleDays", 14);
    public Color pickupEventScheduleBarColorLight => Channels("PickupEventScheduleBarColorLight", "64,64,64,153");
    public Color pickupEventScheduleBarColorDark => Channels("PickupEventScheduleBarColorDark", "32,32,32,153");
    public Color pickupEventScheduleTodayBarColor => Channels("PickupEventScheduleTodayBarColor", "255,32,32,153");
    public Color pickupEventScheduleTodayTextColor => Channels("PickupEventScheduleTodayTextColor", "255,0,0,255");
    public bool enableSoloRanking => GetValue("EnableSoloRanking", false);
    public bool enableGuildRanking => GetValue("EnableGuildRanking", false);
    public bool enableSoloRankingTrophy => GetValue("EnableSoloRankingTrophy", false);
    public bool enableOfficalPvSubScore => GetValue("EnableOfficalPvSubScore", false);
    public int siegeFortsJoinNeedPassDay => GetValue("SiegeEnterGldAliJoinEnableDay", 10);
    public string advanceFortsNameColorTag => GetValue("AdvanceFortsNameColorTag", "yellow");
    public int deliveryGpJoinAfterDays => GetValue("DeliveryGpJoinAfterDays", 0);
    public int deliveryGpReleaseAchieveNo => GetValue("DeliveryGpReleaseAchieveNo", 0);
    public bool enableGachaTicket => GetValue("EnableGachaTicket", false);
    public int paidShopGachaSpinUnLimitThreshold => GetValue("PaidShopGachaSpinUnLimitThreshold", 99999);
    public int[] paidShopCategoryOrder =>
        Numbers("ClientConst_PaidShopCategoryOrder",
            "0,30,31,32,33,34,35,36,37,38,39,40,41,42,43,44,45,46,47,48,49,50,1,2,3,4,5,6",
            StringSplitOptions.RemoveEmptyEntries);
    public float shopBoxGainReceiveDelay => GetValue("ShopBoxGainReceiveDelay", 1f);

    /// <summary>Whose rankings the long slate shows as well.</summary>
    public int rankingTechnicalNpcNo => GetValue("RankingNpcExtendTechnicalNpcNo", 0);
    public int rankingDefenseNpcNo => GetValue("RankingNpcExtendDefenseNpcNo", 0);
    public int rankingTournamentNpcNo => GetValue("RankingNpcExtendTounamentNpcNo", 0);

    /// <summary>Score events: rows of the board, places above and below the own one, and the worst place that is told by its number.</summary>
    public int scoreRankingTop => GetValue("TotalPointRankingEventRankingTop", 0);
    public int scoreRankingRange => GetValue("TotalPointRankingEventMyRankingRange", 0);
    public int scoreRankingBorder => GetValue("TotalPointRankingEventRankingBorder", 0);
    /// <summary>Gives turns back.</summary>
    public int scoreRecoverItemNo => GetValue("TotalPointRankingEventRecoverItemNo", 0);

    /// <summary>The rows of MainTowerTransport that open the pages of the book of monsters.</summary>
    public int mobBookFieldListShopNo => GetValue("MobBookFieldListShopNo", 0);
    /// <summary>Films that people show: the path, the seconds for which the server waits, and the number that the person names.</summary>
    public List<ConstElement> collaboMovies => Rows("CollaboMovieName", typeof(string), typeof(int), typeof(int));
    /// <summary>Players who look like somebody of the table NPCs.</summary>
    public List<ConstElement> eventStaff => Rows("EventStaffNpc", typeof(int), typeof(int));

    /// <summary>The contest of costumes: levels from which on somebody can enter and vote, and how many earlier ones are kept.</summary>
    public int contestEntryLevel => GetValue("AvatarContestEntryMiniLevel", 0);
    public int contestVoteLevel => GetValue("AvatarContestVoteMiniLevel", 0);
    public int contestPastMax => GetValue("AvatarNicePastRankingMaxPastNum", 10);

    // Red, green, blue and how much it covers, each up to 255.
    Color Channels(string name, string usual) => CommonUtilBase.ParseColor_RGBA(string.Join(',', Texts(name, usual, typeof(int[]))), Color.White);
}
