/*
 * Defines the messages that boost all skills, cancel that boost, boost a single skill and list the
 * boosted skills, and makes them known to the network layer. Each Body hands its fields to the
 * codec in message order. Register pairs every request here with its response under one packet
 * type, which must happen before the first exchange. The single-skill and list requests are sent
 * through CommonApi, the other two through SkillBoostExec.
 */
using System.Runtime.CompilerServices;
using static PacketType;

public sealed class BoostAllSkillRequestPacket : RequestPacket
{
    /// <summary>
    /// SkillBoostExec.TransferUseSkillBoost ignores the ID it is given and leaves this field alone,
    /// so its requests carry 1.
    /// </summary>
    public byte SkillBoostTableId = 1;

    public override void Body(Codec c) => c.U8(ref SkillBoostTableId);
}

public sealed class BoostAllSkillResponsePacket : ResponsePacket
{
    public ServerApiResult Result;

    /// <summary>Remaining job experience, and the job experience that the boost costs per second.</summary>
    public int JobExp, ConsumeJexpPerSec;

    public override void Body(Codec c)
    {
        c.I32(ref Result);
        c.I32(ref JobExp);
        // The cost per second is optional. If the message ends after JobExp, ConsumeJexpPerSec
        // stays 0.
        if (c.More())
            c.I32(ref ConsumeJexpPerSec);
    }
}

public sealed class CancelSkillBoostRequestPacket : EmptyRequestPacket;
public sealed class CancelSkillBoostResponsePacket : ResultResponsePacket;

/// <summary>Request to boost a single skill.</summary>
public sealed class SkillBoostUseRequestPacket(int skillItemNo) : RequestPacket
{
    public int m_SkillItemNo = skillItemNo;

    public override void Body(Codec c) => c.I32(ref m_SkillItemNo);
}

public sealed class SkillBoostUseResponsePacket : ResponsePacket
{
    public ServerApiResult Result;
    public int JobExp;

    public override void Body(Codec c)
    {
        c.I32(ref Result);
        c.I32(ref JobExp);
    }
}

public sealed class SkillBoostListRequestPacket : EmptyRequestPacket;

public sealed class SkillBoostListResponsePacket : ResponsePacket
{
    /// <summary>
    /// The entries are the global struct declared below, not the class SkillBoost.SkillBoostInfo,
    /// which holds the state of the boost of all skills.
    /// </summary>
    public SkillBoostInfo[]? SkillBoostArray = [];

    public override void Body(Codec c) => c.List32(ref SkillBoostArray, (c, ref boost) =>
    {
        c.I32(ref boost.skill_item_no);
        c.I32(ref boost.time);
        c.Bool(ref boost.is_cooldown);
    });
}

/// <summary>A single boosted skill.</summary>
public struct SkillBoostInfo
{
    public int skill_item_no, time;
    public bool is_cooldown;
}

static class SkillBoostPackets
{
    /// <summary>
    /// The runtime calls this once when the module is initialized, so no other code has to call it.
    /// A new packet pair needs its own line here.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<BoostAllSkillRequestPacket, BoostAllSkillResponsePacket>(PACKET_TYPE_BOOST_ALL_SKILL);
        PacketRegistry.Add<CancelSkillBoostRequestPacket, CancelSkillBoostResponsePacket>(PACKET_TYPE_CANCEL_SKILLBOOST);
        PacketRegistry.Add<SkillBoostUseRequestPacket, SkillBoostUseResponsePacket>(PACKET_SKILLBOOST_USE);
        PacketRegistry.Add<SkillBoostListRequestPacket, SkillBoostListResponsePacket>(PACKET_SKILLBOOST_LIST);
    }
}

public partial class CommonApi
{
    public static TaskHandle SkillBoostUseStart(Action<SkillBoostUseResponsePacket> dst, int skillItemNo) =>
        NetManager.inst.ExchangePacket(dst, new SkillBoostUseRequestPacket(skillItemNo));

    public static TaskHandle SkillBoostGetListStart(Action<SkillBoostListResponsePacket> dst) => NetManager.inst.ExchangePacket(dst, new SkillBoostListRequestPacket());
}
