public sealed class PvpRoomDetailPlayerInfoRequest(long room_uid) : RequestPacket
{
    public long room_uid = room_uid;

    public override void Body(Codec c) => c.I64(ref room_uid);
}

/// <summary>All players in a room, with all their data.</summary>
public sealed class PvpRoomDetailPlayerInfoResponsePacket : ResponsePacket
{
    public PvpRoomPalyerInfo[]? playerInfoS = [];
    public PvpRoomPaidInfo[]? paidInfoS = [];

    public override void Body(Codec c)
    {
        var hasRoom = true;
        c.Bool(ref hasRoom);
        if (!hasRoom)
            return;
        c.List32(ref playerInfoS, (c, ref player) =>
        {
            c.I32(ref player.character_no);
            c.U16(ref player.team_type);
            c.I32(ref player.base_lv);
            c.I32(ref player.feature_no);
            c.Str8(ref player.name);
        });
        var counted = c.Count32(playerInfoS.Length);
        c.Each(playerInfoS.AsSpan(0, Math.Min(counted, playerInfoS.Length)), (c, ref player) =>
        {
            c.I32(ref player.all_kill_count);
            c.I32(ref player.all_dead_count);
        });
        c.List32(ref paidInfoS, (c, ref paid) =>
        {
            c.I32(ref paid.character_no);
            c.Bool(ref paid.paid_cost_dp);
            c.Bool(ref paid.paid_cost_gp);
            c.Bool(ref paid.paid_cost_item);
        });
    }
}
