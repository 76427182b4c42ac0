/// <summary>Reports the progress of the start-up to the server.</summary>
public sealed class KpiEventRequest(KpiEventRequest.KpiType type) : RequestPacket
{
    public KpiType type = type;

    public override void Body(Codec c) => c.U8(ref type);

    public enum KpiType
    {
        GameSetup = 1,
        MakingSetup = 2,
        TitleSetup = 3,
    }
}
