using static ServerApiResult;

namespace LocalServer;

public sealed class MemberTests : GuildTest
{
    [Fact]
    public void FoundingGuildNeedsMoneyLevelAndUniqueName()
    {
        Assert.Equal(1000, PlayerOf("Rowan").Character.Money);
        Assert.Equal(GAMEAPIRESULT_ALREADY_IN_PARTY_OR_GUILD, Found("Rowan", "Others"));
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_LV, Ask<GuildCreateRespons>("Suli", new GuildCreateRequest("Kites", 0)));
        PlayerOf("Suli").Character.Level = 10;
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_MONEY, Ask<GuildCreateRespons>("Suli", new GuildCreateRequest("Kites", 0)));
        Assert.Equal(GAMEAPIRESULT_ALREADY_EXIST_SAME_NAME_GUILD, Found("Suli", "looms"));
        Assert.Equal(GAMEAPIRESULT_ALREADY_EXIST_SAME_NAME_GUILD, Found("Suli", "\uff2c\uff4f\uff4f\uff4d\uff53"));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Found("Suli", "<b>Kites"));
        Assert.Equal(6000, PlayerOf("Suli").Character.Money);
        Assert.Equal(GAMEAPIRESULT_OK, Found("Suli", "Red Kites"));
        Guilds.Of(No("Suli"))!.Points = 5000;
        Assert.Equal(GAMEAPIRESULT_ALREADY_EXIST_SAME_NAME_GUILD, Ask<GuildNameChangeResponsePacket>("Suli", new GuildNameChangeRequestPacket("Red Kites")));
    }

    [Fact]
    public void GuildRanksLimitPermissionsAndSurviveServerCrash()
    {
        Join("Suli");
        Hears("Rowan", "notify_guild_add Suli");
        Join("Bram");
        Assert.Equal("Rowan* Suli Bram", Members("Bram"));

        Assert.Equal(GAMEAPIRESULT_PARTY_PERMISSION_ERROR, Ask<GuildSetSubLeaderResponse>("Suli", new GuildSetSubLeaderRequest(No("Suli"), 1)));
        Assert.Equal(GAMEAPIRESULT_PARTY_PERMISSION_ERROR, Ask<GuildMemberRemoveRespons>("Suli", new GuildMemberRemoveRequest(0, No("Bram"), "")));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildSetSubLeaderResponse>("Rowan", new GuildSetSubLeaderRequest(No("Suli"), 1)));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildPermissionSetRespons>("Suli", new GuildPermissionSetRequest(No("Bram"), true, false)));
        Hears("Bram", "notify_character_changed_guild_permission");
        Assert.Equal(GAMEAPIRESULT_PARTY_PERMISSION_ERROR, Ask<GuildPermissionSetRespons>("Suli", new GuildPermissionSetRequest(No("Rowan"), false, false)));
        Assert.Equal(GAMEAPIRESULT_PARTY_PERMISSION_ERROR, Ask<GuildMemberRemoveRespons>("Rowan", new GuildMemberRemoveRequest(0, No("Rowan"), "")));

        running.Kill();
        foreach (var name in (string[])["Rowan", "Suli", "Bram"])
            Return(name);
        Assert.Equal("Rowan* Suli+ Bram", Members("Rowan"));
        Assert.True(Of("Bram").Ask<GuildPermissionGetRespons>(new GuildPermissionGetRequest(0)).permission_scout);

        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMemberRemoveRespons>("Suli", new GuildMemberRemoveRequest(0, No("Bram"), "<b>Farewell")));
        Hears("Bram", "notify_character_removed_guild Looms");
        Assert.Equal($"You do not belong to Looms any more.\n\nSuli writes:\n{Markup.Escape("<b>Farewell")}",
            Of("Bram").Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.GmPerson)).infoS![0].messsage);
        Assert.Empty(Members("Bram"));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMemberRemoveRespons>("Suli", new GuildMemberRemoveRequest(0, No("Suli"), "")));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildDeleteRespons>("Rowan", new GuildDeleteRequest(0)));
        Assert.Empty(Guilds.All);
    }

    [Fact]
    public void RepeatedGuildInvitationIsRefusedAndBlockedOneIsNotDelivered()
    {
        PlayerOf("Bram").Character.BlackList.Add(No("Rowan"));
        Assert.Equal([GAMEAPIRESULT_OK, GAMEAPIRESULT_ALREADY_INVITE, GAMEAPIRESULT_OK], ((string[])["Suli", "Suli", "Bram"]).Select(name =>
            Ask<GuildInviteAskResponsePacket>("Rowan", new GuildInviteAskRequest(No(name), "Come!"))));
        Assert.Equal(GAMEAPIRESULT_TIMEOUT, Ask<GuildInviteAnswerResponsePacket>("Bram", new GuildInviteAnswerRequest(0, Looms.Id, true)));
        Assert.Null(Of("Bram").Take<GuildInvitePromptResponsePacket>());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void GuildInvitationExpiresWhenSenderLosesPermission(bool isLeaving)
    {
        Join("Suli");
        Looms.Find(No("Suli"))!.IsScout = true;
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildInviteAskResponsePacket>("Suli", new GuildInviteAskRequest(No("Bram"), "Come!")));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildInviteAskResponsePacket>("Rowan", new GuildInviteAskRequest(No("Ilka"), "Come!")));
        Assert.Equal(GAMEAPIRESULT_OK, isLeaving ? Ask<GuildMemberRemoveRespons>("Suli", new GuildMemberRemoveRequest(0, No("Suli"), ""))
            : Ask<GuildPermissionSetRespons>("Rowan", new GuildPermissionSetRequest(No("Suli"), false, false)));
        Assert.Equal([GAMEAPIRESULT_TIMEOUT, GAMEAPIRESULT_OK], ((string[])["Bram", "Ilka"]).Select(name =>
            Ask<GuildInviteAnswerResponsePacket>(name, new GuildInviteAnswerRequest(0, Looms.Id, true))));
    }

    [Fact]
    public void DeputiesHavePowerOnlyOverOrdinaryMembers()
    {
        foreach (var name in (string[])["Suli", "Bram"])
        {
            Join(name);
            Looms.Find(No(name))!.Rank = GuildRank.Deputy;
        }
        Assert.Equal(GAMEAPIRESULT_PARTY_PERMISSION_ERROR, Ask<GuildPermissionSetRespons>("Suli", new GuildPermissionSetRequest(No("Bram"), true, true)));
    }

    [Fact]
    public void GuildLeadershipPassesOnlyWithConsentOfNewLeader()
    {
        Join("Suli");
        Assert.Equal(GAMEAPIRESULT_TIMEOUT, Ask<GuildChangeMasterAnsResponse>("Suli", new GuildChangeMasterAnsRequest(1)));
        Offer();
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildChangeMasterAnsResponse>("Suli", new GuildChangeMasterAnsRequest(0)));
        Hears("Rowan", "notify_new_guild_master_ans_no Suli");
        Offer();
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildChangeMasterAnsResponse>("Suli", new GuildChangeMasterAnsRequest(1)));
        Assert.Equal("Suli* Rowan", Members("Rowan"));

        void Offer()
        {
            Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildChangeMasterAskResponse>("Rowan", new GuildChangeMasterAskRequest(No("Suli"))));
            Hears("Suli", $"notify_new_guild_master_ask Rowan {No("Rowan")}");
        }
    }

    [Fact]
    public void OnlyOneOfTwoMembersCanAcceptGuildLeadership()
    {
        foreach (var name in (string[])["Suli", "Bram"])
        {
            Join(name);
            Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildChangeMasterAskResponse>("Rowan", new GuildChangeMasterAskRequest(No(name))));
        }
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildChangeMasterAnsResponse>("Suli", new GuildChangeMasterAnsRequest(1)));
        Assert.NotEqual(GAMEAPIRESULT_OK, Ask<GuildChangeMasterAnsResponse>("Bram", new GuildChangeMasterAnsRequest(1)));
        Assert.Equal("Suli* Rowan Bram", Members("Bram"));
    }

    [Fact]
    public void GuildMergeCombinesMembersAndPoints()
    {
        Join("Suli");
        Found("Bram", "Kites");
        Looms.Points = 100;
        Guilds.Of(No("Bram"))!.Points = 40;
        Assert.Equal(GAMEAPIRESULT_PARTY_PERMISSION_ERROR, Ask<GuildMergeAskResponsePacket>("Suli", new GuildMergeAskRequestPacket(Guilds.Of(No("Bram"))!.Id)));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMergeAskResponsePacket>("Rowan", new GuildMergeAskRequestPacket(Guilds.Of(No("Bram"))!.Id)));
        var asked = Of("Bram").Wait<GuildMergePromptResponsePacket>();
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMergeAnswerResponsePacket>("Bram", new GuildMergeAnswerRequestPacket(asked.ask_chara_no, asked.ask_guild_no, true)));
        Assert.True(Of("Rowan").Wait<GuildMergeResultNotifiyResponsePacket>().answer);
        Assert.Equal("Bram* Rowan Suli", Members("Suli"));
        Assert.Equal("Looms", Of("Suli").Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.GmPerson)).infoS![0].title);
        var kites = Assert.Single(Guilds.All);
        Assert.Equal(140, kites.Points);
    }

    [Fact]
    public void GuildMergeRequestExpiresWhenLeaderChanges()
    {
        Join("Suli");
        Found("Bram", "Kites");
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMergeAskResponsePacket>("Rowan", new GuildMergeAskRequestPacket(Guilds.Of(No("Bram"))!.Id)));
        var wish = Of("Bram").Wait<GuildMergePromptResponsePacket>();
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMergeAskResponsePacket>("Bram", new GuildMergeAskRequestPacket(Looms.Id)));
        var asked = Of("Rowan").Wait<GuildMergePromptResponsePacket>();
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildInfoSetRespons>("Rowan", new GuildInfoSetRequest(Looms.Id, No("Suli"), null, null)));
        // Rowan founds a new guild. The open request to merge was about his previous guild, and must not apply to the new one.
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMemberRemoveRespons>("Rowan", new GuildMemberRemoveRequest(0, No("Rowan"), "")));
        Assert.Equal(GAMEAPIRESULT_OK, Found("Rowan", "Ropes"));
        Assert.Equal(GAMEAPIRESULT_TIMEOUT,
            Ask<GuildMergeAnswerResponsePacket>("Rowan", new GuildMergeAnswerRequestPacket(asked.ask_chara_no, asked.ask_guild_no, true)));
        Assert.Equal(GAMEAPIRESULT_TIMEOUT, Ask<GuildMergeAnswerResponsePacket>("Bram", new GuildMergeAnswerRequestPacket(wish.ask_chara_no, wish.ask_guild_no, true)));
        Return("Rowan");
        Assert.Equal("Rowan*", Members("Rowan"));
        Assert.Null(Of("Rowan").Take<GuildMergePromptResponsePacket>());
    }

    [Fact]
    public void OnlyOneOfTwoPlayersGetsLastPlaceInGuild()
    {
        while (Guilds.RoomIn(Looms) > 1)
            Looms.Members.Add(new() { No = 1000 + Looms.Members.Count });
        string[] both = ["Suli", "Bram"];
        foreach (var name in both)
            Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildInviteAskResponsePacket>("Rowan", new GuildInviteAskRequest(No(name), "Come!")));
        foreach (var name in both)
            Of(name).Send(new GuildInviteAnswerRequest(No("Rowan"), Looms.Id, true));
        var answers = both.Select(name => Of(name).Wait<GuildInviteAnswerResponsePacket>().result).Order();
        Assert.Equal([GAMEAPIRESULT_OK, GAMEAPIRESULT_TOO_MANY_AMOUNT], answers);
        Assert.Single(both, name => Guilds.Of(No(name)) == Looms);
    }

    [Fact]
    public void TextsOfGuildKeepTheirLinesButNotManyBlankOnes()
    {
        const string lines = "Welcome!\nBring tea.\n\n \n\nAnd cups.\n\n\n", kept = "Welcome!\nBring tea.\n\nAnd cups.";
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildInfoSetRespons>("Rowan", new GuildInfoSetRequest(Looms.Id, 0, null, lines)));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMessagePostResponse>("Rowan", new GuildMessagePostRequest(lines)));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildRecruitSetRespons>("Rowan", new GuildRecruitSetRequest { amount = 1, lv_max = 99, message = lines }));
        Assert.Equal([kept, kept, kept], [Looms.Notice, Looms.Board[0].Text, Looms.Recruit.Message]);
    }

    [Fact]
    public void GuildApplicantIsAcceptedOrRefusedAndNotified()
    {
        Assert.Equal(GAMEAPIRESULT_RECRUITMENT_STATE, Apply("Suli"));
        var recruit = new GuildRecruitSetRequest
        {
            amount = 3, lv_min = 1, lv_max = 99, message = "Who dares?", policy = 2, min_fight_power = 1, max_fight_power = 999999,
        };
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildRecruitSetRespons>("Rowan", recruit));
        Assert.Equal("Who dares?", Assert.Single(Of("Suli").Ask<GuildRecruitListRespons>(new GuildRecruitListRequestOrder(0, true, true)).infoS!).message);
        Assert.Equal(GAMEAPIRESULT_OK, Apply("Suli"));
        Assert.Equal(GAMEAPIRESULT_USER_DUPLICATE_ENTRY, Apply("Suli"));
        Hears("Rowan", "notify_guild_application Suli");
        Return("Rowan");
        Hears("Rowan", "notify_guild_application Suli");
        Assert.Equal("Suli", Assert.Single(Of("Rowan").Ask<GuildApplicationListRespons>(new GuildApplicationListRequest(0)).infoS!).name);
        Assert.Empty(Of("Suli").Ask<GuildApplicationListRespons>(new GuildApplicationListRequest(Looms.Id)).infoS!);
        Assert.Equal(GAMEAPIRESULT_APPLICATION_STATE, Ask<GuildMemberAddRespons>("Rowan", new GuildMemberAddRequest(0, No("Bram"))));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMemberAddRespons>("Rowan", new GuildMemberAddRequest(0, No("Suli"))));
        Assert.True(Of("Suli").Ask<GuildApplicationGetRespons>(new GuildApplicationGetRequest(0)).last_result);
        Assert.Equal(GAMEAPIRESULT_APPLICATION_STATE, Ask<GuildApplicationSetRespons>("Suli", new GuildApplicationSetRequest(0, false, 0, null)));

        Assert.Equal(GAMEAPIRESULT_OK, Apply("Bram"));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildApplicationRefuseRespons>("Rowan", new GuildApplicationRefuseRequest(0, No("Bram"))));
        Of("Bram").Wait<CommandPacket>(news => news.command == "guild_name_update");
        Assert.False(Of("Bram").Ask<GuildApplicationGetRespons>(new GuildApplicationGetRequest(0)).last_result);

        // A player also cannot join a guild if blocked by a member who may accept applications.
        Assert.Equal(GAMEAPIRESULT_OK, Apply("Bram"));
        Assert.Equal(GAMEAPIRESULT_OK, Of("Rowan").Ask<BlackListChangeResponsePacket>(new BlackListChangeRequest(No("Bram"), true)).result);
        Assert.False(Of("Bram").Ask<GuildApplicationGetRespons>(new GuildApplicationGetRequest(0)).last_result);
        Of("Rowan").TakeAll();
        Assert.Equal(GAMEAPIRESULT_OK, Apply("Bram"));
        Assert.False(Of("Bram").Ask<GuildApplicationGetRespons>(new GuildApplicationGetRequest(0)).last_result);
        Assert.Null(Of("Rowan").Take<CommandPacket>(news => news.all_args.Contains("Bram", StringComparison.Ordinal)));

        // When players found a guild, their application to another guild is withdrawn.
        Assert.Equal(GAMEAPIRESULT_OK, Apply("Ilka"));
        Assert.Equal(GAMEAPIRESULT_OK, Found("Ilka", "Kites"));
        Assert.Empty(Of("Rowan").Ask<GuildApplicationListRespons>(new GuildApplicationListRequest(0)).infoS!);

        // When a guild is dissolved, players with an open application to it are told immediately.
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildDeleteRespons>("Ilka", new GuildDeleteRequest(0)));
        Assert.Equal(GAMEAPIRESULT_OK, Apply("Ilka"));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMemberRemoveRespons>("Suli", new GuildMemberRemoveRequest(0, No("Suli"), "")));
        Of("Ilka").TakeAll();
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildDeleteRespons>("Rowan", new GuildDeleteRequest(0)));
        Of("Ilka").Wait<CommandPacket>(news => news.command == "guild_name_update");

        ServerApiResult Apply(string name) => Ask<GuildApplicationSetRespons>(name, new GuildApplicationSetRequest(0, true, Looms.Id, null));
    }

    [Fact]
    public void OnlyGuildMembersCanReadGuildChatHistory()
    {
        Join("Suli");
        foreach (var line in (string[])["One", "Two", "Three"])
            Of("Suli").Send(new ChatRequestPacket(0, " ", line, ChatType.GUILD));
        Of("Rowan").Wait<ChatResponsePacket>(line => line.inMessage == "Three");
        var page = Read("Rowan", 0);
        Assert.Equal(("Three Two", true), (Words(page), page.isDataContinue));
        Assert.Equal("One", Words(Read("Rowan", page.chatHistoryInfo![^1].chatHistoryNo)));
        Assert.Empty(Read("Bram", 0).chatHistoryInfo!);

        ChatLogGetResponsePacket Read(string name, long from) => Of(name).Ask<ChatLogGetResponsePacket>(new ChatLogGetRequestPacket(ChatType.GUILD, Looms.No, from, 2));
        static string Words(ChatLogGetResponsePacket page) => string.Join(' ', page.chatHistoryInfo!.Select(line => line.message));
    }

    [Fact]
    public void GuildPushMessageIsSentOnlyByLeaderAndOnlyToMembers()
    {
        Join("Suli");
        Of("Suli").Send(new PushNotificationGuildMessageRequestPacket { message = "Me!", guildId = Looms.Id });
        Of("Rowan").Ask<PushNotificationGuildMessageResponsePacket>(new PushNotificationGuildMessageRequestPacket { message = "Tea!", guildId = Looms.Id });
        Hears("Suli", $"notify_friend_message {No("Rowan")} Rowan Tea!");
        Assert.Null(Of("Rowan").Take<CommandPacket>(news => news.all_args.Contains("Me!", StringComparison.Ordinal)));
    }

    [Fact]
    public void GuildMessageReachesAllExceptMemberWhoBlockedLeader()
    {
        Join("Suli");
        Of("Suli").Ask<BlackListChangeResponsePacket>(new BlackListChangeRequest(No("Rowan"), true));
        Of("Rowan").Ask<PushNotificationGuildMessageResponsePacket>(new PushNotificationGuildMessageRequestPacket { message = "Tea!", guildId = Looms.Id });
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuilAllMailResponsePacket>("Rowan", new GuildAllMailRequestPacket("Tea", "Who comes?")));
        Assert.Empty(Of("Suli").Ask<GuildMailResponsePacket>(new GuildMailRequestPacket { maxCount = 9 }).mailInfos!);
        Assert.Null(Of("Suli").Take<CommandPacket>(news => news.all_args.Contains("Tea!", StringComparison.Ordinal) || news.all_args.Contains("mail", StringComparison.Ordinal)));
        Assert.Single(Of("Rowan").Ask<GuildSendMailResponsePacket>(new GuildSendMailRequestPacket { maxCount = 9 }).mailInfos!);
    }

    [Fact]
    public void FullMailboxOfMemberDoesNotStopGuildMail()
    {
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_AMOUNT, Ask<GuilAllMailResponsePacket>("Rowan", new GuildAllMailRequestPacket("Hello?", "Nobody is here yet.")));
        Join("Suli");
        Join("Bram");
        for (var n = 1; n <= 101; n++)
            Assert.Equal(GAMEAPIRESULT_OK, Ask<GuilAllMailResponsePacket>("Rowan", new GuildAllMailRequestPacket($"{n}", "Tea!")));
        var letters = Of("Suli").Ask<GuildMailResponsePacket>(new GuildMailRequestPacket { maxCount = 100 }).mailInfos!;
        Assert.Equal((100, "101", "2"), (letters.Length, letters[0].title, letters[^1].title));
        var sent = Of("Rowan").Ask<GuildSendMailResponsePacket>(new GuildSendMailRequestPacket { maxCount = 2 }).mailInfos!;
        Assert.Equal(["101", "100"], sent.Select(letter => letter.title));
        Assert.Empty(Of("Rowan").Ask<GuildSendMailResponsePacket>(new GuildSendMailRequestPacket { fromIndex = 100, maxCount = 9 }).mailInfos!);
    }

    [Fact]
    public void NobodyPushesOutWhatOthersHaveWritten()
    {
        Join("Suli");
        Join("Bram");
        Ask<GuildSetSubLeaderResponse>("Rowan", new GuildSetSubLeaderRequest(No("Bram"), 1));
        Ask<GuilAllMailResponsePacket>("Rowan", new GuildAllMailRequestPacket("Rules", ""));
        Ask<MailModifyResponse>("Suli", new MailModifyRequest { group = MailGroup.Guild, id = Letters()[0].mail_no, protected_flg = true });
        Of("Suli").Ask<MobfieldOutResponse>(new MobfieldOutRequest());
        Write("Bram", "Meeting");
        for (var n = 1; n <= 200; n++)
            Write("Rowan", $"{n}");
        Assert.Equal(["2", "Meeting"], Looms.Board.Select(entry => entry.Text).TakeLast(2));
        Assert.Equal(["Meeting", "102"], Server.Characters.Find(No("Suli"))!.FriendNotes.Select(note => note.Message).Take(2));
        Return("Suli");
        Assert.Equal(["103", "Meeting", "Rules"], Letters().Select(letter => letter.title).TakeLast(3));

        MailInfo[] Letters() => Of("Suli").Ask<GuildMailResponsePacket>(new GuildMailRequestPacket { maxCount = 100 }).mailInfos!;

        void Write(string name, string text)
        {
            Ask<GuildMessagePostResponse>(name, new GuildMessagePostRequest(text));
            Ask<GuilAllMailResponsePacket>(name, new GuildAllMailRequestPacket(text, ""));
            Of(name).Ask<PushNotificationGuildMessageResponsePacket>(new PushNotificationGuildMessageRequestPacket { message = text, guildId = Looms.Id });
        }
    }

    [Fact]
    public void DeletingGuildLeaderPromotesDeputy()
    {
        Join("Suli");
        Join("Bram");
        Ask<GuildSetSubLeaderResponse>("Rowan", new GuildSetSubLeaderRequest(No("Bram"), 1));
        foreach (var name in (string[])["Bram", "Rowan"])
            Of(name).Ask<MobfieldOutResponse>(new MobfieldOutRequest());
        Of("Rowan").Ask<CharaDelResponse>(new CharaDelRequest(No("Rowan")));
        Assert.Equal("Bram* Suli", Members("Suli"));
        // The new master was offline, and is informed by letter.
        Return("Bram");
        Assert.Equal("Looms", Of("Bram").Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.GmPerson)).infoS![0].title);
    }

    [Fact]
    public void OnlyGuildLeaderCanChangeGuildIcon()
    {
        const string picture = "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==";
        Join("Suli");
        Assert.False(Upload("Suli", "guild_icon.png"));
        Assert.True(Upload("Rowan", "guild_icon.png"));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Ask<GuildImageUploadedRespons>("Rowan", new GuildImageUploadedRequest()));
        Assert.True(Upload("Rowan", "guild_icon.png"));
        Assert.True(Upload("Rowan", "guild_overhead_icon.png"));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildImageUploadedRespons>("Rowan", new GuildImageUploadedRequest()));
        var folder = Of("Bram").Ask<GuildCdnPathRespons>(new GuildCdnPathRequest(Looms.Id)).path;
        Assert.Equal(200, running.Ask($"pictures/{folder}/guild_overhead_icon.png").status);
        Assert.Equal(GAMEAPIRESULT_PARTY_PERMISSION_ERROR, Ask<GuildImageCancelUploadedRespons>("Suli", new GuildImageCancelUploadedRequest()));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildImageCancelUploadedRespons>("Rowan", new GuildImageCancelUploadedRequest()));
        Assert.Equal(404, running.Ask($"pictures/{folder}/guild_icon.png").status);
        // Each change makes the clients of all members send several requests, so removing no icon must not count as one.
        Of("Suli").TakeAll();
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildImageCancelUploadedRespons>("Rowan", new GuildImageCancelUploadedRequest()));
        Of("Suli").Ask("GetSrvTime");
        Assert.Null(Of("Suli").Take<CommandPacket>(command => command.command == "guild_name_update"));

        bool Upload(string name, string file)
        {
            var account = Of(name).Account;
            return running.Ask("ImageUpload/post_at_guild/", ("dravono_id", account.id), ("dravono_token", account.token), ("character_no", $"{No(name)}"),
                ("guild_no", $"{Looms.Id}"), ("image_name", file), ("attachment", picture)).text.Contains("true", StringComparison.Ordinal);
        }
    }
}
