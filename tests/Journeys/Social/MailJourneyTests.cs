using GELM;
using static ServerApiResult;

/// <summary>Players can send letters with attachments to each other.</summary>
public sealed class MailJourneyTests : FieldJourney
{
    const int Tea = 1010027;

    readonly Guest _suli;

    public MailJourneyTests()
    {
        EnterField();
        _suli = Invite("Suli");
        Befriend(_suli);
    }

    [Fact]
    public void MailReachesOfflinePlayerAndCanBeAnswered()
    {
        // Reads the letters from the town, so that only the new letter can cause the icon for unread mail.
        Open();
        Choose<Button>("Town");
        Settle();
        Assert.True(Window<MailListContentView>().Tab2.IsOn);
        Click(Window<MailListContentView>().BulkReceiptButton);
        Until(() => Messages.Count == 1, "the gift", seconds: 10);
        Choose<Toggle>("Notices (1)");
        Settle();
        Click(Window<MailListContentView>().BulkReceiptButton);
        Until(() => Messages.Count == 2, "the notices are read", seconds: 10);
        Leave();
        var had = CountOf(Chosen.PlayerNo);
        var no = Chosen.PlayerNo;
        LogOut();
        Assert.Equal(GAMEAPIRESULT_OK, Post(3));

        EnterField();
        Until(() => MenuIconExec.IsExistsIcon(MenuIconDatas.IconKind.Mail), "the icon of new mail", seconds: 20);
        Open();
        Settle();
        Leave();
        Assert.True(MenuIconExec.IsExistsIcon(MenuIconDatas.IconKind.Mail), "What lies in the letter still waits.");
        Open();
        Choose<MailListBar>("For the road");
        var letter = Window<MailDetailContentView>();
        Assert.False(letter.DeleteButton.Interactable);
        Click(letter.ReceiveButton);
        AnswerYes();
        Until(() => CountOf(no) == had + 3, "the tea", seconds: 5);
        Until(() => Scenes.FindComponent<MailDetailWindowController>() is null, "the list", seconds: 5);
        Assert.Equal((Tea, 0), (SentBySuli().src_append_item_no, SentBySuli().appended_item_count));

        Settle();
        Click(Window<MailListContentView>().Object.FindDeep("m_ReplyButton")!.Get<Button>()!);
        var page = Window<MailCreateContentView>();
        Assert.Equal("\n>Still <b>hot</b>.", page.messageInput.inputField.Text);
        page.messageInput.SetText("It was!" + page.messageInput.inputField.Text);
        Click(page.sendButton);
        AnswerYes();
        Until(() => ReceivedBySuli().Length == 1, "the answer", seconds: 5);
        Assert.Equal((no, "For the road", "It was!\n>Still hot."), (ReceivedBySuli()[0].player_no, ReceivedBySuli()[0].title, ReceivedBySuli()[0].messsage));
        Until(() => Scenes.FindComponent<MailCreateContentView>() is null, "the list", seconds: 5);
        Leave();
        Until(() => IsFree, "the field", seconds: 5);
        Assert.False(MenuIconExec.IsExistsIcon(MenuIconDatas.IconKind.Mail));

        // The connection is lost for so long that the server removes the character from the map.
        var reader = OnServer!.Character;
        OnServer.Session.End();
        Server.Presence.Leave(reader);
        Assert.Equal(GAMEAPIRESULT_OK, Post(1));
        Until(() => MenuIconExec.IsExistsIcon(MenuIconDatas.IconKind.Mail), "the icon of what came meanwhile", seconds: 60);
    }

