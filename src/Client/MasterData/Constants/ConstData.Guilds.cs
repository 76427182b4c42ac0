// Constants for guilds, their halls and forts.
public sealed partial class ConstData
{
    public int guildDefaultMaxMember => GetValue("GuildDefaultMaxMember", 10);
    public int guildCreateCostMoney => GetValue("GuildCreateCostMoney", 5000);
    public int guildCreateNeedLv => GetValue("GuildCreateNeedLv", 10);
    public int guildRoomCreateRank => GetValue("GuildRoomCreateRank", 999);
    public int guildRoomCreateGP => GetValue("GuildRoomCreateGP", 99999);
    public int guildNameChangePoint => GetValue("GuildNameChangePoint", 99999);
    public int guildBoardTextMax => GetValue("GuildBulletBoardMsgMaxCount", 200);
    public int guildNoticeTextMax => GetValue("GuildNoticeTextMaxCount", 500);
    public int guildSubMasterMax => GetValue("GuildSubMasterMax", 2);

    /// <summary>The most points that a guild can have.</summary>
    public long guildPointMax => GetValue("GuildPointSavingsCapacity", 0L);

    /// <summary>Items from which a guild makes furniture.</summary>
    public int stoneItemId => GetValue("StoneItemID", 0);
    public int woodItemId => GetValue("WoodItemID", 0);

    /// <summary>Size of the grid for furniture in a guild hall: columns, rows and the width of a cell.</summary>
    public (int columns, int rows, float cell) guildRoomGridSize =>
        (GetValue("GuildRoomGridSize", 24), GetValue("GuildRoomGridSize", index: 1, 32), GetValue("GuildRoomGridSize", index: 2, 1f));

    /// <summary>Upper left corner of the grid for furniture in a guild hall.</summary>
    public Vector3 guildRoomFirstGridPosition =>
        new(GetValue("GuildRoomFirstGridPosition", 0f), GetValue("GuildRoomFirstGridPosition", index: 1, 0f), GetValue("GuildRoomFirstGridPosition", index: 2, 0f));

    /// <summary>Field with the guild hall, and field in which the hall is furnished.</summary>
    public int guildRoomMapNo => GetValue("GuildRoomMapNo", 0);
    public int layoutMapNo => GetValue("LayoutMapNo", 0);
    /// <summary>Number of pieces of furniture that a guild can own, in the hall and in the storeroom together.</summary>
    public int furnitureGarageMax => GetValue("FurnitureGarageMax", 100);
    public int defaultCeilingFurniture => GetValue("DefaultCeilingFurniture", 100011);
    public int defaultWallFurniture => GetValue("DefaultWallFurniture", 200011);
    public int defaultFloorFurniture => GetValue("DefaultFloorFurniture", 300011);
    /// <summary>Items that shorten the work on furniture and the growth on the farm.</summary>
    public int guildRoomHouseShorteningItem => GetValue("GuildRoomHouseShorteningItem", 0);
    public int guildRoomFarmShorteningItem => GetValue("GuildRoomFarmShorteningItem", 0);
    /// <summary>Step by which a button changes the guild points for a piece of furniture.</summary>
    public int guildRoomHouseGPStep => GetValue("GuildRoomHouseGPStep", 1000);
    /// <summary>Length of a rent, in days, for which a facility costs nothing. Shorter rents get a part of this discount.</summary>
    public float guildRoomRentalCostBaseValue => GetValue("GuildRoomRentalCostBaseValue", 70f);
    /// <summary>
    /// Greatest worth of the things that can be exchanged for guild points at once, and of the furniture that can be sold at once.
    /// </summary>
    public long guildPointDeliveryCapacity => GetValue("GuildPointDeliveryCapacity", 999999999L);

    /// <summary>Number of dens for guardians that a guild has from the start.</summary>
    public int guildGuardianCageCount => GetValue("GuildGuardianCageCount", 0);
    /// <summary>Durations in hours for which a guild can activate a skill.</summary>
    public int[] guildSkillEnableTimes => Column("GuildSkillEnableTime");
    public int guildRecruitCommentStringMax => GetValue("GuildRecruitCommentStringMax", 1024);
    /// <summary>Whether master and deputies can also write to allied guilds (1) or not (0).</summary>
    public int sendPushNotificationsAlliance => GetValue("SendPushNotificationsAlliance", 0);

    public int siegeAllianceMaxCount => GetValue("SiegeAllianceMaxCount", 3);
    /// <summary>Minutes before the end of a siege in which nobody can join any more.</summary>
    public int siegeNonEntryTime => GetValue("SiegeNonEntryTime", 3);
    public int siegeBattleCooltimeSec => GetValue("SiegeBattleCooltimeSec", 60);
    public float siegeItemUsedCoolTime => GetValue("SiegeItemUsedCoolTime", 2f);
    /// <summary>NPC that marks the places where the owners of a fort can rebuild something.</summary>
    public int siegeRegeneNpcNo => GetValue("SiegeRegeneNPCNo", 0);
    /// <summary>Additional price of reviving a guardian, for each further guardian of the alliance.</summary>
    public int siegeMultiGuardianCost => GetValue("SiegeMultiGuardianCost", 0);
    /// <summary>Day of the week (1 is Sunday) and hours of a weekly siege, which replaces those in the table of sieges.</summary>
    public int? siegeHoldWeekday => GetValueTry<int>("SiegeHoldWeekday");
    public ConstElement? siegeHoldTime => Rows("SiegeHoldTime", typeof(TimeSpan), typeof(TimeSpan)).FirstOrDefault();
}
