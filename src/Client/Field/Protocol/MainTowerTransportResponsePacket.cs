/// <summary>
/// Carries the server's result for a MainTowerTransportRequest, as a 32-bit number.
/// </summary>
public sealed class MainTowerTransportResponsePacket : ResponsePacket
{
    public ServerApiResult result;

    public override void Body(Codec c) => c.I32(ref result);
}
