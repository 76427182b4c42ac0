/// <summary>
/// Looks up the members of any party by its number, and can turn each one into the PartyMemberInfo
/// that PartyInfoResponse also uses.
/// </summary>
public sealed class PartyGetInfoFromPartyNoRequest(long party_no) : RequestPacket
{
    public long party_no = party_no;

    public override void Body(Codec c) => c.I64(ref party_no);
}

/// <summary>Members of the party with the requested ID.</summary>
public sealed class PartyInfoFromPartyNoResponse : ResponsePacket
{
    public ServerApiResult result;

    /// <summary>Members of the party; null if it does not exist.</summary>
    public MemberInfo[]? member_infos;

    public struct MemberInfo
    {
        public int character_no;
        public string? name;
        public long exp;
        public int job_no, level;

        /// <summary>
        /// Drops exp, and leaves what this packet does not carry, such as seat, HP and login state,
        /// at its default.
        /// </summary>
        public readonly PartyMemberInfo GetPartyMemberInfo() => new() { name = name, jobNo = job_no, lv = level, playerNo = character_no };
    }

    public override void Body(Codec c)
    {
        c.I32(ref result);
        // With any other result the body ends here and member_infos stays null.
        if (result != ServerApiResult.GAMEAPIRESULT_OK)
            return;
        c.List32(ref member_infos, (c, ref member) =>
        {
            c.I32(ref member.character_no);
            c.Str8(ref member.name);
            c.I64(ref member.exp);
            c.I32(ref member.job_no);
        });
        // Levels follow the whole list: for two members the order is member 0, member 1, level 0,
        // level 1.
        c.Each(member_infos, (c, ref member) => c.I32(ref member.level));
    }
}
