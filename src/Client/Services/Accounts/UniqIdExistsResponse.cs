public sealed class UniqIdExistsResponse : ResponsePacket
{
    public int inResult;

    public override void Body(Codec c) => c.I32(ref inResult);
}
