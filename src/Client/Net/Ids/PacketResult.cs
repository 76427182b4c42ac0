/// <summary>
/// Stores a result in one byte; an unset value equals PACKET_RES_NG.
/// </summary>
public enum PacketResult : byte
{
    PACKET_RES_NG = 0,
    PACKET_RES_OK = 16,
}
