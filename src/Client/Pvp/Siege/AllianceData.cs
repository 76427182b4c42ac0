/// <summary>A guild of an alliance, or an alliance itself.</summary>
public struct AllianceData
{
    public int alli_no;
    public int guild_no;
    public string? guild_name;

    /// <summary>Not 0 while guilds can apply.</summary>
    public int recruting_flg;
    /// <summary>How many guilds belong to it.</summary>
    public int alliance_cnt;
    public int delete_flg;
    public long join_time;
    public SiegeFortsElement.FortsType forts_type;
}
