public sealed class KpiEventRespons : ResponsePacket
{
    public override void Body(Codec c) => c.Skip(1);
}
