namespace LocalServer;

// Descriptions of rooms for clients. All times are sent as remaining seconds.
public partial class Room
{
    /// <summary>Text that replaces the password in messages to players who do not know it.</summary>
    const string HiddenPassword = "*";

    readonly HashSet<Character> _initiated = [];

    /// <summary>Seconds that were left until the time limit when the game ended.</summary>
    protected int TimeLeft { get; private set; }

    protected int TimeToStart => IsWaiting ? (int)Math.Ceiling(Math.Max(_waitEnd - Server.Time, 0)) : 0;

    /// <summary>Seconds until the room closes after its end.</summary>
    protected int SecondsToClose => (int)Math.Ceiling(Math.Max(_end - Server.Time, 0));

    // Some battles continue after their time limit, while they wait for a player who has lost the connection. At least 1 second is sent,
    // because clients would treat 0 as the end.
    int TimeToPlay => IsPlaying ? (int)Math.Ceiling(Math.Max(_end - Server.Time, 1)) : Duration;

    public PvpRoomInfo Info
    {
        get
        {
            var info = new PvpRoomInfo
            {
                room_uid = Copy.No, display_no = Copy.No, map_no = Copy.Field.No, mission_no = Terms.MasterNo,
                rule = Terms.Rule, rule_option = Terms.RuleOption,
                duration_sec = TimeToPlay, waitTime_sec = TimeToStart,
                comment = Terms.Wishes.Comment, roomName = Terms.Wishes.Name, has_password = Terms.Wishes.Password.Length > 0,
                inspection_ok = Terms.Wishes.CanBeWatched, team_capacity = Terms.Sides, team_amount = Sides.Count(),
                maximum_join = Capacity, current_join = _seats.Count,
            };
            Describe(ref info);
            return info;
        }
    }

    // The room's conditions for a character. The power for strangers does not apply to the leader's party, because weak companions would not see
    // the room and would wait in one of their own.
    RoomWishes WishesFor(Character character) =>
        Terms.Wishes is { PowerOfStrangers: > 0 } wishes && Leader is { } leader && !Has(character) && !Server.Get<Parties>().AreTogether(leader, character)
            ? wishes with { Power = (Math.Max(wishes.Power.min, wishes.PowerOfStrangers), wishes.Power.max) } : Terms.Wishes;

    /// <summary>Checks a password that a player has entered, and remembers which players know it.</summary>
    public void Hear(Character character, string password)
    {
        if (password.Length > 0 && password == Terms.Wishes.Password)
            _initiated.Add(character);
    }

    /// <summary>Whether a character needs no password, or has already entered it.</summary>
    public bool Knows(Character character) => Terms.Wishes.Password.Length == 0 || Has(character) || _initiated.Contains(character);

    /// <summary>Full description of the room, for a player who has joined or may want to join.</summary>
    public PvpRoomDetailInfo DetailFor(Character asker)
    {
        var wishes = WishesFor(asker);
        var info = new PvpRoomDetailInfo
        {
            room_uid = Copy.No, display_no = Copy.No, map_no = FloorOf(asker).Field.No, floor_id = FloorOf(asker).FloorId, any_master_id = Terms.MasterNo,
            roomMode = Mode, rule = Terms.Rule, rule_option = Terms.RuleOption,
            duration_sec = TimeToPlay, waitTime_sec = TimeToStart, finished = IsOver, finished_time = TimeLeft,
            comment = wishes.Comment, password = Knows(asker) ? wishes.Password : HiddenPassword, roomName = wishes.Name, inspection_ok = wishes.CanBeWatched,
            limit_lv_min = wishes.Level.min, limit_lv_max = wishes.Level.max,
            combatPowerMin = wishes.Power.min, combatPowerMax = wishes.Power.max,
            limitPlayerRankMin = wishes.Rank.min, limitPlayerRankMax = wishes.Rank.max, limit_reincarnation_count_max = -1,
            maximum_join = Capacity, alivePlayerNum = _seats.Count(seat => IsInside(seat.Character)), createPlayerNo = Terms.Maker?.No ?? 0,
            provide_field_no = asker.Copy is null ? asker.Field : asker.Before?.Field ?? 0,
            teamInfoS = Teams, playerInfoS = Results, paidInfoS = Payments,
        };
        Describe(asker, ref info);
        return info;
    }

    /// <summary>Results of all players who have joined the room.</summary>
    public PvpRoomPalyerInfo[] Results => [.. _seats.Select(seat =>
    {
        var info = new PvpRoomPalyerInfo
        {
            character_no = seat.Character.No, team_type = seat.Side, name = seat.Character.Name, base_lv = seat.Character.Level, feature_no = seat.Character.Job,
            all_kill_count = seat.Kills, all_dead_count = seat.Deaths, score = seat.Score, rankingScore = seat.Points,
        };
        Describe(ref info);
        return info;
    })];

    /// <summary>Results of all teams; empty if there is only one team.</summary>
    public PvpRoomTeamInfo[] Teams
    {
        get
        {
            PvpRoomTeamInfo[] teams = Terms.Sides == 1 ? [] : [.. Sides.Select(side => (side, seats: ScoringFor(side).ToArray())).Select(team => new PvpRoomTeamInfo
            {
                team_type = team.side, leader_character_no = _seats.Find(seat => seat.Side == team.side)?.Character.No ?? 0,
                all_kill_count = team.seats.Sum(seat => seat.Kills), all_dead_count = team.seats.Sum(seat => seat.Deaths), score = team.seats.Sum(seat => seat.Score),
            })];
            foreach (ref var team in teams.AsSpan())
                Describe(ref team);
            return teams;
        }
    }

    public PvpRoomPaidInfo[] Payments => [.. _seats.Where(HasPaid).Select(seat => new PvpRoomPaidInfo
    {
        character_no = seat.Character.No, paid_cost_dp = true, paid_cost_gp = true, paid_cost_item = true,
    })];
}
