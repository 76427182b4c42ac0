/// <summary>Answer to an application for a team: 1 for accepted, -1 for refused, 0 for none yet.</summary>
public struct OfficialPvPAppRecData
{
    public string? charName;
    public int rec;

    internal void Body(Codec c)
    {
        c.Str8(ref charName);
        c.I32(ref rec);
    }
}
