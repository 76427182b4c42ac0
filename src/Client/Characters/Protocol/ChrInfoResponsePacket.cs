/// <summary>Data about a player's character on the map.</summary>
public sealed class ChrInfoResponsePacket : ResponsePacket
{
    /// <summary>
    /// Arrives in two parts, the low one first and the high one after alli_no. It is complete only
    /// when Body has passed both.
    /// </summary>
    public SeatNo inSeatNumber;
    public string? inCharaName;
    public byte inPhysicsNo, inHairColor, inBodyColor;
    /// <summary>
    /// Sent twice, like teamType and equipElementTypeLv11Over: first as one byte, later as a full
    /// int that replaces it. A value of 300 does not fit into the byte, so only the second one is
    /// reliable.
    /// </summary>
    public int inProfession;
    public int inPlayerNo;
    public short level;
    public int guild_no;
    public string? guild_name;
    public GameConstants.TeamType teamType;
    public float base_chargeSpeed;
    public byte hp_rate_100 = 100;
    public int eventstaff_type;
    public int alli_no;
    public int reincarnationCount;
    public float move_speed_rate;
    public short inHairStyle;
    public int wvw_rank;
    public byte autorun_status;
    public int lastNiceRankingWinnersRank;
    public int summoner_transform_id;
    public int mount_id;
    public bool isLevelMaxBonus;
    public DateTime join_date;
    public int lastNormalEquipSetNo, lastAvatarEquipSetNo;
    public ElementType equipElementTypeLv11Over;
    public int soloRankingTrophyId;
    public DateTime missionStartDate;
    public int charaCreateLimitCount;

    /// <summary>
    /// The order of the calls is the layout of the packet, so a call that is moved, added or left
    /// out shifts everything after it.
    /// </summary>
    public override void Body(Codec c)
    {
        c.SeatNoLo(ref inSeatNumber);
        c.Str8(ref inCharaName);
        c.U8(ref inPhysicsNo);
        // A byte without a field, which must still be passed over to reach the hair colour.
        c.Skip(1);
        c.U8(ref inHairColor);
        c.U8(ref inBodyColor);
        c.U8(ref inProfession);
        c.I32(ref inPlayerNo);
        c.I16(ref level);
        c.I32(ref guild_no);
        c.Str8(ref guild_name);
        c.U8(ref teamType);
        c.F32(ref base_chargeSpeed);
        c.U8(ref hp_rate_100);
        c.U8(ref eventstaff_type);
        c.I32(ref alli_no);
        c.SeatNoHi(ref inSeatNumber);
        c.I32(ref reincarnationCount);
        c.F32(ref move_speed_rate);
        c.I32(ref teamType);
        c.I16(ref inHairStyle);
        c.I32(ref wvw_rank);
        c.U8(ref autorun_status);
        c.I32(ref lastNiceRankingWinnersRank);
        c.I32(ref summoner_transform_id);
        c.I32(ref mount_id);
        c.Bool(ref isLevelMaxBonus);
        c.UnixSeconds(ref join_date);
        c.I32(ref lastNormalEquipSetNo);
        c.I32(ref lastAvatarEquipSetNo);
        c.I32(ref inProfession);
        c.U8(ref equipElementTypeLv11Over);
        // From here on, the packet may end before any field. Fields that are not sent keep their
        // values, and since nothing labels them, each can be present only if those before it are.
        if (c.More())
            c.I32(ref equipElementTypeLv11Over);
        if (c.More())
            c.I32(ref soloRankingTrophyId);
        if (c.More())
            c.UnixSeconds(ref missionStartDate);
        if (c.More())
            c.I32(ref charaCreateLimitCount);
    }
}
