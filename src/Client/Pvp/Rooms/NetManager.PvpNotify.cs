public partial class NetManager
{
    /// <summary>News of a room that came before the room was there.</summary>
    public PvpNotifyResponsePacket? pvpNotifyResponsePacket;
}
