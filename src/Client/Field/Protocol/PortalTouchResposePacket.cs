/// <summary>Tells the client that the server has handled the touch of a portal, successfully or not. The player can move again.</summary>
public sealed class PortalTouchResposePacket : ResponsePacket
{
    public int inResult;

    public override void Body(Codec c) => c.U8(ref inResult);
}
