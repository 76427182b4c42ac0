// Guilds.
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

    /// <summary>What halls are furnished from.</summary>
    public int stoneItemId => GetValue("StoneItemID", 0);
    public int woodItemId => GetValue("WoodItemID", 0);

    /// <summary>The floor of a guild's hall, and how wide its cells are.</summary>
    public (int columns, int rows, float cell) guildRoomGridSize =>
        (GetValue("GuildRoomGridSize", 24), GetValue("GuildRoomGridSize", index: 1, 32), GetValue("GuildRoomGridSize", index: 2, 1f));

    /// <summary>Its upper left corner.</summary>
    public Vector3 guildRoomFirstGridPosition =>
        new(GetValue("GuildRoomFirstGridPosition", 0f), GetValue("GuildRoomFirstGridPosition", index: 1, 0f), GetValue("GuildRoomFirstGridPosition", index: 2, 0f));

    /// <summary>The field of the hall, and that in which it is furnished.</summary>
    public int guildRoomMapNo => GetValue("GuildRoomMapNo", 0);
    public int layoutMapNo => GetValue("LayoutMapNo", 0);
    /// <summary>Pieces that a guild can have, wherever they are.</summary>
    public int furnitureGarageMax => GetValue("FurnitureGarageMax", 100);
    public int defaultCeilingFurniture => GetValue("DefaultCeilingFurniture", 100011);
    public int defaultWallFurniture => GetValue("DefaultWallFurniture", 200011);
    public int defaultFloorFurniture => GetValue("DefaultFloorFurniture", 300011);
    /// <summary>Makes furniture ready sooner, and what grows on the farm.</summary>
    public int guildRoomHouseShorteningItem => GetValue("GuildRoomHouseShorteningItem", 0);
    public int guildRoomFarmShorteningItem => GetValue("GuildRoomFarmShorteningItem", 0);
    /// <summary>How far one touch changes the points that a piece may cost.</summary>
    public int guildRoomHouseGPStep => GetValue("GuildRoomHouseGPStep", 1000);
    /// <summary>Days of rent with which a facility costs nothing any more.</summary>
    public float guildRoomRentalCostBaseValue => GetValue("GuildRoomRentalCostBaseValue", 70f);
    /// <summary>The most gold that furniture can bring at once.</summary>
    public long guildPointDeliveryCapacity => GetValue("GuildPointDeliveryCapacity", 999999999L);

    /// <summary>Guardians that have a den before the guild builds more.</summary>
    public int guildGuardianCageCount => GetValue("GuildGuardianCageCount", 0);
    /// <summary>For how many hours a skill can be switched on.</summary>
    public int[] guildSkillEnableTimes => Column("GuildSkillEnableTime");
    public int guildRecruitCommentStringMax => GetValue("GuildRecruitCommentStringMax", 1024);
    /// <summary>1 lets master and deputies write to allied guilds as well.</summary>
    public int sendPushNotificationsAlliance => GetValue("SendPushNotificationsAlliance", 0);

    public int siegeAllianceMaxCount => GetValue("SiegeAllianceMaxCount", 3);
    /// <summary>Minutes before the end in which nobody can begin to fight for a fort.</summary>
    public int siegeNonEntryTime => GetValue("SiegeNonEntryTime", 3);
    public int siegeBattleCooltimeSec => GetValue("SiegeBattleCooltimeSec", 60);
    public float siegeItemUsedCoolTime => GetValue("SiegeItemUsedCoolTime", 2f);
    /// <summary>Who stands for the places at which owners of a fort mend something.</summary>
    public int siegeRegeneNpcNo => GetValue("SiegeRegeneNPCNo", 0);
    /// <summary>What each further guardian adds to the price of calling them back.</summary>
    public int siegeMultiGuardianCost => GetValue("SiegeMultiGuardianCost", 0);
    /// <summary>One siege each week in place of those of the table: the day, of which Sunday is 1, and the hours.</summary>
    public int? siegeHoldWeekday => GetValueTry<int>("SiegeHoldWeekday");
    public ConstElement? siegeHoldTime => Rows("SiegeHoldTime", typeof(TimeSpan), typeof(TimeSpan)).FirstOrDefault();
}
