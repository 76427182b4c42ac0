/// <summary>Tells the server what auto-play does: nothing, lead the way, or hunt.</summary>
public sealed class AutoHuntChangeStatusRequest(int status) : RequestPacket
{
    public byte autorun_status = (byte)status;

    public override void Body(Codec c) => c.U8(ref autorun_status);
}
