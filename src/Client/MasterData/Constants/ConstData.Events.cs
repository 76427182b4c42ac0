// Constants for achievements, events, rankings, guilds and the shop.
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

    /// <summary>IDs of the NPCs whose rankings also appear in the window with all rankings.</summary>
    public int rankingTechnicalNpcNo => GetValue("RankingNpcExtendTechnicalNpcNo", 0);
    public int rankingDefenseNpcNo => GetValue("RankingNpcExtendDefenseNpcNo", 0);
    public int rankingTournamentNpcNo => GetValue("RankingNpcExtendTounamentNpcNo", 0);

    /// <summary>
    /// Rankings of score events: the number of rows, the number of ranks shown above and below the player's own, and the lowest rank that
    /// is shown as an exact number.
    /// </summary>
    public int scoreRankingTop => GetValue("TotalPointRankingEventRankingTop", 0);
    public int scoreRankingRange => GetValue("TotalPointRankingEventMyRankingRange", 0);
    public int scoreRankingBorder => GetValue("TotalPointRankingEventRankingBorder", 0);
    /// <summary>ID of the item that restores attempts in score events.</summary>
    public int scoreRecoverItemNo => GetValue("TotalPointRankingEventRecoverItemNo", 0);

    /// <summary>Shop number that marks the maps of the monster book in the table of ferry destinations (MainTowerTransport).</summary>
    public int mobBookFieldListShopNo => GetValue("MobBookFieldListShopNo", 0);
    /// <summary>
    /// Films that NPCs show to players: the film's path, the seconds for which the server waits for the player, and the ID by which the NPC
    /// refers to the film.
    /// </summary>
    public List<ConstElement> collaboMovies => Rows("CollaboMovieName", typeof(string), typeof(int), typeof(int));
    /// <summary>Players who belong to the event staff, each with the NPC whose appearance they take on.</summary>
    public List<ConstElement> eventStaff => Rows("EventStaffNpc", typeof(int), typeof(int));

    /// <summary>
    /// Costume contest: the level needed to take part, the level needed to vote, and the number of past contests that are kept.
    /// </summary>
    public int contestEntryLevel => GetValue("AvatarContestEntryMiniLevel", 0);
    public int contestVoteLevel => GetValue("AvatarContestVoteMiniLevel", 0);
    public int contestPastMax => GetValue("AvatarNicePastRankingMaxPastNum", 10);

    // Reads a colour from its red, green, blue and alpha values, each from 0 to 255.
    Color Channels(string name, string usual) => CommonUtilBase.ParseColor_RGBA(string.Join(',', Texts(name, usual, typeof(int[]))), Color.White);
}
