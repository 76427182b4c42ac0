using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Base class of requests about a single raid.</summary>
public abstract class UserRaidRequest(int raid_uid) : RequestPacket
{
    public int raid_uid = raid_uid;

    public override void Body(Codec c) => c.I32(ref raid_uid);
}

/// <summary>Requests the ID of the raid that the player has opened and can start.</summary>
public sealed class UserRaidStartUIDRequestPacket : EmptyRequestPacket;

public sealed class UserRaidStartUIDResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public int raid_uid;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref raid_uid);
    }
}

/// <summary>Requests the rewards that the player has earned in a raid.</summary>
public sealed class UserRaidRewardRequestPacket(int raid_uid) : UserRaidRequest(raid_uid);

public sealed class UserRaidRewardResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public UserRaidRewardInfo reward_info;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        var isCurrent = true;
        c.Bool(ref isCurrent);
        if (isCurrent)
            Info(c, ref reward_info, isCurrent);
        if (!c.More())
            return;
        // Older servers send the reward only in this second, shorter format. Use it if the first one is missing.
        var former = reward_info;
        Info(c, ref former, isCurrent: false);
        if (!isCurrent)
            reward_info = former;
    }

    static void Info(Codec c, ref UserRaidRewardInfo info, bool isCurrent)
    {
        c.I32(ref info.add_exp);
        c.I32(ref info.add_jexp);
        c.I32(ref info.add_money);
        c.I32(ref info.reward_rank);
        c.List16(ref info.item_infoS, (c, ref item) =>
        {
            c.I32(ref item.id);
            if (isCurrent)
                c.I64(ref item.unique_id);
            c.I32(ref item.num);
            if (isCurrent)
                c.Bool(ref item.send_bag);
        });
    }
}

public struct UserRaidRewardInfo
{
    public int add_exp, add_jexp, add_money, reward_rank;
    public UserRaidItemInfo[]? item_infoS;

    public override readonly string ToString() => $"add_exp:{add_exp} add_jexp:{add_jexp} add_money:{add_money} reward_rank:{reward_rank}\n"
        + string.Concat((item_infoS ?? []).Select((item, i) => $"reward item{i + 1}[{item.id}({item.unique_id})x{item.num} send_bag:{item.send_bag}]\n"));
}

public struct UserRaidItemInfo
{
    public int id, num;
    public long unique_id;

    /// <summary>Whether the item was sent to the bag.</summary>
    public bool send_bag;
}

/// <summary>Requests to join a raid.</summary>
public sealed class UserRaidAcceptRequestPacket(int raid_uid) : UserRaidRequest(raid_uid);

public sealed class UserRaidAcceptResponsePacket : ResponsePacket
{
    public ServerApiResult result;

    public override void Body(Codec c) => c.I32(ref result);
}

/// <summary>Requests the current state of a raid.</summary>
public sealed class UserRaidInfoRequestPacket(int raid_uid) : UserRaidRequest(raid_uid);

public sealed class UserRaidInfoResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public int bossMobNo;

    /// <summary>Fraction of the boss's health that remains.</summary>
    public float restHpRate;

    /// <summary>Remaining seconds of the raid.</summary>
    public int restTime;

    /// <summary>Number of the raid's portal, as it is shown to players.</summary>
    public int receptionIndex;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref bossMobNo);
        c.F32(ref restHpRate);
        c.I32(ref restTime);
        c.I32(ref receptionIndex);
    }
}

static class UserRaidPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<UserRaidStartUIDRequestPacket, UserRaidStartUIDResponsePacket>(PACKET_TYPE_USER_RAID_START_UID);
        PacketRegistry.Add<UserRaidRewardRequestPacket, UserRaidRewardResponsePacket>(PACKET_TYPE_USER_RAID_REWARD);
        PacketRegistry.Add<UserRaidAcceptRequestPacket, UserRaidAcceptResponsePacket>(PACKET_TYPE_USER_RAID_ACCEPT);
        PacketRegistry.Add<UserRaidInfoRequestPacket, UserRaidInfoResponsePacket>(PACKET_TYPE_USER_RAID_INFO);
    }
}
