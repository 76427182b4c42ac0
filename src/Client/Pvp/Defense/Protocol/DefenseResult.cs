using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Result of a defence battle, with its rewards.</summary>
public struct DefenseResult
{
    public enum Rank { INVALID, SSS, SS, S, A, B, C, D, E, F }

    public int score, baseScore;
    public Rank rank;
    public int reward_exp, reward_jexp;
    public RewardItem[]? reward_itemS;
    public Mission[]? missionS;

    public struct RewardItem
    {
        public int id, cnt;

        /// <summary>Whether rewards were sent to the bag, to the storage, and by mail.</summary>
        public bool sendBag, sendGarage, sendMail;
    }

    public struct Mission
    {
        public int id, score;
        public bool clear;
    }
}

/// <summary>Requests the result of the player's defence battle.</summary>
public sealed class DefenseResultRequestPacket : EmptyRequestPacket;

public sealed class DefenseResultResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public DefenseResult info;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        if (!c.More())
            return;
        c.I32(ref info.score);
        c.I32(ref info.baseScore);
        c.U8(ref info.rank);
        c.I32(ref info.reward_exp);
        c.I32(ref info.reward_jexp);
        c.List16(ref info.reward_itemS, (c, ref item) =>
        {
            c.I32(ref item.id);
            c.I32(ref item.cnt);
        });
        c.List16(ref info.missionS, (c, ref mission) =>
        {
            c.I32(ref mission.id);
            c.I32(ref mission.score);
            c.Bool(ref mission.clear);
        });
        if (!c.More())
            return;
        var count = info.reward_itemS?.Length ?? 0;
        c.U16(ref count);
        c.Each(info.reward_itemS, (c, ref item) =>
        {
            c.Bool(ref item.sendBag);
            c.Bool(ref item.sendGarage);
            c.Bool(ref item.sendMail);
        });
    }
}

/// <summary>Asks the server to prepare the player's data for defence battles.</summary>
public sealed class DefenseDataInitRequest : EmptyRequestPacket;

public sealed class DefenseDataInitResponse : ResponsePacket
{
    public ServerApiResult result;

    public override void Body(Codec c) => c.I32(ref result);
}

static class DefensePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<DefenseResultRequestPacket, DefenseResultResponsePacket>(PACKET_TYPE_DEFENSE_RESULT);
        PacketRegistry.Add<DefenseDataInitRequest, DefenseDataInitResponse>(PACKET_TYPE_DEFENSE_INIT);
        PacketRegistry.Add<DefenseStatusGetRequest, DefenseStatusGetResponse>(PACKET_TYPE_DEFENSE_GET_STATUS);
        PacketRegistry.Add<DefenseStaminaRecoverItemUseRequestPacket, DefenseStaminaRecoverItemUseResponse>(
            PACKET_TYPE_DEFENSE_STAMINA_RECOVER_ITEM_USE);
    }
}
