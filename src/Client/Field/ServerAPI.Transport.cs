namespace Morvik;

// Requests for the character's home point (to which it returns after death) and for the wind ferry.
public static partial class ServerAPI
{
    public static TaskHandle ChangeHomeField(Action<ServerApiResult> dest, int fieldNo, int entranceNo) =>
        CommonApi.ChangeHomeStart(dest, fieldNo, entranceNo);

    public static TaskHandle Transport(Action<MainTowerTransportResponsePacket> dest, int transportId, long itemUid) =>
        // Runs the callback immediately, because the response and the change of maps may arrive in the same frame.
        netManager.ExchangePacketWithTrap(dest, new MainTowerTransportRequest(transportId, itemUid));
}
