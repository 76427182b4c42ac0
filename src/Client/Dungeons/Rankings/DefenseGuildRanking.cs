public struct DefenseGuildRanking
{
    public int score, guildNo;
    public string? guildName;

    internal void Body(Codec c)
    {
        c.I32(ref score);
        c.I32(ref guildNo);
        c.Str8(ref guildName);
    }
}
