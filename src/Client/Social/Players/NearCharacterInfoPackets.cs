/*
 * Fetches the players around the player's character for lists such as those built by
 * PlayerListData. NearCharacterListStart sends the empty request and hands the array from the
 * reply to its callback. The body holds a list with the basic fields, then up to three optional
 * blocks that go through the same players in the same order. Register enters the pair of packets
 * when the module is loaded, before any request can be sent.
 */
using System.Runtime.CompilerServices;

public sealed class NearCharacterInfoRequest : EmptyRequestPacket;

/// <summary>Players near the player's own character.</summary>
public sealed class NearCharacterInfoResponse : ResponsePacket
{
    public struct NearCharacterInfo
    {
        public string? name;
        public int player_no;
        public SeatNo seat_no;
        public int level, job_no;
        public bool is_logined;
        public DateTime login_date;

        /// <summary>1 if the character is on auto-play, otherwise 0.</summary>
        public byte autohunt_flag;
        public string? message;

        /// <summary>Folder of the character's profile picture on the picture server.</summary>
        public string? cdn_dir;
    }

    public NearCharacterInfo[]? infoS = [];

    public override void Body(Codec c)
    {
        c.List16(ref infoS, (c, ref player) =>
        {
            c.Str8(ref player.name);
            c.U16(ref player.level);
            c.U8(ref player.job_no);
            c.I32(ref player.player_no);
            c.SeatNoLo(ref player.seat_no);
        });
        // Completes the seat number, of which the list above held only the low part.
        if (c.More())
            c.Each(infoS, (c, ref player) => c.SeatNoHi(ref player.seat_no));
        // If the message ends before this block, is_logined stays false and message and cdn_dir
        // stay null, which PlayerListData.Convert turns into empty strings.
        if (c.More())
            c.Each(infoS, (c, ref player) =>
            {
                c.U8(ref player.autohunt_flag);
                c.Bool(ref player.is_logined);
                c.UnixSeconds(ref player.login_date);
                c.Str16(ref player.message);
                c.Str16(ref player.cdn_dir);
            });
        // The list above gives the job number one byte, which ends at 255. This block carries it
        // again with four bytes and overwrites the first value.
        if (c.More())
            c.Each(infoS, (c, ref player) => c.I32(ref player.job_no));
    }

    [ModuleInitializer]
    internal static void Register() =>
        PacketRegistry.Add<NearCharacterInfoRequest, NearCharacterInfoResponse>(PacketType.PACKET_TYPE_MAP_NEAR_SESSION);
}

public partial class CommonApi
{
    /// <summary>
    /// The callback receives the reply's own array, not a copy.
    /// </summary>
    public static TaskHandle NearCharacterListStart(Action<NearCharacterInfoResponse.NearCharacterInfo[]> dst) =>
        NetManager.inst.ExchangePacket<NearCharacterInfoResponse>(reply => dst(reply.infoS!), new NearCharacterInfoRequest());
}
