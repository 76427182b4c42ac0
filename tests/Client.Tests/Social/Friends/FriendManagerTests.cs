using static FriendManager;
using static ServerApiResult;

public sealed class FriendManagerTests : FieldTest
{
    readonly FriendManager _manager;

    public FriendManagerTests() => _manager = new SceneObject("managers").Add<FriendManager>();

    [Fact]
    public void ExcessOrBlockedFriendRequestsAreRefusedImmediately()
    {
        server.Answer<BlackListGetRequest>(_ => new BlackListGetResponsePacket { infoS = [new() { charactor_no = 99 }] });
        _manager.StartTask(GameSystem.inst.blackListDatas.GetBlackListInfo());
        Settle();
        Ask(99);
        for (var no = 1; no <= 11; no++)
            Ask(no);
        Assert.Equal(Enumerable.Range(1, 10), _manager.GetApplyList(ApplyKind.Friend).Select(question => question.playerNo));
        Assert.Equal([(99, false), (11, false)], server.Received.OfType<FrinedAnswerRequest>().Select(answer => (answer.target_chara_no, answer.yes)));

        void Ask(int no) => Push(new FriendPromptRespons { charactor_no = no, charactor_name = "Suli" });
    }

    // The local server also sends the ID of the guild master, which other servers leave out.
    [Theory]
    [InlineData("Rowan 7", 7)]
    [InlineData("Rowan", 0)]
    public void OfferToLeadGuildArrivesWithAndWithoutPlayerId(string arguments, int playerNo)
    {
        Push(new CommandPacket("syschatlog", ["notify_new_guild_master_ask", .. arguments.Split(' ')]));
        var offer = Assert.Single(_manager.GetApplyList(ApplyKind.Guild));
        Assert.Equal(("Rowan", playerNo, true), (offer.name, offer.playerNo, offer.guildMasterTrust));
    }

    [Fact]
    public void RepeatedApplicationToGuildReplacesTheEarlierOne()
    {
        foreach (var name in (string[])["Suli", "Ode", "Suli"])
            Push(new CommandPacket("syschatlog", "notify_guild_application", name));
        Assert.Equal(["Ode", "Suli"], _manager.GetApplyList(ApplyKind.Guild).Select(notice => notice.name));
    }

    [Fact]
    public void AnsweredRequestIsNotAnnouncedAnyMore()
    {
        StringTable.SetStringTable(StringTable.TableData.FriendManagerUI2, "{0} asks");
        PagedMessageWindow.Create(null).SetMessageInfo("Hello", "", null);
        Push(new GuildMergePromptResponsePacket { ask_chara_no = 7, ask_chara_name = "Suli", ask_guild_no = 3 });
        Push(new FriendPromptRespons { charactor_no = 8, charactor_name = "Ode" });
        Settle();
        _manager.ApplyListRemoveGuildMerge(7, 3);
        PagedMessageWindow.DestroyWindow();
        Step(3);
        Assert.Contains("Ode", Assert.Single(Ui.Object.GetAllBelow<ApplyMessage>()).Object.GetBelow<Text>()!.Value);
        Step(5 * 60);
        Assert.Empty(Ui.Object.GetAllBelow<ApplyMessage>());
    }

    [Theory]
    [InlineData(GAMEAPIRESULT_OK, true, "[10]")]
    [InlineData(GAMEAPIRESULT_OK, false, "[11]")]
    [InlineData(GAMEAPIRESULT_ALREADY_INVITE, false, "")]
    public void FriendRequestAnswerEndsWaitingAndIsShownOnce(ServerApiResult result, bool isYes, string told)
    {
        StringTable.SetStringTable(StringTable.TableData.FriendManagerUI10, "[10]");
        StringTable.SetStringTable(StringTable.TableData.FriendManagerUI11, "[11]");
        server.Answer<FriendInfoRequestPacket>(_ => new FriendInfoResponsePacket());
        var isOver = false;
        _manager.FriendApply(7, "Suli", "Shall we?", () => isOver = true);
        Settle();
        Push(new FriendAskRespons { charactor_no = 9, result = GAMEAPIRESULT_FAIL });
        Assert.Equal(7, _manager.applyingPlayerNoPlayerNo);
        Push(new FriendAskRespons { charactor_no = 7, result = result, userResult = isYes });
        Settle();
        if (told == "")
            Answer<OkDialog>("button");
        Assert.True(isOver);
        Assert.Null(_manager.applyingPlayerNoPlayerNo);
        Assert.Equal(told, string.Concat(GameSystem.inst.chatDatas.allLogDatas.Select(line => line.message)));
    }

