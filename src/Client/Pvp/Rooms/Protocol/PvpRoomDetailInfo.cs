/// <summary>All about a room: of players who fight each other, of a dungeon or of a quest.</summary>
public partial struct PvpRoomDetailInfo
{
    int? _createPlayerNo;

    public long room_uid;
    public FieldVsRule rule;
    public int rule_option;
    public int duration_sec, display_no, waitTime_sec, maximum_join, map_no;
    public string? comment, password;
    public PvpRoomTeamInfo[]? teamInfoS;
    public PvpRoomPalyerInfo[]? playerInfoS;
    public bool finished;
    public int winTeamIndex;
    public bool isMission;
    public int mission_no, mission_time_score;
    public int limit_lv_min, limit_lv_max;
    public int any_master_id;
    public bool inspection_ok;
    public PvpRoomMode roomMode;
    public byte TeamType;
    public long team1_search_no, team2_search_no, search_no;
    public int floor_id, raid_id, provide_field_no, finished_time;
    public bool league_change_game, league_leaving_game_set;
    public int limit_reincarnation_count_min, limit_reincarnation_count_max;
    public string? roomName;
    public int combatPowerMin, combatPowerMax;
    public int leagueEntryRule;
    public int alivePlayerNum;
    public float limitPlayerRankMin, limitPlayerRankMax;
    public int autoMakePvPRoomID, autoMakeTecnicalRoomID;
    public long damageBattleScore;
    public PvpRoomPaidInfo[]? paidInfoS;

    /// <summary>When it arrived.</summary>
    public double initTime;

    /// <summary>Who made the room: the first one in it, unless the server says otherwise.</summary>
    public int createPlayerNo
    {
        get => _createPlayerNo ??= playerInfoS is { Length: > 0 } ? playerInfoS[0].character_no : 0;
        set => _createPlayerNo = value > 0 ? value : null;
    }

    /// <summary>Which costs a player has paid already.</summary>
    public readonly PvpRoomPaidInfo FindPaidInfo(int playerNo) =>
        Array.Find(paidInfoS ?? [], paid => paid.character_no == playerNo) with { character_no = playerNo };

    public readonly bool isMaxMember => playerInfoS is not null && playerInfoS.Length >= maximum_join;
}
