// Achievements, events, rankings, guilds and the shop.
public sealed partial class ConstData
{
    public bool enableAchieveFavorite => GetValue("EnableAchieveFavorite", false);
    public int achieveFavoriteMax => GetValue("AchieveFavoriteMax", 10);
    public bool enableGuildAchieve => GetValue("EnableGuildAchieve", false);
    public bool enableMissionAchieve => GetValue("EnableMissionAchieve", false);
    public int paidAchieveRewardKeyAchieveNo => GetValue("PaidAchieveRewardKeyAchieveNo", 0);
    public int pickupShowTriggerAchieveNo => GetValue("PickupShowTriggerAchieveNo", 1020);
    public TimeSpan routineCampaignWeekChangeTime => DataAbstract.ParseTimeSpan(GetValue("RoutineCampaignWeekChangeTime", "00:00"), TimeSpan.Zero);
    public bool enablePickupEventSchedule => GetValue("EnablePickupEventSchedule", false);
    public int pickupEventScheduleOffsetDays => GetValue("PickupEventScheduleOffsetDays", 4);
    public int pickupEventScheduleDays => GetValue("PickupEventScheduleDays", 14);
    public Color pickupEventScheduleBarColorLight => CommonUtilBase.ParseColor_RGBA(GetValue("PickupEventScheduleBarColorLight", "64,64,64,153"), Color.White);
    public Color pickupEventScheduleBarColorDark => CommonUtilBase.ParseColor_RGBA(GetValue("PickupEventScheduleBarColorDark", "32,32,32,153"), Color.White);
    public Color pickupEventScheduleTodayBarColor => CommonUtilBase.ParseColor_RGBA(GetValue("PickupEventScheduleTodayBarColor", "255,32,32,153"), Color.White);
    public Color pickupEventScheduleTodayTextColor => CommonUtilBase.ParseColor_RGBA(GetValue("PickupEventScheduleTodayTextColor", "255,0,0,255"), Color.White);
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
}
