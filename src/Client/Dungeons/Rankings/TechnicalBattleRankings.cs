/// <summary>A score that is sent with four bytes, or with eight bytes if it is too large.</summary>
public struct GrownScore
{
    public int score_int;
    public long score_long;

    public readonly long score => score_long != 0 ? score_long : score_int;
}

public struct TechnicalBattleRankingSingle
{
    public int character_no, job_no, level;
    public string? name;
    public GrownScore points;
}

public struct TechnicalBattleRankingMulti
{
    public Info[]? memberS;
    public GrownScore points;

    public struct Info
    {
        public int character_no, job_no, level;
        public string? name;
    }
}

public struct TechnicalBattleRankingGuild
{
    public int guild_no;
    public string? guild_name;
    public GrownScore points;
}

public struct TechnicalBattleRankingAlliance
{
    public int alliance_no;
    public string? alliance_name;
    public GrownScore points;
}
