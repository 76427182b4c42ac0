/// <summary>Requests the results of each player in a room; 0 stands for the room that the player is in.</summary>
public sealed class PvpRoomPlayerDetailRequest(long room_uid) : RequestPacket
{
    public long room_uid = room_uid;

    public override void Body(Codec c) => c.I64(ref room_uid);
}

public sealed class PvpRoomPlayerDetailResponsePacket : ResponsePacket
{
    public PvpRoomPalyerInfo[]? playerInfoS = [];

    public override void Body(Codec c)
    {
        c.List8(ref playerInfoS, (c, ref player) =>
        {
            c.I32(ref player.character_no);
            c.U16(ref player.team_type);
            c.U16(ref player.base_lv);
            c.U16(ref player.feature_no);
            c.Str8(ref player.name);
            c.U16(ref player.all_kill_count);
            c.U16(ref player.all_dead_count);
            c.I32(ref player.score);
            c.Skip(4);
            player.rankingScore = c.Reading ? -1 : player.rankingScore;
        });
        Extend(c, (c, ref player) => player.leagueExtention.Body(c));
        Extend(c, (c, ref player) => c.I32(ref player.rankingScore));
        Extend(c, (c, ref player) => c.I32(ref player.feature_no));
    }

    // Some servers omit these newer fields at the end of the message, or send them for fewer players.
    void Extend(Codec c, Record<PvpRoomPalyerInfo> record)
    {
        var players = playerInfoS.AsSpan();
        if (c.More())
            c.Each(players[..Math.Min(c.Count8(players.Length), players.Length)], record);
    }
}

/// <summary>Details about the league points that a player has won in a battle.</summary>
public struct PvpRoomPalyerInfoLeagueExtention
{
    public int getBaseLP, getTotalLP;
    public float personNumBonus, chanceBonus;
    public int rankBonusLP, diffRankBonusLP;
    public bool rankUp, rankDown;

    internal void Body(Codec c)
    {
        c.I32(ref getBaseLP);
        c.I32(ref getTotalLP);
        c.F32(ref personNumBonus);
        c.F32(ref chanceBonus);
        c.I32(ref rankBonusLP);
        c.I32(ref diffRankBonusLP);
        c.Bool(ref rankUp);
        c.Bool(ref rankDown);
    }
}
