/*
 * Exercises the alliance rules through the requests that a game client sends, then checks result
 * codes, lists, mails and the server's own objects. A guild needs an alliance of its own before it
 * can apply to another one, and that one must be recruiting. The tests therefore use Make, the
 * recruiting request, Apply and Answer in this order. Ally bundles these steps for Suli's guild
 * joining Rowan's, and it needs Rowan's alliance to exist already.
 */
using static ServerApiResult;

namespace LocalServer;

/// <summary>Guilds found, join and leave alliances. Rowan leads the guild Looms, Suli the Kites, and Bram the Ropes.</summary>
public sealed class AllianceTests : GuildTest
{
    public AllianceTests()
    {
        Found("Suli", "Kites");
        Found("Bram", "Ropes");
    }

    /// <summary>
    /// Looked up on each use rather than kept in a field, so a test that kills the server does not
    /// go on reading a list it fetched earlier.
    /// </summary>
    Alliances Alliances => Server.Get<Alliances>();

    [Fact]
    public void GuildJoinsAllianceAfterItsApplicationIsAccepted()
    {
        Assert.Equal(GAMEAPIRESULT_PARTY_PERMISSION_ERROR, Make("Ilka"));
        Join("Ilka");
        Assert.Equal(GAMEAPIRESULT_PARTY_PERMISSION_ERROR, Make("Ilka"));
        // The list is evaluated from left to right, so Rowan's second attempt meets the alliance
        // made by the first. Suli founds one too, because a guild without an alliance cannot apply
        // to another.
        Assert.Equal([GAMEAPIRESULT_OK, GAMEAPIRESULT_ALREADY_IN_PARTY_OR_GUILD, GAMEAPIRESULT_OK], [Make("Rowan"), Make("Rowan"), Make("Suli")]);
        var looms = Own("Rowan");
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Apply("Suli", looms));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<SiegeRecuitFlgOnOffResponse>("Rowan", new SiegeRecuitFlgOnOffRequest()));
        Assert.Equal([looms], Of("Suli").Ask<SiegeGetCallForJobListResponse>(new SiegeGetCallForJobListRequest()).infoS!.Select(alliance => alliance.alli_no));
        Assert.Empty(Of("Suli").Ask<SiegeGetCallForJobListFromNameResponse>(new SiegeGetCallForJobListFromNameRequest("Ropes")).infoS!);
        // Bram's guild has no alliance yet, which is why this application fails although Looms is
        // recruiting by now.
        Assert.Equal([GAMEAPIRESULT_OK, GAMEAPIRESULT_PARTY_PERMISSION_ERROR], [Apply("Suli", looms), Apply("Bram", looms)]);

        Assert.Equal(["Kites"], Of("Rowan").Ask<SiegeGetAppListResponse>(new SiegeGetAppListRequest()).infoS!.Select(guild => guild.guild_name));
        Assert.Equal(GAMEAPIRESULT_PARTY_PERMISSION_ERROR, Answer("Ilka", isWelcome: true));
        Assert.Equal(GAMEAPIRESULT_OK, Answer("Rowan", isWelcome: true));
        Assert.Equal("Your application", Of("Suli").Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.GmPerson)).infoS![0].title);

        // The alliance must be there again after the server is killed and the players return, so
        // the checks below cover what was stored, not only what was in memory.
        running.Kill();
        Array.ForEach(["Rowan", "Suli", "Ilka"], Return);
        Assert.Equal((looms, looms), (Own("Rowan"), Own("Suli")));
        var guilds = Of("Suli").Ask<SiegeGetAllianceGuildResponse>(new SiegeGetAllianceGuildRequest(looms)).infoS!;
        Assert.Equal(["Looms", "Kites"], guilds.Select(guild => guild.guild_name));
        Assert.InRange(guilds[1].joined - running.Now.UtcDateTime, TimeSpan.Zero, TimeSpan.FromSeconds(1));
        // Kites gave up the alliance it had founded when it joined Looms, so one of the two is
        // left.
        Assert.Single(Alliances.All);

        // The leading guild cannot leave its alliance. The other guilds can leave it, and can be expelled.
        Assert.Equal(GAMEAPIRESULT_PARTY_PERMISSION_ERROR, Ask<SiegeAllianceReleaseResponse>("Rowan", new SiegeAllianceReleaseRequest(0, 0)));
        Assert.Equal(GAMEAPIRESULT_PARTY_PERMISSION_ERROR, Ask<SiegeAllianceForceReleaseResponse>("Suli", new SiegeAllianceForceReleaseRequest(Guilds.Of(No("Rowan"))!.Id, looms)));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<SiegeAllianceForceReleaseResponse>("Rowan", new SiegeAllianceForceReleaseRequest(Guilds.Of(No("Suli"))!.Id, looms)));
        // 0 stands for no alliance. The one that Kites founded earlier does not come back when the
        // guild is expelled.
        Assert.Equal(0, Own("Suli"));
        Assert.Equal(GAMEAPIRESULT_NOT_IN_ALLIANCE, Ask<SiegeAllianceReleaseResponse>("Suli", new SiegeAllianceReleaseRequest(0, 0)));
    }

    [Fact]
    public void AlliedGuildsShareRankingScoreAndLeadingGuildPays()
    {
        const int oldestPot = 2291, bothLamps = 2600;
        foreach (var name in (string[])["Suli", "Bram"])
            PlayerOf(name).Character.Level = 30;
        Assert.False(MayOpen("Rowan"));
        Make("Rowan");
        Ally();
        Assert.False(MayOpen("Rowan"));
        // Only the guild points change between the refusal above and the success below. Entering
        // costs 100, so 150 - 100 = 50 remain.
        Looms.Points = 150;
        Assert.True(MayOpen("Rowan"));
        Assert.Equal(50, Looms.Points);
        Of("Rowan").Enter();
        var room = Server.Get<Rooms>().Open.OfType<SkillBattleRoom>().Single();
        Assert.Equal([true, false], new[] { "Suli", "Bram" }.Select(name => room.Welcomes(PlayerOf(name).Character)));

        // Suli comes first in the array, yet both rankings must name Looms, because the score
        // belongs to the alliance and is listed under its leading guild.
        Character[] fighters = [PlayerOf("Suli").Character, PlayerOf("Rowan").Character];
        Server.Get<SkillBattles>().Offer(Server.Tables.technicalBattleData.Find(oldestPot)!, fighters, 500);
        Server.Get<Defences>().Offer(Server.Tables.defenseData.Find(bothLamps)!, fighters, 700);
        var row = Of("Bram").Ask<TechnicalBattleRankingResponsePacket>(new TechnicalBattleRankingRequestPacket(oldestPot, false)).alliance_dataS!.Single();
        Assert.Equal((Own("Rowan"), "Looms", 500L), (row.alliance_no, row.alliance_name, row.points.score));
        Assert.Equal(["Rowan", "Suli"], Of("Bram").Ask<TechnicalBattleAllianceMemberListResponsePacket>(
            new TechnicalBattleAllianceMemberListRequest(oldestPot, row.alliance_no, false)).infoS!.Select(member => member.name).Order());
        var held = Of("Bram").Ask<DefenseAllianceRankingResponsePacket>(new DefenseAllianceRankingRequestPacket(bothLamps, false)).dataS!.Single();
        Assert.Equal(("Looms", 700), (held.allianceName, held.score));

        // Returns whether a player may open a room and enter it. The price is paid only on entering.
        bool MayOpen(string name)
        {
            PlayerOf(name).Character.Level = 30;
            // The test calls this three times for Rowan, who has to travel only when not yet in
            // this field.
            if (PlayerOf(name).Field.No != 10003)
            {
                Travel.Send(PlayerOf(name), new Place(10003, 0, Server.Tables.npcData.Find(2301)!.position, 0));
                Of(name).Enter();
            }
            var isMade = Of(name).Ask<PvpMakeRoomResponsePacket>(
                new PvpMakeRoomRequest { mode = PvpRoomMode.TechnicalBattle, mission_no = oldestPot, comment = "0", waitTime_sec = 600 }).result == GAMEAPIRESULT_OK;
            // The && keeps Single from running when no room was made, since it would throw if
            // there were none.
            return isMade && Travel.Send(PlayerOf(name), Server.Get<Rooms>().Open.OfType<SkillBattleRoom>().Single().Copy);
        }
    }

    /// <summary>
    /// An ally waits inside the room while its creator stays outside. The battle must not begin,
    /// and the room must end when the creator cancels.
    /// </summary>
    [Fact]
    public void SkillBattlePaidByGuildDoesNotStartWithoutRoomCreator()
    {
        const int oldestPot = 2291;
        Make("Rowan");
        Ally();
        Looms.Points = 100;
        foreach (var name in (string[])["Rowan", "Suli"])
        {
            PlayerOf(name).Character.Level = 30;
            Travel.Send(PlayerOf(name), new Place(10003, 0, Server.Tables.npcData.Find(2301)!.position, 0));
            Of(name).Enter();
        }
        Assert.Equal(GAMEAPIRESULT_OK, Of("Rowan").Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest { mode = PvpRoomMode.TechnicalBattle, mission_no = oldestPot, comment = "0" }).result);
        var room = Server.Get<Rooms>().Open.OfType<SkillBattleRoom>().Single();
        Assert.Equal(GAMEAPIRESULT_OK, Of("Suli").Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room.Copy.No)).result);
        Assert.True(Travel.Send(PlayerOf("Suli"), room.Copy));
        Of("Suli").Enter();
        // Gives the server a chance to start the battle, so the next check shows more than that
        // nothing has run yet.
        Server.Step(0.5);
        Assert.True(room.IsWaiting);
        Assert.Equal(GAMEAPIRESULT_OK, Ask<PvpCancelResponsePacket>("Rowan", new PvpReserveCancelRequest(room.Copy.No)));
        Assert.Equal((true, 100), (room.IsOver, AdventurePoints.Of(PlayerOf("Suli").Character, Server).points));
    }

    [Fact]
    public void AllianceChatAndMailReachAllAlliedGuilds()
    {
        Assert.Equal(GAMEAPIRESULT_NOT_IN_ALLIANCE, Write("Rowan"));
        Make("Rowan");
        // An alliance of one guild has nobody to write to, which gives a different result from
        // having no alliance at all.
        Assert.Equal(GAMEAPIRESULT_ONLY_ONE_ALLIANCE, Write("Rowan"));
        Ally();
        Of("Suli").Send(new ChatRequestPacket(0, " ", "Who has pegs?", ChatType.ALLIANCE));
        Assert.Equal("Who has pegs?", Of("Rowan").Wait<ChatResponsePacket>(line => line.inChatType == ChatType.ALLIANCE).inMessage);
        // Rowan has received the line by now, so the server has handled the chat before Bram's
        // messages are searched for it.
        Assert.Null(Of("Bram").Take<ChatResponsePacket>(line => line.inChatType == ChatType.ALLIANCE));
        Assert.Equal(["Who has pegs?"], Of("Rowan").Ask<ChatLogGetResponsePacket>(new ChatLogGetRequestPacket(ChatType.ALLIANCE, Own("Rowan"), 0, 10)).chatHistoryInfo!
            .Select(line => line.message));
        Assert.Equal(GAMEAPIRESULT_OK, Write("Rowan"));
        Of("Suli").Wait<AllianceMailNotifyResponsePacket>();
        Assert.Equal("Pegs", Of("Suli").Ask<AllianceMailResponsePacket>(new AllianceMailRequestPacket { maxCount = 10 }).mailInfos!.Single().title);
    }

    [Fact]
    public void AllianceContinuesUnderNextGuildWhenLeaderDisbands()
    {
        Make("Rowan");
        Ally();
        var alliance = Alliances.All.Single();
        // Hands the fort over directly, without a siege. It stays with the alliance, so its
        // owner's name must follow the leading guild.
        Server.Get<Sieges>().Take(Server.Tables.siegeFortsData.Find(1)!, alliance, Looms);
        Assert.Equal("Looms", Fort());
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildDeleteRespons>("Rowan", new GuildDeleteRequest(0)));
        Assert.Equal("Looms is no more. Your alliance goes on without it.\nYour guild leads the alliance now.",
            Of("Suli").Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.GmPerson)).infoS![0].messsage);
        Assert.Equal("Kites", Fort());
        Assert.Equal("Kites", Of("Suli").Ask<SiegeGetAllianceInfoResponse>(new SiegeGetAllianceInfoRequest(0)).info.guild_name);
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildDeleteRespons>("Suli", new GuildDeleteRequest(0)));
        Assert.Null(Alliances.Find(alliance.Id));
        Assert.Equal("", Fort());

        // Suli asks even after Kites has disbanded, so the request also has to work for a player
        // without a guild.
        string? Fort() => Of("Suli").Ask<FortInfoListResponse>(new FortInfoListRequest()).infoS![0].owner_guild_name;
    }

    /// <summary>
    /// Three guilds are needed here: when Ropes leaves, both a leading and a non-leading guild
    /// remain, and each must get the mail.
    /// </summary>
    [Fact]
    public void AlliedGuildsGetMailWhenGuildLeavesAlliance()
    {
        Make("Rowan");
        Ally();
        Make("Bram");
        Apply("Bram", Own("Rowan"));
        Assert.Equal(GAMEAPIRESULT_OK, Answer("Rowan", isWelcome: true, "Bram"));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<SiegeAllianceReleaseResponse>("Bram", new SiegeAllianceReleaseRequest(0, 0)));
        foreach (var name in (string[])["Rowan", "Suli"])
            Assert.Equal("Ropes has left your alliance.", Of(name).Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.GmPerson)).infoS![0].messsage);
    }

    // When a guild accepts another one into its alliance, its own open request to a third alliance is withdrawn. Otherwise it might leave
    // its new ally behind.
    [Fact]
    public void AcceptingGuildIntoAllianceWithdrawsApplicationToAnotherAlliance()
    {
        foreach (var name in (string[])["Rowan", "Suli", "Bram"])
        {
            Make(name);
            Ask<SiegeRecuitFlgOnOffResponse>(name, new SiegeRecuitFlgOnOffRequest());
        }
        Assert.Equal([GAMEAPIRESULT_OK, GAMEAPIRESULT_OK], [Apply("Suli", Own("Bram")), Apply("Rowan", Own("Bram"))]);
        // Suli may have two applications open at once. Accepting this one must clear both from
        // Bram's list: that of the guest, Kites, and that of the host, Looms.
        Assert.Equal(GAMEAPIRESULT_OK, Apply("Suli", Own("Rowan")));
        Assert.Equal(GAMEAPIRESULT_OK, Answer("Rowan", isWelcome: true));
        Assert.Empty(Of("Bram").Ask<SiegeGetAppListResponse>(new SiegeGetAppListRequest()).infoS!);
    }

    [Fact]
    public void AllianceIsNotAskedByGuildMasterWhomItsLeaderHasBlocked()
    {
        foreach (var name in (string[])["Rowan", "Suli", "Bram"])
            Make(name);
        Ask<SiegeRecuitFlgOnOffResponse>("Rowan", new SiegeRecuitFlgOnOffRequest());
        // Blocking the player Suli keeps the whole guild out. The result is the same as for an
        // alliance that is not recruiting.
        Of("Rowan").Ask<BlackListChangeResponsePacket>(new BlackListChangeRequest(No("Suli"), true));
        Assert.Equal([GAMEAPIRESULT_INVAILD_STATE, GAMEAPIRESULT_OK], [Apply("Suli", Own("Rowan")), Apply("Bram", Own("Rowan"))]);
        Assert.Equal(["Ropes"], Of("Rowan").Ask<SiegeGetAppListResponse>(new SiegeGetAppListRequest()).infoS!.Select(guild => guild.guild_name));
    }

    /// <summary>
    /// Three guilds fill an alliance. After Kites joins Looms, one place and two applications are
    /// left, and once Ropes takes that place, Ilka's guild must be declined.
    /// </summary>
    [Fact]
    public void FullAllianceDeclinesAllOtherApplications()
    {
        Found("Ilka", "Tails");
        foreach (var name in (string[])["Rowan", "Suli", "Bram", "Ilka"])
            Make(name);
        Ask<SiegeRecuitFlgOnOffResponse>("Rowan", new SiegeRecuitFlgOnOffRequest());
        foreach (var name in (string[])["Suli", "Bram", "Ilka"])
            Assert.Equal(GAMEAPIRESULT_OK, Apply(name, Own("Rowan")));
        Assert.Equal(GAMEAPIRESULT_OK, Answer("Rowan", isWelcome: true));
        Assert.Equal(2, Applicants().Length);
        Assert.Equal(GAMEAPIRESULT_OK, Answer("Rowan", isWelcome: true, "Bram"));
        Assert.Empty(Applicants());
        // The pattern gives null when there is no answer and also when the answer is a welcome, so
        // only a refusal from Looms passes.
        Assert.Equal("Looms", Guilds.Of(No("Ilka"))!.AllianceAnswer is { IsWelcome: false } answer ? answer.Alliance : null);

        // An alliance that was already full before such applications were declined.
        Guilds.Of(No("Ilka"))!.AllianceAnswer = null;
        // Adds the application directly, without the checks of a normal request, so the server has
        // to clear it by itself while it steps. The old answer was removed first, so that the
        // refusal found below must be a new one.
        Alliances.Find(Own("Rowan"))!.Applicants.Add(Guilds.Of(No("Ilka"))!.Id);
        for (var i = 0; i < 5; i++)
            Server.Step(1);
        Assert.Empty(Applicants());
        Assert.False(Guilds.Of(No("Ilka"))!.AllianceAnswer!.IsWelcome);

        AllianceData[] Applicants() => Of("Rowan").Ask<SiegeGetAppListResponse>(new SiegeGetAppListRequest()).infoS!;
    }

    /// <summary>
    /// The alliance of Looms ends in three ways while Suli and Bram have applications open. Kites
    /// is declined each time. Ropes is declined only when Looms disbands, because in the other two
    /// cases Looms and Ropes end up together.
    /// </summary>
    [Theory]
    [InlineData("disbands")]
    [InlineData("joins another alliance")]
    [InlineData("merges into another guild")]
    public void AllianceDeclinesOpenApplicationsWhenItEnds(string leadingGuild)
    {
        foreach (var name in (string[])["Rowan", "Suli", "Bram"])
        {
            Make(name);
            Ask<SiegeRecuitFlgOnOffResponse>(name, new SiegeRecuitFlgOnOffRequest());
        }
        Assert.Equal([GAMEAPIRESULT_OK, GAMEAPIRESULT_OK], [Apply("Suli", Own("Rowan")), Apply("Bram", Own("Rowan"))]);
        switch (leadingGuild)
        {
            case "disbands":
                Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildDeleteRespons>("Rowan", new GuildDeleteRequest(0)));
                break;
            case "joins another alliance":
                Apply("Rowan", Own("Bram"));
                Assert.Equal(GAMEAPIRESULT_OK, Answer("Bram", isWelcome: true, "Rowan"));
                break;
            default:
                Ask<GuildMergeChengeRequestFlgResponsePacket>("Bram", new GuildMergeChengeRequestFlgRequestPacket(true));
                Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMergeAskResponsePacket>("Rowan", new GuildMergeAskRequestPacket(Guilds.Of(No("Bram"))!.Id)));
                Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMergeAnswerResponsePacket>("Bram", new GuildMergeAnswerRequestPacket(No("Rowan"), Looms.Id, true)));
                break;
        }
        Assert.Equal("The alliance of Looms has declined to take your guild in.",
            Of("Suli").Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.GmPerson)).infoS![0].messsage);
        // A guild that the other one has joined needs no answer.
        Assert.Equal(leadingGuild == "disbands", Guilds.Of(No("Bram"))!.AllianceAnswer is not null);
    }

    /// <summary>
    /// Call this after Make("Rowan"), as Own has no alliance number to give before that. The
    /// results of the first three requests are not checked, because a failure in them shows up in
    /// the final answer.
    /// </summary>
    void Ally()
    {
        Make("Suli");
        Ask<SiegeRecuitFlgOnOffResponse>("Rowan", new SiegeRecuitFlgOnOffRequest());
        Apply("Suli", Own("Rowan"));
        Assert.Equal(GAMEAPIRESULT_OK, Answer("Rowan", isWelcome: true));
    }

    /// <summary>
    /// The 0 in the request asks for the caller's own alliance. The result is 0 if the guild has
    /// none.
    /// </summary>
    int Own(string name) => Of(name).Ask<SiegeGetAllianceInfoResponse>(new SiegeGetAllianceInfoRequest(0)).info.alli_no;

    ServerApiResult Make(string name) => Ask<SiegeMakeAllianceResponse>(name, new SiegeMakeAllianceRequest());

    ServerApiResult Apply(string name, int alliance) => Ask<SiegeSendAppResponse>(name, new SiegeSendAppRequest(alliance));

    /// <summary>
    /// The guest is named by its leader and turned into the guild's ID, so that player must be in a
    /// guild at this point.
    /// </summary>
    ServerApiResult Answer(string name, bool isWelcome, string guest = "Suli") =>
        Ask<SiegeAnsAppResResponse>(name, new SiegeAnsAppResRequest(isWelcome ? SiegeAnsAppResRequest.Accept : SiegeAnsAppResRequest.Refuse, Guilds.Of(No(guest))!.Id));

    ServerApiResult Write(string name) => Ask<AllianceAllMailResponsePacket>(name, new AllianceAllMailRequestPacket("Pegs", "Bring some."));
}
