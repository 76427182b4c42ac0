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

    /// <summary><see cref="Deputy"/>, <see cref="Master"/>, or 0 for all others.</summary>
    public int sub_leader_flg;
    public DateTime login_date;
    public long total_payment;

    /// <summary>1 while the character plays by itself.</summary>
    public byte autohunt_flag;
    public DateTime join_date;
}
