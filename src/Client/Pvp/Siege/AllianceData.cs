/// <summary>A guild in an alliance, or the alliance itself.</summary>
public struct AllianceData
{
    const long Unit = 1000, Farthest = 253_402_300;

    public int alli_no;
    public int guild_no;
    public string? guild_name;

    /// <summary>Whether the alliance accepts applications from guilds; 0 means no.</summary>
    public int recruting_flg;
    /// <summary>Number of guilds in the alliance.</summary>
    public int alliance_cnt;
    public int delete_flg;

    /// <summary>
    /// Date on which the guild joined, in thousands of seconds since 1970, and the remaining seconds. <see cref="joined"/> converts them to
    /// a date.
    /// </summary>
    public long join_time;
    public short join_second;
    public SiegeFortsElement.FortsType forts_type;

    /// <summary>Date on which the guild joined, in UTC. Invalid dates are treated as a date long ago.</summary>
    public DateTime joined
    {
        readonly get => join_time is > 0 and < Farthest ? DateTime.UnixEpoch.AddSeconds(join_time * Unit + join_second) : DateTime.MinValue;
        set
        {
            var (thousands, rest) = Math.DivRem((long)Math.Ceiling((value - DateTime.UnixEpoch).TotalSeconds), Unit);
            join_time = thousands;
            join_second = (short)rest;
        }
    }
}
