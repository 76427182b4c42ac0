public sealed class TechnicalBattleRankingRequestPacket(int tech_id, bool is_last_week) : RequestPacket
{
    public int tech_id = tech_id;
    public bool is_last_week = is_last_week;

    public override void Body(Codec c)
    {
        c.I32(ref tech_id);
        c.Bool(ref is_last_week);
    }
}

/// <summary>Ranking of a skill battle. Depending on the battle, it lists players, parties or guilds.</summary>
public sealed class TechnicalBattleRankingResponsePacket : ResponsePacket
{
    enum Kind { Single = 1, Party, Guild, Alliance }

    public TechnicalBattleRankingSingle[]? single_dataS = [];
    public TechnicalBattleRankingMulti[]? multi_dataS = [];
    public TechnicalBattleRankingGuild[]? guild_dataS = [];
    public TechnicalBattleRankingAlliance[]? alliance_dataS = [];

    public override void Body(Codec c)
    {
        var kind = this switch
        {
            { multi_dataS.Length: > 0 } => Kind.Party,
            { guild_dataS.Length: > 0 } => Kind.Guild,
            { alliance_dataS.Length: > 0 } => Kind.Alliance,
            _ => Kind.Single,
        };
        c.U8(ref kind);
        switch (kind)
        {
            case Kind.Single:
                c.List16(ref single_dataS, Single);
                c.Each(single_dataS, (c, ref row) => c.I64(ref row.points.score_long));
                break;
            case Kind.Party:
                c.List16(ref multi_dataS, Party);
                c.Each(multi_dataS, (c, ref row) => c.I64(ref row.points.score_long));
                break;
            case Kind.Guild:
                c.List16(ref guild_dataS, (c, ref row) =>
                {
                    c.I32(ref row.points.score_int);
                    c.I32(ref row.guild_no);
                    c.Str8(ref row.guild_name);
                });
                c.Each(guild_dataS, (c, ref row) => c.I64(ref row.points.score_long));
                break;
            case Kind.Alliance:
                c.List16(ref alliance_dataS, (c, ref row) =>
                {
                    c.I32(ref row.points.score_int);
                    c.I32(ref row.alliance_no);
                    c.Str8(ref row.alliance_name);
                });
                c.Each(alliance_dataS, (c, ref row) => c.I64(ref row.points.score_long));
                break;
        }
    }

    static void Single(Codec c, ref TechnicalBattleRankingSingle row)
    {
        c.I32(ref row.points.score_int);
        c.I32(ref row.character_no);
        c.U8(ref row.job_no);
        c.U16(ref row.level);
        c.Str8(ref row.name);
        c.I32(ref row.job_no);
    }

    static void Party(Codec c, ref TechnicalBattleRankingMulti row)
    {
        c.I32(ref row.points.score_int);
        c.List8(ref row.memberS, (c, ref member) =>
        {
            c.I32(ref member.character_no);
            c.U8(ref member.job_no);
            c.U16(ref member.level);
            c.Str8(ref member.name);
        });
        c.Each(row.memberS, (c, ref member) => c.I32(ref member.job_no));
    }
}
