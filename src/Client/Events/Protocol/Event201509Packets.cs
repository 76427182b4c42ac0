/*
 * Packets of a battle royale event: the player's current score, the results, and the icon of a
 * reward. Register ties each request to its response and packet type, and each Body method passes
 * the fields to the codec in the order of the message. The two structs at the end hold the data
 * that the responses expose.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class Event201509Packets
{
    /// <summary>
    /// The runtime calls this once, before other code of the module runs, so nothing has to call it
    /// by hand.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        // The score packets are registered under the type named GET_DETAIL, not under one named
        // after the score.
        PacketRegistry.Add<Event201509GetScoreRequest, Event201509GetScoreResponse>(PACKET_TYPE_EV201509_GET_DETAIL);
        PacketRegistry.Add<Event201509GetResultRequest, Event201509GetResultResponse>(PACKET_TYPE_EV201509_GET_RESULT);
        PacketRegistry.Add<Event201509GetRewardIconRequest, Event201509GetRewardIconResponse>(PACKET_TYPE_EV201509_GET_REWARD_ICON);
    }
}

public sealed class Event201509GetScoreRequest : EmptyRequestPacket;

/// <summary>Score of the player in a battle royale. Times are in seconds.</summary>
public sealed class Event201509GetScoreResponse : ResponsePacket
{
    public int RestTime, NextPhaseRestTime, StartRestTime;
    /// <summary>
    /// The struct has no Body of its own, because its fields alternate with the times of this
    /// response.
    /// </summary>
    public EventPacketDefine.Event201509ScoreInfo info;

    public override void Body(Codec c)
    {
        c.I32(ref RestTime);
        c.I32(ref info.rank);
        c.I32(ref info.kill_cnt);
        c.I32(ref info.rest_player_num);
        // A body may end after four numbers; the phase, the flags and the other two times then
        // stay 0 or false.
        if (!c.More())
            return;
        c.I32(ref info.now_phase);
        c.I32(ref NextPhaseRestTime);
        c.Bool(ref info.is_final_phase);
        c.Bool(ref info.is_invincible);
        // Checked separately, so a body may hold the phase data and still lack this last time.
        if (c.More())
            c.I32(ref StartRestTime);
    }
}

public sealed class Event201509GetResultRequest : EmptyRequestPacket;

public sealed class Event201509GetResultResponse : ResponsePacket
{
    public EventPacketDefine.Event201509ResultInfo myInfo;
    public EventPacketDefine.Event201509ResultInfo[]? InfoS;

    public override void Body(Codec c)
    {
        myInfo.Body(c);
        // Each row has the same layout as myInfo, so a change to the struct's Body affects both.
        c.List16(ref InfoS, (c, ref info) => info.Body(c));
    }
}

public sealed class Event201509GetRewardIconRequest(int character_no) : RequestPacket
{
    public int character_no = character_no;

    public override void Body(Codec c) => c.I32(ref character_no);
}

public sealed class Event201509GetRewardIconResponse : ResponsePacket
{
    public int icon_no;

    public override void Body(Codec c) => c.I32(ref icon_no);
}

public static partial class EventPacketDefine
{
    public struct Event201509ScoreInfo
    {
        public int rank, kill_cnt, rest_player_num, now_phase;
        public bool is_final_phase, is_invincible;
    }

    public struct Event201509ResultInfo
    {
        public int rank, kill_cnt, level;
        public string? name;

        /// <summary>
        /// Changes the struct itself, so call it on a field or a ref, not on a copy. The level
        /// follows the name.
        /// </summary>
        internal void Body(Codec c)
        {
            c.I32(ref rank);
            c.I32(ref kill_cnt);
            c.Str8(ref name);
            c.I32(ref level);
        }
    }
}