    // The first letter contains more than a bag can carry.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LargeLetterIsEmptiedInPartsAndDoesNotKeepOthersFull(bool takesAll)
    {
        const int wool = 4010021, sent = 1200;
        var letters = Server.Get<Letters>();
        letters.Send(OnServer!.Character, "Tea", "Drink it hot.", [new() { No = Tea, Count = 3 }]);
        var had = CountOf(Chosen.PlayerNo);
        letters.Send(OnServer.Character, "Wool", "It was too heavy for you.", [new() { No = wool, Count = sent }]);
        Open();
        Choose<Button>("Town");
        Settle();

        TakeOut(1);
        var first = Carried();
        var count = first.Sum(pile => pile.Count);
        Assert.InRange(count, 900, 1000);
        Assert.StartsWith($"{new ItemCountPair(wool, sent - count)}\nYour bag is too heavy", Messages[0]);
        Assert.EndsWith($"\n{new ItemCountPair(wool, count)}", Messages[0]);
        Assert.Equal(had + (takesAll ? 3 : 0), CountOf(Chosen.PlayerNo));

        first.ForEach(pile => OnServer.Bag.Take(pile, pile.Count));
        TakeOut(2);
        Assert.Equal(sent, count + Carried().Sum(pile => pile.Count));

        List<Item> Carried() => Server.Items.In((int)InventoryType.BAG, OnServer.Character).FindAll(item => item.No == wool);

        void TakeOut(int times)
        {
            if (takesAll)
                Click(Window<MailListContentView>().BulkReceiptButton);
            else
            {
                Choose<MailListBar>("Wool");
                Click(Window<MailDetailContentView>().ReceiveButton);
                AnswerYes();
            }
            Until(() => Messages.Count == times, "the result", seconds: 30);
            Settle();
        }
    }

    [Theory]
    [InlineData(2010021, 1)]
    [InlineData(4010021, 20)]
    public void TakingOutAllWithFullBagIsQuickWithThousandLetters(int item, int count)
    {
        Fill(InventoryType.BAG);
        Server.Database.Transact(() =>
        {
            for (var n = 0; n < 1000; n++)
                Server.Get<Letters>().Send(OnServer!.Character, "Found", "You could not carry it.", [new() { No = item, Count = count }]);
        });
        Open();
        Choose<Button>("Town");
        Settle();
        Click(Window<MailListContentView>().BulkReceiptButton);
        Until(() => Messages.Count == 1, "the result", seconds: 5);
        Assert.Contains($"{new ItemCountPair(item, 1000 * count)}\nYour bag is", Messages[0]);
    }

    [Fact]
    public void MailRefusedByFullMailboxKeepsTextAndAttachment()
    {
        OnServer!.Bag.Add(Server.Tables.itemData.Find(Tea)!, 5);
        var had = CountOf(Chosen.PlayerNo);
        for (var n = 0; n < 100; n++)
            Server.Database.Run("INSERT INTO letters (kind, sender, receiver, record) VALUES (1, 0, $1, '{}')", _suli.No);
        Write();
        Until(() => Messages.Exists(message => message.Contains("box is full")), "the refusal", seconds: 10);
        Assert.Equal(had, CountOf(Chosen.PlayerNo));
        Until(() => IsFree, "the field", seconds: 5);

        Server.Database.Run("DELETE FROM letters");
        Open();
        Choose<Button>("Friends");
        Choose<Toggle>("Sent (1)");
        Choose<MailListBar>("Tea");
        Click(Window<MailDetailContentView>().EditButton);
        Assert.Equal("Drink it hot.", Window<MailCreateContentView>().messageInput.inputField.Text);
        Leave();
        Leave();
        Leave();

        Write();
        Until(() => ReceivedBySuli().Length == 1, "the letter", seconds: 10);
        Assert.Equal((Tea, 2, had - 2), (ReceivedBySuli()[0].appended_item_no, ReceivedBySuli()[0].appended_item_count, CountOf(Chosen.PlayerNo)));
    }

