public class ChatLogTests : HudTest
{
    static ChatDatas Lines => game.chatDatas;

    string Shown()
    {
        Step(3);
        var lines = Part<ScrollView>("Lines").Content!.Object.Children.Where(line => line.Active);
        return string.Join('|', lines.Select(line => line.Get<ChatLogCell>()!.chatElement!.message));
    }

    static void Hear(ChatType type, params string[] lines)
    {
        foreach (var line in lines)
            Chat.AddMessage(default, "Suli", line, type, 5, false, 0);
    }

    [Fact]
    public void ChatChannelsCanBeHiddenAndShownAgain()
    {
        Hear(ChatType.SAY, "near");
        Hear(ChatType.SHOUT, "far");
        NetManager.ShowChatLine("news");
        Assert.Equal("near|far", Shown());
        Click(screen.Object.GetAllBelow<ChatFilterButton>().Find(button => button.type == ChatType.SHOUT)!);
        Assert.Equal("near", Shown());
        Lines.SetDispMask(ChatType.ALL);
        Assert.Equal("near|far|news", Shown());
    }

    [Fact]
    public void ClosedChatLogShowsPlayerMessagesAsNotifications()
    {
        Hear(ChatType.SAY, "seen");
        screen.chatLog.logDrawerControl.CloseStart();
        Settle();
        Hear(ChatType.SAY, "over here");
        NetManager.ShowChatLine("news");
        Settle();
        var told = Assert.Single(InformTextWindow.instance.Object.FindDeep("parentTrans")!.Children, line => line.Active);
        Assert.EndsWith(">Suli:over here</color>", told.GetBelow<Text>()!.Value);
    }

    [Fact]
    public void OldChatMessagesAreRemovedAtLimit()
    {
        Hear(ChatType.SAY, [.. Enumerable.Range(0, 60).Select(i => $"{i}")]);
        Assert.StartsWith("10|11|", Shown());
    }

    [Fact]
    public void BlockedPlayerDoesNotPushOtherMessagesOutOfHistory()
    {
        const int Friend = 5, Blocked = 9, Newest = 200;
        GlobalResources.instance.constData.Fill(["EnableChatLogHistory", "True"]);
        own.guildNo = 3;
        server.Answer<BlackListGetRequest>(_ => new BlackListGetResponsePacket { infoS = [new() { charactor_no = Blocked }] })
            .Answer<ChatLogGetRequestPacket>(request =>
            {
                var from = request.loadStartHistoryNo == 0 ? Newest : (int)request.loadStartHistoryNo - 1;
                var lines = Enumerable.Range(0, request.dataCount).Select(n => from - n).Where(no => no > 0).ToArray();
                return new ChatLogGetResponsePacket
                {
                    result = ServerApiResult.GAMEAPIRESULT_OK,
                    isDataContinue = lines[^1] > 1,
                    chatHistoryInfo = [.. lines.Select(no => new ChatLogHistoryInfo { chatHistoryNo = no, characterNo = no < 10 ? Friend : Blocked, message = $"{no}" })],
                };
            });
        game.StartTask(game.blackListDatas.GetBlackListInfo());
        Step(3);
        Lines.ChatHistoryUpdate();
        Step(20);
        Assert.Equal("1 2 3 4 5 6 7 8 9", string.Join(' ', Lines.allLogDatas.Select(line => line.message)));
    }

    [Fact]
    public void SimultaneousChatMessagesKeepOrderAfterMapChange()
    {
        GlobalResources.instance.constData.Fill(["EnableChatLogHistory", "True"]);
        Hear(ChatType.SAY, [.. Enumerable.Range(0, 20).Select(i => $"{i}")]);
        var before = Shown();
        Lines.ChatHistoryUpdate();
        Assert.Equal(before, Shown());
    }

    [Fact]
    public void GuildChatCannotBeSelectedWithoutGuild()
    {
        Lines.SetRemarkType(ChatType.GUILD);
        Assert.Equal(ChatType.SAY, Lines.remarkType);
        own.guildName = "Weavers";
        Lines.SetRemarkType(ChatType.GUILD);
        Assert.Equal(ChatType.GUILD, Lines.remarkType);
    }

    [Fact]
    public void QuickChatPhraseHasFiveSecondCooldown()
    {
        game.fixedChatMessageList.SaveAll(["Hello!"]);
        var cell = screen.Object.GetAllBelow<FixedChatCell>()[0];
        void Say()
        {
            Click(Part<DrawerControl>("Phrases").Object.FindDeep("Opener")!.Get<Button>()!);
            Settle();
            Click(cell);
            Settle();
        }
        Say();
        Say();
        Assert.Equal(["Hello!"], server.Received.OfType<ChatRequestPacket>().Select(line => line.outMessage));
        Assert.False(cell.buttonEnable);
        GameLoop.Step(5.1);
        Step(2);
        Assert.True(cell.buttonEnable);
    }

    [Fact]
    public void SayButtonOpensInputAndSendsMessage()
    {
        Click(Part<Button>("Say"));
        Settle();
        Assert.False(UIManager.MainUIVisible);
        InputField.Edited!.Text = "Wait <b>for me</b>";
        Tap(KeyCode.Return);
        Settle();
        Assert.Equal("Wait for me", Assert.Single(server.Received.OfType<ChatRequestPacket>()).outMessage);
        Assert.True(UIManager.MainUIVisible);
    }
}
