/// <summary>Registers a new team for a tournament.</summary>
public sealed class OfficialPvPTeamEntryRequestPacket(string? teamName, int tournamentNo) : RequestPacket
{
    public string? teamName = teamName;
    public int tournamentNo = tournamentNo;

    public override void Body(Codec c)
    {
        c.Str8(ref teamName);
        c.I32(ref tournamentNo);
    }
}

/// <summary>Response to the registration of a team or a guild.</summary>
public sealed class OffisialPvPMakeTeamResponse : ResultResponsePacket;
