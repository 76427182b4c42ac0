/// <summary>
/// Base class of the requests to join a party that is looking for members. The party is identified by its leader's character ID. On the
/// same map the leader's seat (ID of a player on a map) is enough.
/// </summary>
public abstract class PartyTakeupRequestBase(SeatNo seatNo, string? password, int party_type, int leader_char_no) : RequestPacket
{
    public SeatNo seatNo = seatNo;
    public string? password = password;
    public int party_type = party_type, leader_char_no = leader_char_no;

    public override void Body(Codec c)
    {
        c.SeatNoLo(ref seatNo);
        c.Str8(ref password);
        c.I32(ref party_type);
        c.I32(ref leader_char_no);
        c.SeatNoHi(ref seatNo);
    }
}

public sealed class PartyTakeupRequest : PartyTakeupRequestBase
{
    public PartyTakeupRequest(SeatNo seatNo, string? password) : base(seatNo, password, 0, 0)
    {
    }

    public PartyTakeupRequest(SeatNo seatNo, string? password, int leader_char_no) : base(seatNo, password, 1, leader_char_no)
    {
    }
}

public sealed class PartyTakeupAllChannelRequest(SeatNo seatNo, string? password, int leader_char_no) : PartyTakeupRequestBase(seatNo, password, 0, leader_char_no);

public sealed class PartyTakeupResponse : ResultResponsePacket;

public sealed class PartyTakeupAllChannelResponse : ResultResponsePacket;
