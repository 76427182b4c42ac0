/// <summary>
/// Carries the result of deleting a character in one byte.
/// </summary>
public sealed class CharaDelResponse : ResponsePacket
{
    public PacketResult result;

    public override void Body(Codec c) => c.U8(ref result);
}
