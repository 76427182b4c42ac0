/// <summary>Removes the player from their team.</summary>
public sealed class OPvPSecessionRequest(string? teamName, int tournamentNo) : RequestPacket
{
    public string? teamName = teamName;
    public int tournamentNo = tournamentNo;

    /// <summary>
    /// Sends the team's name in place of a number, followed by the tournament, in the order the
    /// message needs.
    /// </summary>
    public override void Body(Codec c)
    {
        c.Str8(ref teamName);
        c.I32(ref tournamentNo);
    }
}

public sealed class OPvPSecessionResponse : ResultResponsePacket;
