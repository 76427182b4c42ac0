/*
 * Tests the search for a tournament room against a small simulated room server. The server's state
 * is the list _rooms, the players in _players and the reserved room in _held, which the answers
 * for making, reserving and cancelling change. Search opens the window and starts a search, and
 * the tests then look at the requests sent or at whether _held has returned to 0. Rooms and
 * players must be set before Search, because the client asks for them during it.
 */
using GELM.OfficialTournament;
using static GameConstants;
using static ServerApiResult;

public sealed class MatchingTests : PlayerTest
{
    /// <summary>
    /// Own is the room that the server creates on request. Expecting it means that no listed room
    /// was suitable.
    /// </summary>
    const int Cup = 1, OwnTeam = 7, Own = 99;
    const TeamType Blue = TeamType.Pc + 1;

    readonly List<PvpRoomInfo> _rooms = [];
    readonly Dictionary<long, PvpRoomPalyerInfo[]> _players = [];
    SceneObject? _cup;
    /// <summary>
    /// The reserved room, or 0 for none. The room list reports it to the client as reserve_map_uid.
    /// </summary>
    long _held;

    public MatchingTests()
    {
        GlobalResources.instance.officialPvRuleData.Fill(new OfficialPvRulesElement { rule_no = 1, team_max_num = 2, join_team_max = 2, game_start_time = "18:00", game_end_time = "23:00" });
        server.Answer<OPvPGetTeamInfoRequest>(_ => new OffisialPvPGetTeaminfoResponse { infoS = new() { team_no = OwnTeam } });
        server.Answer<PvpListRequest>(_ => new PvpListRoomResponsePacket { reserve_map_uid = _held, infoS = [.. _rooms] });
        // Unless _players says otherwise, the own team already has two players, which is its limit
        // by join_team_max.
        server.Answer<PvpRoomDetailRequest>(request => new PvpRoomDetailResponsePacket { info = new()
        {
            room_uid = request.room_uid, teamInfoS = [new() { team_type = TeamType.Pc, guild_no = OwnTeam }, new() { team_type = Blue, guild_no = 8 }],
            playerInfoS = _players.GetValueOrDefault(request.room_uid, [new() { team_type = TeamType.Pc }, new() { team_type = TeamType.Pc }]),
        } });
        server.Answer<PvpMakeRoomRequest>(_ =>
        {
            _held = Own;
            return new PvpMakeRoomResponsePacket { result_as_mapapi = MapApiResult.PACKET_RES_OK };
        });
        server.Answer<PvpReserveRequest>(request =>
        {
            _held = request.room_uid;
            return new PvpReserveResponsePacket { result = GAMEAPIRESULT_OK };
        });
        server.Answer<PvpReserveCancelRequest>(_ =>
        {
            _held = 0;
            return new PvpCancelResponsePacket { result = GAMEAPIRESULT_OK };
        });
    }

    // Each room is described by its ID, the seconds until it starts, its duration in seconds, and the number of its teams.
    [Theory]
    [InlineData(Own, "")]
    [InlineData(2, "1:59:60:2 2:60:60:2 3:60:60:2")]
    [InlineData(3, "1:60:180:1 2:60:180:3 3:60:180:2")]
    [InlineData(Own, "1:-10:300:2")]
    [InlineData(50, "1:60:180:2 50:20:60:3")]
    public void TournamentSearchPrefersRoomOfOwnTeamThenRoomWithEnoughTime(long expected, string listed)
    {
        // Room 50 holds one member of the own team and thus has a place left for the player. It is
        // chosen although room 1 offers more time.
        _players[50] = [new() { team_type = TeamType.Pc }];
        // An empty description yields no rooms. Otherwise a room one second short of time, one
        // that has already begun, or one with a number of teams other than two is passed over.
        foreach (var room in listed.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(room => Array.ConvertAll(room.Split(':'), int.Parse)))
            _rooms.Add(new() { room_uid = room[0], waitTime_sec = room[1], duration_sec = room[2], team_amount = room[3], mission_no = Cup, rule = FieldVsRule.OfficialPvP });
        Search();
        // A room the client had made is reserved like a listed one, so one reservation is expected
        // in either case.
        Assert.Equal(expected, Heard<PvpReserveRequest>().Single().room_uid);
    }

    [Fact]
    public void CancelledOrFailedTournamentSearchReleasesRoom()
    {
        var window = Search();
        Tap(KeyCode.Escape);
        Play(0.5);
        // The first Escape ends the search and releases the room, but leaves the window open for
        // another attempt.
        Assert.Equal((true, 0), (window.Exists(), _held));

        Click(Part<Button>(window, "okButton"));
        Play(12.5);
        // The opponents never get ready, so the second search gives up by itself. The eight
        // requests include those of the first search.
        Assert.Equal((8, 0), (Heard<PvpRoomDetailRequest>().Length, _held));
        Answer<OkDialog>("button");
        // With no search running, Escape closes the window itself.
        Tap(KeyCode.Escape);
        Play(0.5);
        Assert.False(window.Exists());
    }

    // Tapping a notification closes all windows, including the window that shows the search for opponents. The search must then be
    // cancelled.
    [Fact]
    public void ClosingAllWindowsCancelsTournamentSearch()
    {
        Search();
        Assert.NotEqual(0, _held);
        // The object the tournament data was created with is gone before the windows close, and
        // the room must be released all the same.
        _cup!.Destroy();
        UIManager.inst.AllUIDelete();
        Play(0.5);
        Assert.Equal(0, _held);
    }

    MatchingWindow Search()
    {
        var cup = new OfficialPvElement { tournament_no = Cup, tournament_type = OfficialPvElement.TournamentType.TPvP, qualifying_rule_no = 1, finalselection_rule_no = 1 };
        // The object is kept in _cup while being passed on, so that a test can destroy it later.
        var window = MatchingWindow.Create(GELM.OfficialTournament.TournamentData.Create(null, cup, _cup = new("cup"))!);
        Play(0.5);
        Click(Part<Button>(window, "okButton"));
        Play(0.5);
        return window;
    }
}
