namespace Morvik;

// Where characters live, and the wind ferry.
public static partial class ServerAPI
{
    public static TaskHandle ChangeHomeField(Action<ServerApiResult> dest, int fieldNo, int entranceNo) =>
        CommonApi.ChangeHomeStart(dest, fieldNo, entranceNo);

    public static TaskHandle Transport(Action<MainTowerTransportResponsePacket> dest, int transportId, long itemUid) =>
        // The same frame may carry the player off.
        netManager.ExchangePacketWithTrap(dest, new MainTowerTransportRequest(transportId, itemUid));
}
