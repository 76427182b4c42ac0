/// <summary>Lets the player act again, whatever the result.</summary>
public sealed class PortalTouchResposePacket : ResponsePacket
{
    public int inResult;

    public override void Body(Codec c) => c.U8(ref inResult);
}