    [Fact]
    public void UnsentMailDraftIsKeptOnlyForItsCharacter()
    {
        OnServer!.Bag.Add(Server.Tables.itemData.Find(Tea)!, 5);
        Compose();
        UIManager.inst.AllUIDelete();
        Settle();
        GoOn("a notice");
        Travel.Send(OnServer!, Places.At(Server, 10101, 0));
        Until(() => Net.channelFieldNo == 10101 && IsPlaying, "the meadow");
        GoOn("a portal");
        LoseLine();
        GoOn("a broken line");
        Fall();
        Click(Dialog<HomePointReturnDialog>().returnButton);
        AnswerYes();
        Until(() => IsPlaying && !Own.isDead, "the town");
        GoOn("a fall");
        var second = new Guest(Server, OnServer!, (condition, what) => Until(condition, what));
        Until(() => IsOut, "the choice of characters");
        second.Leave();
        var writer = Chosen;
        Chosen = Make("Torvan");
        EnterField();
        Open();
        Choose<Button>("Write");
        var page = Window<MailCreateContentView>();
        Assert.Equal(("", ""), (page.title, page.message));
        LogOut();
        Chosen = writer;
        EnterField();
        GoOn("a second game and another character");

        MailCreateContentView GoOn(string after)
        {
            Open();
            Choose<Button>("Write");
            Settle();
            var page = Window<MailCreateContentView>();
            Assert.Equal((after, "Tea", "Drink it hot."), (after, page.title, page.message));
            Assert.Equal(["Suli", "Dew tea", "x2"],
                new[] { "_toSelectButtonLabel", "_attachItemLabel", "_attachItemAmountLabel" }.Select(name => page.Object.FindDeep(name)!.Get<Text>()!.Value));
            return page;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void MailInterruptedByLostConnectionIsKeptOnlyIfUndelivered(bool hasCome)
    {
        OnServer!.Bag.Add(Server.Tables.itemData.Find(Tea)!, 5);
        var page = Compose();
        Server.Requests.Swallows = (session, request) =>
        {
            if (request is not MailPostRequest)
                return false;
            Server.Requests.Swallows = (_, _) => false;
            if (hasCome)
                Server.Requests.Answer(session, request);
            session.DiscardReplies();
            session.End();
            return true;
        };
        Click(page.sendButton);
        AnswerYes();
        Until(() => !Net.isLogin, "a broken line", seconds: 30);
        Until(() => IsPlaying, "another one", seconds: 60);
        Pass(2);
        Assert.Equal((hasCome ? 1 : 0, hasCome ? 0 : 1), (ReceivedBySuli().Length, MailListData.GetFailedMailNum(MailGroup.SelfSend)));
        Open();
        Choose<Button>("Write");
        Assert.Equal("", Window<MailCreateContentView>().message);
    }

    [Fact]
    public void SendingFailedMailAgainKeepsOtherFailedMail()
    {
        foreach (var title in (string[])["Tea", "Kites"])
            MailMenuWindow.SetConserveMail(MailMenuWindow.ConserveType.Failed, title, "", MailGroup.SelfSend, isAttachmentMail: false);
        Open();
        Choose<Button>("Friends");
        Choose<Toggle>("Sent (2)");
        Choose<MailListBar>("Tea");
        Click(Window<MailDetailContentView>().EditButton);
        var page = Window<MailCreateContentView>();
        // Selecting friends a second time replaces the first selection.
        for (var n = 0; n < 2; n++)
        {
            Click(page.toDropdown);
            Choose<Toggle>("Friends");
            Window<PlayerSelectContentView>();
            Choose<PlayerListCommandCellView>("Suli");
            Click(Window<PlayerSelectContentView>().decideButton);
            Until(() => Scenes.FindComponent<PlayerSelectContentView>() is null, "the letter", seconds: 5);
            Settle();
        }
        Click(page.sendButton);
        AnswerYes();
        Until(() => ReceivedBySuli().Length == 1 && Scenes.FindComponent<MailDetailWindowController>() is null, "the list", seconds: 10);
        Assert.Equal("Kites", MailListData.GetConserveMail(MailGroup.SelfSend).Single().title);
    }

    [Fact]
    public void MailArrivingWhileSentListIsOpenIsMarkedAsNew()
    {
        Open();
        Choose<Button>("Friends");
        Choose<Toggle>("Sent");
        Settle();
        Assert.Equal(GAMEAPIRESULT_OK, Post(1));
        var received = Window<MailListContentView>().Tab1.Object;
        Until(() => received.GetAllBelow<Text>().Exists(text => text.Value == "Received (1)"), "its mark", seconds: 5);
        Leave();
        Until(() => IsFree, "the field", seconds: 5);
        Assert.True(MailNotifyWindow.IsNew(MailNotifyWindow.NotifyType.Friend));
    }

    [Fact]
    public void SelectedRowStaysWithItsLetterWhenNewMailArrives()
    {
        Assert.Equal(GAMEAPIRESULT_OK, Post(2));
        Open();
        Choose<Button>("Friends");
        Settle();
        Input.AttachPad(0);
        Tap(PadAxis.CrossY, -1);
        Rows()[0].Get<Button>()!.Select();
        Assert.Equal(GAMEAPIRESULT_OK, Post(3));
        Until(() => Rows().Count == 2, "the new letter", seconds: 5);
        Tap(PadButton.South);
        Assert.Equal("Dew tea x2", Window<MailDetailContentView>().Object.FindDeep("m_ItemNameText")!.Get<Text>()!.Value);

        List<MailListBar> Rows() => Window<MailListContentView>().Object.GetAllBelow<MailListBar>(withInactive: false);
    }

    void Open()
    {
        Until(() => IsFree, "a free moment", seconds: 10);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.MAIL);
        Window<MailListContentView>();
        // Waits until the notice about the achievement for the first friend is gone, because it covers the first letter.
        Until(() => Scenes.FindComponent<AchieveMessage>() is null, "the end of a notice", seconds: 20);
    }

    void Write()
    {
        Click(Compose().sendButton);
        AnswerYes();
    }

    MailCreateContentView Compose()
    {
        Open();
        Choose<Button>("Write");
        var page = Window<MailCreateContentView>();
        Click(page.sendButton);
        Until(() => Messages[^1].StartsWith("To whom?"), "a question", seconds: 5);
        Settle();
        Click(page.toSelectButton);
        Window<PlayerSelectContentView>();
        Choose<PlayerListCommandCellView>("Suli");
        Click(Window<PlayerSelectContentView>().decideButton);
        Until(() => Scenes.FindComponent<PlayerSelectContentView>() is null, "the letter", seconds: 5);
        Settle();
        Click(page.attachSelectButton);
        Until(() => Scenes.FindComponent<TargetItemSelectController>().Exists() && Scenes.FindComponent<ItemCell>().Exists(), "the bag", seconds: 5);
        Choose<ItemCell>("Dew tea");
        Choose<Button>("OK");
        var count = Dialog<CountInputDialogWithItem>();
        count.countInput.nowCount = 2;
        Click(count.Object.FindDeep("yesButton")!.Get<Button>()!);
        Settle();
        page.titleInput.Text = "Tea";
        page.messageInput.SetText("Drink it hot.");
        return page;
    }

    ServerApiResult Post(int count)
    {
        var item = Server.Items.Add(new() { Owner = _suli.No, Place = (int)InventoryType.BAG, No = Tea, Count = 5 });
        return _suli.Ask<MailPostResponse>(new MailPostRequest
        {
            group = MailGroup.Friend, tgt_no = Chosen.PlayerNo, title = "For the road", message = "Still <b>hot</b>.", item_uid = item.Uid, item_count = count,
        }).result;
    }

    MailInfo SentBySuli() => _suli.Ask<FriendSendMailResponsePacket>(new FriendSendMailRequestPacket { maxCount = 9 }).mailInfos![0];

    MailInfo[] ReceivedBySuli() => _suli.Ask<FriendMailResponsePacket>(new FriendMailRequestPacket { maxCount = 9 }).mailInfos!;

    int CountOf(int owner) => Server.Items.In((int)InventoryType.BAG, owner).Where(item => item.No == Tea).Sum(item => item.Count);
}
