/// <summary>A command that only some accounts may give.</summary>
public sealed class DebugCommandRequestPacket(string command, string all_args) : CommandRequestPacket(command, all_args)
{
    public DebugCommandRequestPacket() : this("", "")
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_DEBUGCOMMAND;
}
