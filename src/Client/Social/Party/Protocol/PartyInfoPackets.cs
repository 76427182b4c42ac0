/// <summary>
/// Asks for the player's own party and carries it as a member list followed by optional blocks.
/// Each block goes through the same members again and fills in one more field, so the list must
/// come first. Blocks are recognised only by their position, and a message may end before any of
/// them, in which case the fields keep their defaults.
/// </summary>
public sealed class PartyInfoRequest(bool request_login) : RequestPacket
{
    /// <summary>Whether the response should tell which members are online.</summary>
    public bool request_login = request_login;

    public override void Body(Codec c) => c.Bool(ref request_login);
}

/// <summary>The player's party. The list of members is empty if the player has no party.</summary>
public sealed class PartyInfoResponse : ResponsePacket
{
    public PartyMemberInfo[]? memberInfoS = [];
    public int leaderNo;
    public int party_type;
    public long party_id;

    /// <summary>
    /// Searches the list on each access, and gives the type's default value if no member has the
    /// number leaderNo, as with an empty list.
    /// </summary>
    public PartyMemberInfo leaderInfo => Array.Find(memberInfoS!, member => member.playerNo == leaderNo);

    public override void Body(Codec c)
    {
        c.I32(ref leaderNo);
        c.Skip(4);
        c.List8(ref memberInfoS, Member);
        if (c.More())
            Logins(c, memberInfoS);
        if (c.More())
            c.I32(ref party_type);
        // Member handled only the low part of the seat number, so seatNo is complete only after
        // this block.
        if (c.More())
            c.Each(memberInfoS, (c, ref member) => c.SeatNoHi(ref member.seatNo));
        if (c.More())
            c.I64(ref party_id);
        if (c.More())
            c.Each(memberInfoS, (c, ref member) => c.U8(ref member.autohunt_status));
    }

    static void Member(Codec c, ref PartyMemberInfo member)
    {
        c.I32(ref member.playerNo);
        c.SeatNoLo(ref member.seatNo);
        c.Str8(ref member.name);
        c.I32(ref member.jobNo);
        c.I32(ref member.lv);
        Percent(c, ref member.hpRate);
        Percent(c, ref member.mpRate);
    }

    static void Logins(Codec c, PartyMemberInfo[] members)
    {
        // Computed from the members for writing; when reading, the next call replaces it with the
        // received flag.
        var hasLogins = Array.Exists(members, member => member.logined);
        c.Bool(ref hasLogins);
        if (!hasLogins)
            return;
        c.Each(members, (c, ref member) => c.Bool(ref member.logined));
        if (c.More())
            c.Each(members, (c, ref member) => c.U8(ref member.login_channel));
    }

    /// <summary>
    /// Carries a rate as whole percent in one byte. The rate itself is rounded too: 0.756 becomes
    /// 76 and comes back as 0.76.
    /// </summary>
    static void Percent(Codec c, ref float rate)
    {
        var percent = (int)MathF.Round(rate * 100);
        c.U8(ref percent);
        rate = percent / 100f;
    }
}
