/// <summary>Notification about a room, for example that the battle has started or ended.</summary>
public sealed class PvpNotifyResponsePacket : ResponsePacket
{
    public PvpNotifyType type;

    public override void Body(Codec c) => c.U16(ref type);
}

/// <summary>Tells the client that a character now belongs to another team.</summary>
public sealed class TeamTypeChangeNotifyResponsePacket : ResponsePacket
{
    public SeatNo seatNo;
    public GameConstants.TeamType teamType;

    public override void Body(Codec c)
    {
        c.SeatNoWord(ref seatNo);
        c.I32(ref teamType);
    }
}

/// <summary>Tells the client that one player has defeated another.</summary>
public sealed class PvpKillDeathCountNoticePacket : ResponsePacket
{
    public int mode;
    public int kill_count, dead_count;
    public int attack_character_no, defend_character_no;
    public string? attack_character_name, defend_character_name;

    public override void Body(Codec c)
    {
        c.I32(ref mode);
        c.I32(ref kill_count);
        c.I32(ref dead_count);
        c.I32(ref attack_character_no);
        c.Str16(ref attack_character_name);
        c.I32(ref defend_character_no);
        c.Str16(ref defend_character_name);
    }
}
