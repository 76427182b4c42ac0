/// <summary>Asks somebody to be a friend.</summary>
public sealed class FrinedAskRequest(int target_chara_no, string? message) : PlayerAskRequest(target_chara_no, message)
{
    public FrinedAskRequest() : this(0, "")
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_FRIEND_ASK_KBN;
}

public sealed class FriendAskRespons : PlayerAskRespons;
