/// <summary>Invites somebody into the own party.</summary>
public sealed class PartyInviteAskRequest(int target_chara_no, string? message) : RequestPacket
{
    public int target_chara_no = target_chara_no;
    public string? message = message;

    /// <summary>
    /// PartyPackets creates requests through this constructor; the placeholder values can then be
    /// replaced through the references in Body.
    /// </summary>
    public PartyInviteAskRequest() : this(0, "")
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_PARTY_INVITE_ASK_KBN;

    public override void Body(Codec c)
    {
        c.I32(ref target_chara_no);
        c.Str8(ref message);
    }
}

public sealed class PartyInviteAskRespons : ResponsePacket
{
    public ServerApiResult result;
    public bool userResult;
    /// <summary>
    /// AskPartyInviteStart compares this with the invited player's number to find the answer to its
    /// own request.
    /// </summary>
    public int charactor_no;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        // Goes through I32 although it is a bool, so Bool cannot simply replace it.
        c.I32(ref userResult);
        c.I32(ref charactor_no);
    }
}