    [Fact]
    public void FriendRequestAnswerIsShownLaterIfPlayerStopsWaiting()
    {
        StringTable.SetStringTable(StringTable.TableData.FriendManagerUI11, "{0} says no");
        server.Answer<GetCharacterProfileRequest>(request => new GetCharacterProfileRespons
        {
            info = new() { character_no = request.character_no, character_name = "<b>Suli" },
        });
        var isOver = false;
        _manager.FriendApply(7, "Suli", "", () => isOver = true);
        Answer<OkDialog>("button");
        Assert.True(isOver);
        Assert.Equal([7], GameSystem.inst.friendDatas.asked);
        Push(new FriendAskRespons { charactor_no = 7, result = GAMEAPIRESULT_OK });
        Settle();
        Assert.Empty(GameSystem.inst.friendDatas.asked);
        Assert.Equal($"{Markup.Escape("<b>Suli")} says no", Assert.Single(GameSystem.inst.chatDatas.allLogDatas).message);
    }

    [Fact]
    public void RepeatedFriendRequestStillShowsAnswer()
    {
        StringTable.SetStringTable(StringTable.TableData.FriendManagerUI10, "{0} is a friend");
        server.Answer<FriendInfoRequestPacket>(_ => new FriendInfoResponsePacket())
            .Answer<GetCharacterProfileRequest>(request => new GetCharacterProfileRespons { info = new() { character_no = request.character_no, character_name = "Suli" } });
        _manager.FriendApply(7, "Suli", "", null);
        Settle();
        Push(new FriendAskRespons { charactor_no = 7, result = GAMEAPIRESULT_ALREADY_INVITE });
        Settle();
        Push(new FriendAskRespons { charactor_no = 7, result = GAMEAPIRESULT_OK, userResult = true });
        Settle();
        Assert.Equal("Suli is a friend", Assert.Single(GameSystem.inst.chatDatas.allLogDatas).message);
        Answer<OkDialog>("button");
    }

    [Fact]
    public void PlayerCanSendFriendRequestAfterDecliningOne()
    {
        Push(new FriendPromptRespons { charactor_no = 7, charactor_name = "Suli" });
        _manager.FriendApply(7, "Suli", "", null);
        Settle();
        Push(new FriendAskRespons { charactor_no = 7, result = GAMEAPIRESULT_ALREADY_INVITE });
        Settle();
        Assert.True(HasOpenQuestion(7));
        _manager.Forget(7);
        Assert.False(HasOpenQuestion(7));
    }

    [Fact]
    public void FriendSearchListsOnlyNearbyPlayersWhoCanBeAsked()
    {
        string[] names = ["GM Odo", "ＧＭ Odo", "Ogma", "Anna", "Friend", "Zoe"];
        server.Answer<FriendInfoRequestPacket>(_ => new FriendInfoResponsePacket { infoS = [new() { inCharaNo = 5 }] })
            .Answer<NearCharacterInfoRequest>(_ => new NearCharacterInfoResponse
            {
                infoS = [.. names.Select((name,
                at) => new NearCharacterInfoResponse.NearCharacterInfo { name = name, player_no = at + 1 })],
            });
        var players = new Friend.FriendSearchContent(ignoreAlreadyFriend: true);
        _manager.StartTask(players.UpdateInfo());
        Settle();
        Assert.Equal("Ogma Anna Zoe", Names());
        players.Sort(PlayerSort.SortType.NAME);
        Assert.Equal("Anna Ogma Zoe", Names());
        players.FilterdCharacterList("a");
        Assert.Equal("Anna Ogma", Names());
        players.FilterdCharacterList("");
        Assert.Equal("Anna Ogma Zoe", Names());

        string Names() => string.Join(' ', Enumerable.Range(0, players.Count).Select(index => players[index].inCharaName));
    }

    // Otherwise the list would change below a finger that presses a row to end the input.
    [Fact]
    public void PlayerListIsFilteredWhileSearchWordIsTyped()
    {
        server.Answer<FriendInfoRequestPacket>(_ => new FriendInfoResponsePacket { infoS = [] })
            .Answer<NearCharacterInfoRequest>(_ => new NearCharacterInfoResponse { infoS = [new() { name = "Bram", player_no = 3 }, new() { name = "Cora", player_no = 4 }] });
        var window = GELM.FriendMenuController.Create(GELM.FriendMenuController.MenuType.NearCharacters);
        Settle();
        var page = window.currentCategoryInfo!.contentView!;
        var field = Part<InputField>(page, "keyWordInputField");
        field.Activate();
        Input.Type("co");
        Settle();
        Assert.True(field.IsEditing);
        Assert.Equal("Cora", Assert.Single(page.Object.GetAllBelow<GELM.CharacterDetailBarBase>(withInactive: false)).Object.GetBelow<Text>()!.Value);
    }
}
