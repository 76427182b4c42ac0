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
        Find("GuildRoomGridSize") is { } row ? (row.GetValue(0, 0), row.GetValue(1, 0), row.GetValue(2, 0f)) : (24, 32, 1);

    /// <summary>Its upper left corner.</summary>
    public Vector3 guildRoomFirstGridPosition =>
        Find("GuildRoomFirstGridPosition") is { } row ? new(row.GetValue(0, 0f), row.GetValue(1, 0f), row.GetValue(2, 0f)) : default;
}
