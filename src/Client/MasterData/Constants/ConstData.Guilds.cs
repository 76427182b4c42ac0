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

    /// <summary>Greatest number of guild points that a guild can have.</summary>
    public long guildPointMax => GetValue("GuildPointSavingsCapacity", 0L);

    /// <summary>IDs of the items from which a guild makes furniture: stone and wood.</summary>
    public int stoneItemId => GetValue("StoneItemID", 0);
    public int woodItemId => GetValue("WoodItemID", 0);

    /// <summary>Size of the grid for furniture in a guild hall: columns, rows and the width of a cell.</summary>
    public (int columns, int rows, float cell) guildRoomGridSize =>
        (GetValue("GuildRoomGridSize", 24), GetValue("GuildRoomGridSize", index: 1, 32), GetValue("GuildRoomGridSize", index: 2, 1f));

    /// <summary>Position of the upper left corner of the grid for furniture in a guild hall.</summary>
    public Vector3 guildRoomFirstGridPosition =>
        new(GetValue("GuildRoomFirstGridPosition", 0f), GetValue("GuildRoomFirstGridPosition", index: 1, 0f), GetValue("GuildRoomFirstGridPosition", index: 2, 0f));

    /// <summary>IDs of the map with the guild hall, and of the map on which members furnish the hall.</summary>
    public int guildRoomMapNo => GetValue("GuildRoomMapNo", 0);
    public int layoutMapNo => GetValue("LayoutMapNo", 0);
    /// <summary>Number of pieces of furniture that a guild can own, in the hall and in the storeroom together.</summary>
    public int furnitureGarageMax => GetValue("FurnitureGarageMax", 100);
    public int defaultCeilingFurniture => GetValue("DefaultCeilingFurniture", 100011);
    public int defaultWallFurniture => GetValue("DefaultWallFurniture", 200011);
    public int defaultFloorFurniture => GetValue("DefaultFloorFurniture", 300011);
    /// <summary>IDs of the items that shorten the making of furniture, and the growth of plants on the guild farm.</summary>
    public int guildRoomHouseShorteningItem => GetValue("GuildRoomHouseShorteningItem", 0);
    public int guildRoomFarmShorteningItem => GetValue("GuildRoomFarmShorteningItem", 0);
    /// <summary>Guild points by which one press of a button changes the amount that is spent on a piece of furniture.</summary>
    public int guildRoomHouseGPStep => GetValue("GuildRoomHouseGPStep", 1000);
    /// <summary>
    /// Number of days from which on renting guild land costs nothing. For shorter periods, the discount grows with each day.
    /// </summary>
    public float guildRoomRentalCostBaseValue => GetValue("GuildRoomRentalCostBaseValue", 70f);
    /// <summary>
    /// Greatest number of guild points for which items can be exchanged at once, and for which furniture can be sold at once.
    /// </summary>
    public long guildPointDeliveryCapacity => GetValue("GuildPointDeliveryCapacity", 999999999L);

    /// <summary>
    /// Number of dens that each guild has from the start. Each den houses one guardian, a monster that the guild can use in sieges.
    /// </summary>
    public int guildGuardianCageCount => GetValue("GuildGuardianCageCount", 0);
    /// <summary>Durations in hours that can be chosen when a guild activates a skill.</summary>
    public int[] guildSkillEnableTimes => Column("GuildSkillEnableTime");
    public int guildRecruitCommentStringMax => GetValue("GuildRecruitCommentStringMax", 1024);
    /// <summary>Whether the guild master and deputies can also send messages to allied guilds (1) or not (0).</summary>
    public int sendPushNotificationsAlliance => GetValue("SendPushNotificationsAlliance", 0);

    public int siegeAllianceMaxCount => GetValue("SiegeAllianceMaxCount", 3);
    /// <summary>Minutes before the end of a siege from which on nobody can join the siege.</summary>
    public int siegeNonEntryTime => GetValue("SiegeNonEntryTime", 3);
    public int siegeBattleCooltimeSec => GetValue("SiegeBattleCooltimeSec", 60);
    public float siegeItemUsedCoolTime => GetValue("SiegeItemUsedCoolTime", 2f);
    /// <summary>ID of the NPC that marks the spots where the owners of a fort can rebuild destroyed parts.</summary>
    public int siegeRegeneNpcNo => GetValue("SiegeRegeneNPCNo", 0);
    /// <summary>Guild points by which each further guardian in an alliance raises the price of reviving one.</summary>
    public int siegeMultiGuardianCost => GetValue("SiegeMultiGuardianCost", 0);
    /// <summary>Day of the week (1 is Sunday) and hours of the weekly siege. They replace the times in the table of sieges.</summary>
    public int? siegeHoldWeekday => GetValueTry<int>("SiegeHoldWeekday");
    public ConstElement? siegeHoldTime => Rows("SiegeHoldTime", typeof(TimeSpan), typeof(TimeSpan)).FirstOrDefault();
}
