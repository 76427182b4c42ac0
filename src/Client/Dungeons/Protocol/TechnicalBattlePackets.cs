/*
 * Defines the packets for skill battles: the result of a battle, the best scores and the items
 * that monsters drop. Each Body lists its fields in the order of the data, so reordering the calls
 * changes the format. Register pairs each request with its response, including the member lists of
 * guilds and alliances, which share their layout through base classes.
 */
using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Requests the result of the skill battle that has just ended.</summary>
public sealed class TechnicalBattleResultRequestPacket : EmptyRequestPacket;

public sealed class TechnicalBattleResultResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public TechnicalBattleResult info;

    /// <summary>
    /// The reply is a chain of blocks, and each More() asks whether another one follows. Reading
    /// stops at the first missing block, and the fields of later blocks keep their defaults. New
    /// fields therefore belong at the end, behind a check of their own.
    /// </summary>
    public override void Body(Codec c)
    {
        c.I32(ref result);
        if (!c.More())
            return;
        c.I32(ref info.kill_count);
        c.I64(ref info.past_time_ms);
        c.I32(ref info.best_score);
        if (!c.More())
            return;
        c.I32(ref info.reward_exp);
        c.I32(ref info.reward_jexp);
        c.I32(ref info.reward_money);
        c.List16(ref info.reward_itemS, (c, ref item) =>
        {
            c.I32(ref item.id);
            c.I32(ref item.cnt);
        });
        if (!c.More())
            return;
        c.I32(ref info.addCampaignReward.exp);
        c.I32(ref info.addCampaignReward.jexp);
        c.I32(ref info.addCampaignReward.money);
        // Values that are too large for the fields above are sent again with eight bytes.
        if (!c.More())
            return;
        // Overwrites the four-byte values read above, so these lines must stay after them. Only
        // the two exp values are repeated here; jexp and money keep what the earlier blocks gave.
        c.I64(ref info.reward_exp);
        c.I64(ref info.addCampaignReward.exp);
        if (!c.More())
            return;
        c.I64(ref info.damageBattleScore);
        // Replaces the best score from the first block.
        c.I64(ref info.best_score);
    }
}

public struct TechnicalBattleResult
{
    public int kill_count;
    public long past_time_ms, best_score;
    public long reward_exp, reward_jexp, reward_money;
    /// <summary>
    /// Null if the reply ended before the block with the rewards.
    /// </summary>
    public RewardItem[]? reward_itemS;
    public CampaignReward addCampaignReward;
    public long damageBattleScore;

    public struct RewardItem
    {
        public int id, cnt;
    }

    /// <summary>Part of the reward that comes from a campaign.</summary>
    public struct CampaignReward
    {
        public long exp, jexp, money;
    }
}

/// <summary>Requests the character's best scores in skill battles.</summary>
public sealed class TechnicalBattleClearListRequestPacket : EmptyRequestPacket;

public sealed class TechnicalBattleClearListResponsePacket : ResponsePacket
{
    public TechnicalBattleClearInfo[]? infoS = [];

    public override void Body(Codec c)
    {
        // The data holds all records with their short scores first, then all long scores in the
        // same order. For two records that is id, int, id, int, long, long. The second pass needs
        // the array that the first one fills, so the two cannot be merged or swapped.
        c.List16(ref infoS, (c, ref info) =>
        {
            c.I32(ref info.id);
            c.I32(ref info.points.score_int);
        });
        c.Each(infoS, (c, ref info) => c.I64(ref info.points.score_long));
    }
}

public struct TechnicalBattleClearInfo
{
    public int id;
    public GrownScore points;

    public readonly long best_score => points.score;
}

/// <summary>Requests the items that monsters drop in a skill battle.</summary>
public sealed class TechnicalBattleMobDropItemIdListRequest(int tech_id) : RequestPacket
{
    public int tech_id = tech_id;

    public override void Body(Codec c) => c.I32(ref tech_id);
}

public sealed class TechnicalBattleMobDropItemIdListResponsePacket : ResponsePacket
{
    public int[]? dropItemIdList = [];

    public override void Body(Codec c) => c.List32(ref dropItemIdList, (c, ref item) => c.I32(ref item));
}

static class TechnicalBattlePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<TechnicalBattleResultRequestPacket, TechnicalBattleResultResponsePacket>(PACKET_TYPE_TECHNICAL_BATTLE_RESULT);
        PacketRegistry.Add<TechnicalBattleClearListRequestPacket, TechnicalBattleClearListResponsePacket>(PACKET_TYPE_TECHNICAL_BATTLE_CLEAR_LIST);
        PacketRegistry.Add<TechnicalBattleMobDropItemIdListRequest, TechnicalBattleMobDropItemIdListResponsePacket>(
            PACKET_TYPE_TECHNICAL_BATTLE_MOBDROP_ITEM_ID_LIST);
        // The two member lists have identical bodies, so they need separate packet types.
        PacketRegistry.Add<TechnicalBattleGuildMemberListRequest, TechnicalBattleGuildMemberListResponsePacket>(
            PACKET_TYPE_TECHNICAL_BATTLE_GUILD_MEMBER_LIST);
        PacketRegistry.Add<TechnicalBattleAllianceMemberListRequest, TechnicalBattleAllianceMemberListResponsePacket>(
            PACKET_TYPE_TECHNICAL_BATTLE_ALLIANCE_MEMBER_LIST);
    }
}
