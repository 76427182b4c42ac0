/// <summary>A title that players earn by their position in a ranking.</summary>
public sealed class SoloRankingTrophyElement : ITableRecord
{
    public int id;
    public int rankingId;
    public int rank;
    public string name = "";

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref rankingId);
        c.I32(ref rank);
        c.Str16(ref name, id, column: 1);
    }
}
