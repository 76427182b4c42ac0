namespace Morvik;

// Requests for the character's home and for the wind ferry.
public static partial class ServerAPI
{
    public static TaskHandle ChangeHomeField(Action<ServerApiResult> dest, int fieldNo, int entranceNo) =>
        CommonApi.ChangeHomeStart(dest, fieldNo, entranceNo);

    public static TaskHandle Transport(Action<MainTowerTransportResponsePacket> dest, int transportId, long itemUid) =>
        // The response may arrive in the same frame as the change of field, so its callback has to run at once.
        netManager.ExchangePacketWithTrap(dest, new MainTowerTransportRequest(transportId, itemUid));
}
