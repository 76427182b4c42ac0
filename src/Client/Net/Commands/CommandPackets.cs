using System.Runtime.CompilerServices;
using static PacketType;

static class CommandPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<CommandRequestPacket, CommandPacket>(PACKET_TYPE_COMMAND);
        PacketRegistry.AddRequest<DebugCommandRequestPacket>(PACKET_TYPE_DEBUGCOMMAND);
        NetManager.AddSystemPacket<CommandPacket>(PACKET_TYPE_COMMAND, reply => NetManager.inst.DoCommand(reply.command, reply.Arguments));
    }
}
