public sealed class StatusPointCostElement : ITableRecord
{
    public int minPoint;
    public int maxPoint;
    public int costPoint;

    public void Fields(RecordCodec c)
    {
        c.I32(ref minPoint);
        c.I32(ref maxPoint);
        c.I32(ref costPoint);
    }
}
