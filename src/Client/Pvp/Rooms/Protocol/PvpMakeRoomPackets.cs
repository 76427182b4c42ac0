/// <summary>Opens a room. Limits without a value do not apply.</summary>
public sealed class PvpMakeRoomRequest : RequestPacket
{
    /// <summary>ID of the map on which the battle takes place.</summary>
    public int map_no;
    public int maximum_jon;
    public int timeLimit_sec;
    public int waitTime_sec;
    public string? comment;
    public string? password;
    public FieldVsRule rule;
    public int rule_option;
    public PvpRoomMode mode;

    /// <summary>ID of the quest, dungeon or battle rule.</summary>
    public int mission_no;
    public int limit_lv_min;
    public int limit_lv_max;

    /// <summary>Whether spectators are allowed.</summary>
    public bool inspection_ok;
    public PvRuleElement.TeamType teamSplitType;
    public bool countMode;
    public bool partyOnly;
    public int limit_reincarnation_count_min;
    public int limit_reincarnation_count_max = -1;
    public string? roomName;
    public bool guildOnly;
    public int campaign_id;
    public int combatPowerMin;
    public int combatPowerMax = -1;
    public bool allianceOnly;
    public float limitPlayerRankMin;
    public float limitPlayerRankMax = -1;

    public override void Body(Codec c)
    {
        c.I32(ref map_no);
        c.I32(ref maximum_jon);
        c.I32(ref timeLimit_sec);
        c.I32(ref waitTime_sec);
        c.Str16(ref comment);
        c.Str8(ref password);
        c.I32(ref rule);
        c.I32(ref rule_option);
        c.U8(ref mode);
        c.I32(ref mission_no);
        c.I16(ref limit_lv_min);
        c.I16(ref limit_lv_max);
        c.Bool(ref inspection_ok);
        c.U8(ref teamSplitType);
        c.Bool(ref countMode);
        c.Bool(ref partyOnly);
        c.I16(ref limit_reincarnation_count_min);
        c.I16(ref limit_reincarnation_count_max);
        c.Str16(ref roomName);
        c.Bool(ref guildOnly);
        c.I32(ref campaign_id);
        c.I32(ref combatPowerMin);
        c.I32(ref combatPowerMax);
        c.Bool(ref allianceOnly);
        c.F32(ref limitPlayerRankMin);
        c.F32(ref limitPlayerRankMax);
    }
}

public sealed class PvpMakeRoomResponsePacket : ResponsePacket
{
    public MapApiResult result_as_mapapi;

    public ServerApiResult result =>
        result_as_mapapi == MapApiResult.PACKET_RES_OK ? ServerApiResult.GAMEAPIRESULT_OK : ServerApiResult.GAMEAPIRESULT_FAIL;

    public override void Body(Codec c) => c.I32(ref result_as_mapapi);
}
