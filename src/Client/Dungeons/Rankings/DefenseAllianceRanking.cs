public struct DefenseAllianceRanking
{
    public int score, allianceNo;
    public string? allianceName;

    internal void Body(Codec c)
    {
        c.I32(ref score);
        c.I32(ref allianceNo);
        c.Str8(ref allianceName);
    }
}
