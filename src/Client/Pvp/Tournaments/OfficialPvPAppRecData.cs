/// <summary>Answer to an application to join a team: 1 for accepted, -1 for rejected, 0 for no answer yet.</summary>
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
