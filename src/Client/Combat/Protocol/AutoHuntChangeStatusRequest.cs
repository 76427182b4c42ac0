/// <summary>Tells the server the mode of auto-play: off, guiding the player, or hunting.</summary>
public sealed class AutoHuntChangeStatusRequest(int status) : RequestPacket
{
    public byte autorun_status = (byte)status;

    public override void Body(Codec c) => c.U8(ref autorun_status);
}
