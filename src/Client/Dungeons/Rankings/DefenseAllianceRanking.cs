public struct DefenseAllianceRanking
{
    public int score, allianceNo;
    public string? allianceName;

    public readonly DefenseGuildRanking ConvertToGuild() => new() { score = score, guildNo = allianceNo, guildName = allianceName };

    internal void Body(Codec c)
    {
        c.I32(ref score);
        c.I32(ref allianceNo);
        c.Str8(ref allianceName);
    }
}
