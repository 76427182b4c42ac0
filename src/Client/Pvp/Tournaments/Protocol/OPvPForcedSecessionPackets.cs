/// <summary>Expels a member from the player's team.</summary>
public sealed class OPvPForcedSecessionRequest(string? teamName, int char_no, string? charName, int tournamentNo) : RequestPacket
{
    /// <summary>
    /// The name alone identifies the team, as the packet has no team number.
    /// </summary>
    public string? teamName = teamName;
    public int char_no = char_no;
    public string? charName = charName;
    public int tournamentNo = tournamentNo;

    public override void Body(Codec c)
    {
        // No call passes a field name, so the order alone tells the fields apart.
        c.Str8(ref teamName);
        c.I32(ref char_no);
        c.Str8(ref charName);
        c.I32(ref tournamentNo);
    }
}

public sealed class OPvPForcedSecessionResponse : ResultResponsePacket;
