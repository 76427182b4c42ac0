/// <summary>A member as the guild knows it.</summary>
public struct GuildMemberInfo
{
    public bool login_active;

    /// <summary>1 while the member's character plays by itself.</summary>
    public byte autohunt_flag;
    public DateTime login_date;

    /// <summary>1 and 2 are ranks below the leader's.</summary>
    public int sub_leader_flg;
}
