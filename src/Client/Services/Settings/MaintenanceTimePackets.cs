using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Asks when the game closes next.</summary>
public sealed class GetMaintenanceTimePacket : RequestPacket
{
    public override void Body(Codec c)
    {
    }
}

public sealed class GetMaintenanceTimeResponsePacket : ResponsePacket
{
    DateTime _time;

    /// <summary>In the device's time; none when nothing is planned.</summary>
    public DateTime? maintenanceTime => _time == default ? null : _time.ToLocalTime();

    public override void Body(Codec c) => c.UnixMs(ref _time);
}

static class MaintenanceTimePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<GetMaintenanceTimePacket, GetMaintenanceTimeResponsePacket>(PACKET_TYPE_GET_MAINTENANCETIME);
        NetManager.AddSystemPacket<GetMaintenanceTimeResponsePacket>(PACKET_TYPE_GET_MAINTENANCETIME,
            reply => UIManager.inst.mainUI?.SetMaintenanceText(reply.maintenanceTime));
    }
}
