/// <summary>
/// Answers another player's party invitation with yes or no, and receives a plain result.
/// </summary>
public sealed class PartyInviteAnswerRequest(int target_chara_no, bool yes) : RequestPacket
{
    public int target_chara_no = target_chara_no;
    public bool yes = yes;

    public PartyInviteAnswerRequest() : this(0, false)
    {
    }

    /// <summary>
    /// The registration in PartyPackets uses the same number, so both must change together.
    /// </summary>
    public override int packetId => (int)PacketType.PACKET_TYPE_PARTY_INVITE_ANSWER_KBN;

    public override void Body(Codec c)
    {
        c.I32(ref target_chara_no);
        c.Bool(ref yes);
    }
}

public sealed class PartyInviteAnswerRespons : ResultResponsePacket;
