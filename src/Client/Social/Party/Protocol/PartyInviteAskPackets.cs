/// <summary>Invites somebody into the own party.</summary>
public sealed class PartyInviteAskRequest(int target_chara_no, string? message) : PlayerAskRequest(target_chara_no, message)
{
    public PartyInviteAskRequest() : this(0, "")
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_PARTY_INVITE_ASK_KBN;
}

public sealed class PartyInviteAskRespons : PlayerAskRespons;
