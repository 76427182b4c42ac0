/// <summary>All data of a room. Rooms are used for battles between players, dungeons and quests.</summary>
public struct PvpRoomDetailInfo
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

    /// <summary>Time at which this data arrived, on the engine's clock.</summary>
    public double initTime;

    /// <summary>ID of the character that created the room. This is the first player, unless the server names another one.</summary>
    public int createPlayerNo
    {
        get => _createPlayerNo ??= playerInfoS is { Length: > 0 } ? playerInfoS[0].character_no : 0;
        set => _createPlayerNo = value > 0 ? value : null;
    }

    /// <summary>Costs that a player has already paid to enter the room.</summary>
    public readonly PvpRoomPaidInfo FindPaidInfo(int playerNo) =>
        Array.Find(paidInfoS ?? [], paid => paid.character_no == playerNo) with { character_no = playerNo };

    public readonly bool isMaxMember => playerInfoS is not null && playerInfoS.Length >= maximum_join;

    internal void Body(Codec c)
    {
        c.I64(ref room_uid);
        c.I32(ref display_no);
        c.I32(ref map_no);
        c.I32(ref maximum_join);
        c.I32(ref duration_sec);
        c.I32(ref waitTime_sec);
        c.Str16(ref comment);
        c.Str8(ref password);
        c.I32(ref rule);
        c.I32(ref rule_option);
        c.Bool(ref finished);
        c.I32(ref winTeamIndex);
        c.List8(ref teamInfoS, Team);
        c.List8(ref playerInfoS, Player);
        c.Bool(ref isMission);
        if (isMission)
            c.I32(ref mission_no);
        if (isMission && finished)
            c.I32(ref mission_time_score);
        c.I16(ref limit_lv_min);
        c.I16(ref limit_lv_max);
        c.I32(ref any_master_id);
        c.Each(teamInfoS, (c, ref team) => c.I32(ref team.score));
        c.Bool(ref inspection_ok);
        c.U8(ref roomMode);
        c.U8(ref TeamType);
        c.I64(ref team1_search_no);
        c.I64(ref team2_search_no);
        c.I64(ref search_no);
        c.I32(ref floor_id);
        c.I32(ref raid_id);
        c.I32(ref provide_field_no);
        c.I32(ref finished_time);
        c.Bool(ref league_change_game);
        c.Bool(ref league_leaving_game_set);
        c.Each(teamInfoS, (c, ref team) => c.I32(ref team.rankingScore));
        c.I32(ref limit_reincarnation_count_min);
        c.I32(ref limit_reincarnation_count_max);
        c.Str16(ref roomName);
        c.I32(ref combatPowerMin);
        c.I32(ref combatPowerMax);
        c.I32(ref leagueEntryRule);
        c.Each(teamInfoS, (c, ref team) => c.I32(ref team.subScore));
        c.Each(teamInfoS, (c, ref team) => c.Str16(ref team.teamName));
        c.I32(ref alivePlayerNum);
        c.List8(ref paidInfoS, Paid);
        var maker = createPlayerNo;
        c.I32(ref maker);
        createPlayerNo = maker;
        c.F32(ref limitPlayerRankMin);
        c.F32(ref limitPlayerRankMax);
        c.I32(ref autoMakePvPRoomID);
        if (c.More())
            c.I64(ref damageBattleScore);
        if (c.More())
            c.I32(ref autoMakeTecnicalRoomID);
    }

    static void Team(Codec c, ref PvpRoomTeamInfo team)
    {
        c.U16(ref team.team_type);
        c.U16(ref team.all_kill_count);
        c.U16(ref team.all_dead_count);
        c.U16(ref team.score);
        c.I32(ref team.leader_character_no);
        c.I32(ref team.guild_no);
    }

    static void Player(Codec c, ref PvpRoomPalyerInfo player)
    {
        c.I32(ref player.character_no);
        c.U16(ref player.team_type);
        c.I32(ref player.base_lv);
        c.I32(ref player.feature_no);
        c.Str8(ref player.name);
    }

    static void Paid(Codec c, ref PvpRoomPaidInfo paid)
    {
        c.I32(ref paid.character_no);
        c.Bool(ref paid.paid_cost_dp);
        c.Bool(ref paid.paid_cost_gp);
        c.Bool(ref paid.paid_cost_item);
    }
}
