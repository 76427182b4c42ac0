using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Requests the time of the next maintenance.</summary>
public sealed class GetMaintenanceTimePacket : RequestPacket
{
    public override void Body(Codec c)
    {
    }
}

public sealed class GetMaintenanceTimeResponsePacket : ResponsePacket
{
    DateTime _time;

    /// <summary>Time of the next maintenance, in the device's time zone; null if no maintenance is planned.</summary>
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
