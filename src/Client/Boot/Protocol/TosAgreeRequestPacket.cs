/// <summary>Tells the server that the player accepts the terms of service.</summary>
public sealed class TosAgreeRequestPacket : RequestPacket
{
    public override void Body(Codec c)
    {
    }
}
