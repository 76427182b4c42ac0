/// <summary>Ends the wait after a portal was touched, whatever the result. The player can act again.</summary>
public sealed class PortalTouchResposePacket : ResponsePacket
{
    public int inResult;

    public override void Body(Codec c) => c.U8(ref inResult);
}
