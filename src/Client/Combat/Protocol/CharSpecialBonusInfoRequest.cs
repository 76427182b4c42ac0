public sealed class CharSpecialBonusInfoRequest : RequestPacket
{
    public override int packetId => (int)PacketType.PACKET_TYPE_CHR_SPECIAL_BONUS;

    public override void Body(Codec c)
    {
    }
}
