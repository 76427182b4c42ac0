/// <summary>The player agrees to the terms of service.</summary>
public sealed class TosAgreeRequestPacket : RequestPacket
{
    public override void Body(Codec c)
    {
    }
}
