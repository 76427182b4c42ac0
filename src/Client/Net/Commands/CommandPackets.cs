using System.Runtime.CompilerServices;
using static PacketType;

static class CommandPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_COMMAND, () => new CommandRequestPacket(), () => new CommandPacket());
        PacketRegistry.Add(PACKET_TYPE_DEBUGCOMMAND, () => new DebugCommandRequestPacket(), null);
        NetManager.AddSystemPacket<CommandPacket>(PACKET_TYPE_COMMAND, reply => NetManager.inst.DoCommand(reply.command, reply.Arguments));
    }
}
