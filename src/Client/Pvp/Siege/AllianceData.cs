/// <summary>A guild of an alliance, or an alliance itself.</summary>
public struct AllianceData
{
    public int alli_no;
    public int guild_no;
    public string? guild_name;
    public long join_time;
}
