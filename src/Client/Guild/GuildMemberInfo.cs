public struct GuildMemberInfo
{
    public const int Deputy = 1, Master = 2;

    public int charactor_no;
    public string? name;
    public int lv, job_no, job_lv;
    public bool permission_scout;
    public int permission_garage;
    public bool login_active;
    public int login_channel;

    /// <summary>Rank in the guild: <see cref="Master"/>, <see cref="Deputy"/>, or 0 for all others.</summary>
    public int sub_leader_flg;
    public DateTime login_date;
    public long total_payment;

    /// <summary>1 while the member's character is on auto-play.</summary>
    public byte autohunt_flag;
    public DateTime join_date;
}
