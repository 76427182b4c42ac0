/*
 * Checks how ServerAPI calls become request packets and how answers get back to their callbacks.
 * FakeServer records a request the moment it is sent, so a test can inspect Received at once,
 * while a callback needs a queued answer and a Step of the game loop. The connection manager
 * behind net is created by FakeServer, so the server has to exist first. The last test opens a
 * real connection instead of going through FakeServer.
 */
using Morvik;
using static ServerApiResult;

public class ServerApiTests : GameTest
{
    /// <summary>
    /// Set in the constructor body, because field initializers of a derived class run before the
    /// base constructor, and the server must be created after the engine was reset.
    /// </summary>
    readonly FakeServer _server;

    public ServerApiTests() => _server = new();

    static NetManager net => NetManager.inst;

    static void Step()
    {
        GameLoop.Step();
        GameLoop.Step();
    }

    void Push(params ResponsePacket[] replies)
    {
        // The whole batch is queued before the first step, so the replies are handled in the order
        // given.
        foreach (var reply in replies)
            _server.Push(reply);
        Step();
    }

    [Fact]
    public void GuildInfoResponseReachesRequestForSameGuild()
    {
        var heard = new List<string>();
        ServerAPI.GuildInfo(reply => heard.Add($"7:{reply.info.guild_no}"), 7, false, false, false);
        ServerAPI.GuildInfo(reply => heard.Add($"9:{reply.info.guild_no}"), 9, false, false, false);
        ServerAPI.GuildInfo(reply => heard.Add($"any:{reply.info.guild_no}"), 0, false, false, false);
        // The replies come in a different order than the requests. The reply for guild 9 passes
        // over the older request for 7 and completes both the request for 9 and the one with
        // number 0, which accepts any guild. The reply for 7 then finds its own request still
        // waiting.
        Push(new GuildInfoGetRespons { info = new() { guild_no = 9 } }, new GuildInfoGetRespons { info = new() { guild_no = 7 } });
        Assert.Equal("9:9 any:9 7:7", string.Join(' ', heard));
    }

    [Theory]
    [InlineData("16 16 16", GAMEAPIRESULT_OK)]
    [InlineData("16 38 16", GAMEAPIRESULT_ITEM_LOCKED)]
    [InlineData("16 x 16", (ServerApiResult)0)]
    [InlineData("16 16", GAMEAPIRESULT_FAIL)]
    public void UsingSeveralItemsGivesOneCombinedResult(string answers, ServerApiResult expected)
    {
        ServerApiResult? result = null;
        ServerAPI.DpRecover(answer => result = answer, itemNo: 5, count: 3, ignoreLock: true);
        Assert.Equal(["5 1 1", "5 1 1", "5 1 1"], _server.Received.Cast<CommandRequestPacket>().Select(request => request.all_args));
        // The three requests went out together, before any answer. One code other than 16 decides
        // the combined result, as 38 does in "16 38 16", and an unreadable code counts as 0. With
        // "16 16" the third answer is missing, and closing the socket below ends the wait with
        // GAMEAPIRESULT_FAIL.
        Push([.. answers.Split(' ').Select(answer => new CommandPacket("HealAdventurePoint", answer))]);
        net.CloseSocket();
        Step();
        Assert.Equal(expected, result);
    }

    [Theory]
    [InlineData("321", GAMEAPIRESULT_ALREADY_ACCEPT_QUEST)]
    [InlineData("16 5", GAMEAPIRESULT_OK)]
    [InlineData("", GAMEAPIRESULT_FAIL)]
    public void QuestResponseWithoutResultCodeIsFailure(string answer, ServerApiResult expected)
    {
        ServerApiResult? result = null;
        bool? isDone = null;
        ServerAPI.QuestAccept(code => result = code, 3005, isCacheUpdate: true);
        ServerAPI.QuestConditionClearCheck(done => isDone = done, 3005);
        Assert.Equal("3005 1", ((CommandRequestPacket)_server.Received[0]).all_args);
        // The first word of an answer is the result code, so the 5 in "16 5" does not matter. The
        // clear check reduces the same code to a bool, which is true just for GAMEAPIRESULT_OK.
        Push(new CommandPacket("QuestOrderAccept", answer), new CommandPacket("QuestClearCheck", answer));
        Assert.Equal((expected, expected == GAMEAPIRESULT_OK), (result, isDone));
    }

    [Fact]
    public void RoomRequestsContainRulesOfTheirMode()
    {
        ServerAPI.CreateDefenseRoom(_ => { }, dungeonId: 4, campaignId: 5, recruitType: 3, "secret", 8, 600, 60, 10, 20, 0, 900);
        ServerAPI.QuestSpecialDefeatRoomList(_ => { }, includeParty: true);
        var room = Assert.IsType<PvpMakeRoomRequest>(_server.Received[0]);
        // The recruit type 3 travels as text in the comment field, and the dungeon ID becomes
        // mission_no.
        Assert.Equal(("3", "secret", PvpRoomMode.Defense, FieldVsRule.Defense, 4, 0, 900, -1),
            (room.comment, room.password, room.mode, room.rule, room.mission_no, room.map_no, room.combatPowerMax, room.limit_reincarnation_count_max));
        var search = Assert.IsType<PvpListRequest>(_server.Received[1]);
        Assert.Equal((2, PvpRoomMode.MapQuest, PvRuleElement.TeamType.SEACH_INVALID), (search.serch_organize_type, search.serch_mode, search.search_teamType));
    }

    [Fact]
    public void GuildTournamentRequestReturnsGuildDataAsTeam()
    {
        OfficialPvpTeamdata? team = null;
        // The answer must be defined before the request, because FakeServer looks it up while
        // sending.
        _server.Answer<OGvGGetGuildRequest>(_ => new OGvGGetGuildResponse { info = new() { team_no = 55, score = 1200 } });
        ServerAPI.OfficialTournamentGuildInfo(reply => team = reply.infoS, 4);
        Step();
        Assert.Equal((55, 1200), (team?.team_no, team?.score));
    }

    [Fact]
    public void UnreachableServerGivesNoResponse()
    {
        var answers = new List<UniqIdExistsResponse?>();
        ServerAPI.EasyPacketChange<UniqIdExistsResponse>(answers.Add, new UniqIdExistsRequest("a"), "127.0.0.1", 1);
        // The connection attempt takes real time, so frames run until the callback was called. A
        // timeout leaves the list empty and fails the Assert.Single below, while a null answer
        // still counts as one entry.
        SpinWait.SpinUntil(() =>
        {
            GameLoop.Step();
            return answers.Count > 0;
        }, TimeSpan.FromSeconds(10));
        Assert.Null(Assert.Single(answers));
    }
}
