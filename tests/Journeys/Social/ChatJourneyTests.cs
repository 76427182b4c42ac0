/*
 * Tests chat between a real client and guests who speak to the server directly: whispers, shouts,
 * party lines, the chat log and chat rooms. Lines the player writes go through the dialogs and are
 * checked by what a guest receives; lines from guests are checked with Hears in the client's log.
 * The remark type held in chatDatas decides which dialog opens and where a line goes, so tests set
 * it before they open one. Several tests leave text unsent on purpose, to see that it survives.
 */
using ChatRoom;
using GELM;

/// <summary>Players can chat with each other, both nearby and across maps.</summary>
public sealed class ChatJourneyTests : FieldJourney
{
    /// <summary>
    /// xUnit creates a new instance for each test, so each one starts in the field.
    /// </summary>
    public ChatJourneyTests() => EnterField();

    /// <summary>
    /// Searches all logged lines for an exact match, whether or not the log's filter shows them.
    /// </summary>
    static bool Hears(string line) => GameSystem.inst.chatDatas.allLogDatas.Any(said => said.message == line);

    [Fact]
    public void PrivateMessageArrivesOrReportsOfflineRecipient()
    {
        var suli = Invite("Suli");
        Befriend(suli);
        suli.Whisper("Psst!", Own.playerNo);
        Until(() => Hears("Psst!"), "a whisper", seconds: 5);

        GameSystem.inst.chatDatas.SetRemarkType(ChatType.WHIS);
        var dialog = BeginWhisper();
        // The friend who wrote last is already selected as the recipient.
        Assert.True(dialog.yesButton.IsInteractable);
        Click(dialog.friendButton);
        Click(Dialog<PlayerSelectWindow>().Object.FindDeep("okButton")!.Get<Button>()!);
        Send("What is it?");
        Assert.Equal(ChatType.WHIS, suli.Wait<ChatResponsePacket>(line => line.inMessage == "What is it?").inChatType);

        // The friend has logged out, but a dialog that was opened before still offers this friend as the recipient.
        suli.Ask<MobfieldOutResponse>(new MobfieldOutRequest());
        BeginWhisper();
        Send("Where are you?");
        Until(() => Scenes.FindComponents<Text>().Exists(text => text.Value == "Suli is not here right now."), "the truth", seconds: 5);
        // A line that was not delivered must not look sent in the player's own log.
        Assert.False(Hears("Where are you?"));

        // The friend logs in again, but the player's friend list still shows them as offline.
        Pass(31);
        // The refused line is still in the input field, so the player need not type it again.
        Assert.Equal("Where are you?", BeginWhisper().Object.FindDeep("inputField")!.Get<InputField>()!.Text);
        suli.ComeBack();
        Send("There you are!");
        suli.Wait<ChatResponsePacket>(line => line.inMessage == "There you are!");

        // A private message to a player who is changing maps is delivered on the next map.
        GoElsewhere();
        // GoElsewhere returns while the player is on no map, which is exactly when this whisper
        // has to be sent.
        suli.Whisper("Wait for me!", Own.playerNo);
        Until(() => IsPlaying && Hears("Wait for me!"), "a late whisper");
        // Single also rules out a second copy, delivered both before and after the change of map.
        Assert.Single(GameSystem.inst.chatDatas.allLogDatas, said => said.message == "Wait for me!");
    }

    /// <summary>
    /// Types half a line, changes the channel or the recipient, and types the rest. Because Type
    /// sends keys to whatever has the focus, the whole line arrives only if both the text and the
    /// focus return to the input field.
    /// </summary>
    [Fact]
    public void TypedChatTextIsKeptWhenChannelOrRecipientChanges()
    {
        var suli = Invite("Suli");
        Befriend(suli);
        Press(KeyCode.T, 0.05);
        Dialog<ChatInputDialog>();
        Type("Who comes ");
        Click(Dialog<ChatInputDialog>().Object.GetBelow<DropDown>()!);
        Choose<Toggle>("Shout");
        Type("along?");
        Press(KeyCode.Return, 0.05);
        Assert.Equal(ChatType.SHOUT, suli.Wait<ChatResponsePacket>(line => line.inMessage == "Who comes along?").inChatType);

        suli.Whisper("Where to?", Own.playerNo);
        Until(() => Hears("Where to?"), "a whisper", seconds: 5);
        GameSystem.inst.chatDatas.SetRemarkType(ChatType.WHIS);
        BeginWhisper();
        Type("To the ");
        Click(Dialog<FriendChatInputDialog>().friendButton);
        Click(Dialog<PlayerSelectWindow>().Object.FindDeep("okButton")!.Get<Button>()!);
        // The rest may be typed only when the player selection has closed and this dialog is back.
        Dialog<FriendChatInputDialog>();
        Type("mill");
        Press(KeyCode.Return, 0.05);
        suli.Wait<ChatResponsePacket>(line => line.inMessage == "To the mill");
    }

    [Fact]
    public void EscapeKeyClosesChatDialogAtOnceAndNothingElse()
    {
        Press(KeyCode.T, 0.05);
        Dialog<ChatInputDialog>();
        Settle();
        Type("No");
        Press(KeyCode.Escape, 0.1);
        Until(() => Scenes.FindComponent<ChatInputDialog>() is null, "the end of the dialog", seconds: 2);
        Settle();
        // The key that closes the dialog must have no second effect, such as hiding the main UI or
        // raising a question.
        Assert.True(UIManager.MainUIVisible);
        Assert.Empty(Scenes.FindComponents<YesNoDialog>());
    }

    /// <summary>
    /// Suli's leaving ends the party while a line to it is still being written. Mirel was never a
    /// member, so she is the witness that the line does not slip out to bystanders.
    /// </summary>
    [Fact]
    public void PartyMessageIsNotSentToOthersWhenPartyEnds()
    {
        var suli = Invite("Suli");
        var mirel = Invite("Mirel");
        suli.Send(new PartyInviteAskRequest(Own.playerNo, ""));
        Until(() => FriendManager.m_inst!.GetApplyList(FriendManager.ApplyKind.Party).Count > 0, "an invitation", seconds: 5);
        CommonApi.AnswerPartyInviteStart(_ => { }, suli.No, true);
        Until(() => PartyManager.inst!.memberInfoS.Length > 0, "the party", seconds: 15);
        GameSystem.inst.chatDatas.SetRemarkType(ChatType.PARTY);
        Write("The key lies below the lamp.");
        suli.Send(new PartyLeaveRequest());
        Until(() => PartyManager.inst!.memberInfoS.Length == 0, "the end of the party", seconds: 15);
        // The first click must send nothing and keep the text, because its audience has changed
        // since it was written.
        Click(Dialog<ChatInputDialog>().yesButton);
        Settle();
        Assert.Equal("The key lies below the lamp.", Line.Text);
        Assert.Empty(mirel.Heard<ChatResponsePacket>());
        // A second click is the player's own decision, and now the line goes to those nearby.
        Click(Dialog<ChatInputDialog>().yesButton);
        mirel.Wait<ChatResponsePacket>(line => line.inMessage == "The key lies below the lamp.");
    }

    [Fact]
    public void UnsentChatMessageIsKeptOnlyForSameCharacter()
    {
        // The line is only written here, never sent. It must outlast a fall and a lost connection,
        // but not a change to another character.
        Write("Help me!");
        Fall();
        Until(() => Scenes.FindComponent<ChatInputDialog>() is null, "the fall", seconds: 5);
        Click(Dialog<HomePointReturnDialog>().returnButton);
        AnswerYes();
        Until(() => IsPlaying && !Own.isDead && IsFree, "the town");
        // Null opens the dialog without touching its text, so what is read next is what the client
        // had kept.
        Write(null);
        Assert.Equal("Help me!", Line.Text);
        LoseLine();
        Write(null);
        Assert.Equal("Help me!", Line.Text);
        LogOut();
        Chosen = Make("Torvan");
        EnterField();
        Write(null);
        Assert.Equal("", Line.Text);
    }

    [Fact]
    public void ClickingNotificationWhileTypingKeepsChatText()
    {
        var suli = Invite("Suli");
        Write("Wait a m");
        suli.Send(new PartyInviteAskRequest(Own.playerNo, ""));
        Until(() => Scenes.FindComponent<ApplyMessage>() is not null, "a notice", seconds: 20);
        Pass(1);
        Click(Scenes.FindComponent<ApplyMessage>()!.Object.GetAllBelow<Button>()[0]);
        Window<ApplyCheckContentView>();
        // The notice has opened a full window over the field, which takes the chat dialog away.
        Assert.False(UIManager.MainUIVisible);
        Leave();
        Until(() => IsFree, "the field", seconds: 5);
        Write(null);
        Assert.Equal("Wait a m", Line.Text);
    }

    [Fact]
    public void ChatLogCanBeFilteredAndOmitsBlockedPlayers()
    {
        var suli = Invite("Suli");
        suli.Whisper("Psst!", Own.playerNo);
        Until(() => Hears("Psst!"), "a whisper", seconds: 5);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.CHAT_LOG);
        Window<ChatLogContentView>();
        var whisper = Scenes.FindComponents<ChatDetailLogCell>().Find(cell => cell.chatElement?.message == "Psst!")!;
        Assert.True(whisper.Object.ActiveInHierarchy);
        Click(whisper.profileButton);
        Window<ProfileContentView>();
        Leave();
        Window<ChatLogContentView>().Object.Get<ChatLogController>()!.contentView.pullDownMenu.OpenStart();
        Choose<Toggle>("Whisper");
        // The same cell is checked, not looked up again: filtering hides it, whereas blocking
        // below removes it.
        Assert.False(whisper.Object.Active);
        Assert.DoesNotContain(GameSystem.inst.chatDatas.displayDatas, line => line.message == "Psst!");
        // Puts the filter back, so the whisper is shown when the log is opened again.
        Choose<Toggle>("Whisper");
        Leave();

        // When a player is blocked from the chat log, their messages are removed from the log.
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.CHAT_LOG);
        Window<ChatLogContentView>();
        // The reopened log has new cells, so the earlier reference cannot be used any more.
        whisper = Scenes.FindComponents<ChatDetailLogCell>().Find(cell => cell.chatElement?.message == "Psst!")!;
        Click(whisper.profileButton);
        Window<ProfileContentView>();
        Choose<Button>("Actions");
        Act("Block this player");
        AnswerYes();
        Until(() => !whisper.Exists(), "silence", seconds: 5);
    }

    [Fact]
    public void ChatRoomLeaderCanAdmitAndRemoveMembers()
    {
        var suli = Invite("Suli");
        // The level is raised on the server and the client must have heard of it before a room is
        // founded. The other room test raises its founder to 5 as well.
        OnServer!.Character.Level = 5;
        OnServer.ShowStatus();
        Until(() => Own.playerStatus.level == 5, "level 5", seconds: 5);
        OpenRooms();
        Choose<Button>("Open a room");
        var page = Window<ChatRoomCreateContentView>();
        page.passwordInput.Text = "kite";
        Click(page.execButton);
        AnswerYes();
        Until(() => ChatRoomManager.Instance.IsRoomLeader && IsFree, "an own room", seconds: 5);

        // An empty search text finds the room, and Single makes sure that founding it created just
        // one.
        var room = Assert.Single(suli.Ask<ChatGroupListResponsePacket>(new ChatGroupListRequest("")).chatGroupInfo!);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, suli.Ask<ChatGroupJoinResponsePacket>(new ChatGroupJoinRequest(room.groupNo, "kite")).result);
        Until(() => Scenes.FindComponents<Text>().Exists(text => text.Value == "Suli has come into the chat room."), "the news", seconds: 5);
        suli.Say("Is it up?", ChatType.CHAT_ROOM);
        Until(() => Hears("Is it up?"), "a line in the room", seconds: 5);

        // A chat room that searches for members again keeps its password.
        OpenRooms();
        Choose<Button>("Stop looking");
        // The same button first stops the search for members and then starts it again, so the
        // expected state goes from false to true.
        foreach (var isOpen in (bool[])[false, true])
        {
            Click(Window<ChatRoomCreateContentView>().execButton);
            Until(() => ChatRoomManager.Instance.IsRecruiting == isOpen, isOpen ? "an open room" : "a closed one", seconds: 5);
            Settle();
        }
        // If a member leaves, another player can join.
        suli.Ask<ChatGroupLeaveResponsePacket>(new ChatGroupLeaveRequest(room.groupNo));
        // The free places are one below the maximum when only the leader is left.
        Until(() => Window<ChatRoomCreateContentView>().amountCountInput.nowCount == ChatRoomManager.MAX_MEMBER_NUM - 1, "one more free place", seconds: 5);
        suli.Ask<ChatGroupJoinResponsePacket>(new ChatGroupJoinRequest(room.groupNo, "kite"));
        // Asked after the room was closed and reopened, this shows that the password was not lost
        // on the way.
        Assert.True(suli.Ask<ChatGroupInfoResponsePacket>(new ChatGroupInfoRequest(room.groupNo)).info.isPasswordLock);
        Leave();

        OpenRooms();
        PlayerListCellView? row = null;
        // The assignment inside the condition keeps the row that ended the wait. It is null until
        // the list has loaded.
        Until(() => (row = Scenes.FindComponents<PlayerListCellView>().Find(member => member.nameText.Value == "Suli")) is not null, "a member", seconds: 5);
        Settle();
        Click(row!.button);
        Window<ProfileContentView>();
        Choose<Button>("Actions");
        Act("Remove from the chat room");
        AnswerYes();
        // Suli must have been told of the removal before speaking, or the line could still count
        // as a member's.
        suli.Wait<CommandPacket>(news => news.all_args == "notify_chatgroup_expel");
        suli.Say("Still up?", ChatType.CHAT_ROOM);
        Settle();
        Assert.False(Hears("Still up?"));
    }

    /// <summary>
    /// Here a guest leads and the player is a member. Membership has to survive a change of map,
    /// and the room has to end for the others as soon as its leader goes.
    /// </summary>
    [Fact]
    public void ChatRoomWorksAcrossMapsUntilLeaderLeaves()
    {
        var suli = Invite("Suli");
        var mirel = Invite("Mirel");
        Server.Characters.Find(suli.No)!.Level = 5;
        var no = suli.Ask<ChatGroupCreateResponsePacket>(new ChatGroupCreateRequest("Kites <b>only</b>", "kite", 1, 1, 10)).info.groupNo;
        OpenRooms();
        Click(Window<ChatRoomSearchContentView>().lockToggle);
        Settle();
        Click(Window<ChatRoomCellView>().button);
        Choose<Button>("Come in");
        var dialog = Dialog<TextInputDialog>();
        dialog.Object.FindDeep("inputField")!.Get<InputField>()!.Text = "kite";
        Click(dialog.yesButton);
        Until(() => ChatRoomManager.Instance.GroupNo == no && IsFree, "the room", seconds: 5);
        mirel.Ask<ChatGroupJoinResponsePacket>(new ChatGroupJoinRequest(no, "kite"));

        GoElsewhere();
        Until(() => IsPlaying && OnServer is not null, "another field");
        // Checked before anything is sent, so a membership lost on the way is not mistaken for a
        // lost line.
        Assert.True(ChatRoomManager.Instance.IsAcceptRoom);
        suli.ComeBack();
        mirel.ComeBack();
        GameSystem.inst.chatDatas.SetRemarkType(ChatType.CHAT_ROOM);
        GameSystem.inst.remark_window.ChatMessageSend(GameSystem.inst.chatDatas.remarkType, "I am in the meadow.");
        foreach (var guest in (Guest[])[suli, mirel])
            Assert.Equal(ChatType.CHAT_ROOM, guest.Wait<ChatResponsePacket>(line => line.inMessage == "I am in the meadow.").inChatType);

        suli.Send(new ChatGroupLeaveRequest(no));
        Until(() => !ChatRoomManager.Instance.IsAcceptRoom, "the end of the room", seconds: 5);
        // The remark type falls back to SAY, so that the next line is not addressed to a room that
        // no longer exists.
        Assert.Equal(ChatType.SAY, GameSystem.inst.chatDatas.remarkType);
    }

    void OpenRooms()
    {
        Until(() => IsFree, "the field", seconds: 5);
        MenuIconExec.IconClickAction(MenuIconDatas.IconKind.ChatRoom, forceExec: false);
        Until(() => Scenes.FindComponent<ChatRoomPageController>() is not null, "the rooms", seconds: 5);
        Settle();
    }

    /// <summary>
    /// Sends the player through the first portal of the current map and returns as soon as the
    /// server has let go of them. Callers must wait for IsPlaying themselves, or use the gap.
    /// </summary>
    void GoElsewhere()
    {
        Travel.Send(OnServer!, Places.At(Server, Server.Tables.fieldPortalData.FindFieldIDList(OnServer!.Field.No)[0].to_field_no, 0));
        Until(() => OnServer is null, "farewell");
    }

    /// <summary>
    /// Needs an open ChatInputDialog and finds the field anew each time, since every opening may
    /// bring another dialog.
    /// </summary>
    InputField Line => Dialog<ChatInputDialog>().Object.FindDeep("inputField")!.Get<InputField>()!;

    /// <summary>
    /// Opens the chat and replaces the text, or leaves the kept text alone if null is given. It
    /// does not send. With the remark type WHIS another dialog would open, for which BeginWhisper
    /// is used.
    /// </summary>
    void Write(string? text)
    {
        Until(() => IsFree && !GameSystem.inst.remark_window.isBusy, "a free moment", seconds: 5);
        GameSystem.inst.remark_window.OpenWindow();
        if (text is not null)
            Line.Text = text;
    }

    /// <summary>Presses the keys of a text one by one, whichever control has the focus.</summary>
    void Type(string text)
    {
        foreach (var letter in text)
        {
            // The character and the key press are two separate inputs. Letters press their own
            // key, 'c' being KeyCode.A + 2, while any other character, such as '?', presses Space.
            Input.Type($"{letter}");
            Press(char.IsAsciiLetter(letter) ? KeyCode.A + (char.ToLowerInvariant(letter) - 'a') : KeyCode.Space, 0.03);
        }
    }

    /// <summary>
    /// Expects the remark type WHIS to be set already, because OpenWindow then opens the dialog
    /// with a recipient.
    /// </summary>
    FriendChatInputDialog BeginWhisper()
    {
        Until(() => IsFree && !GameSystem.inst.remark_window.isBusy, "a free moment", seconds: 5);
        GameSystem.inst.remark_window.OpenWindow();
        return Dialog<FriendChatInputDialog>();
    }

    /// <summary>
    /// Replaces whatever the dialog had kept and sends it. The dialog must have been opened with
    /// BeginWhisper before.
    /// </summary>
    void Send(string text)
    {
        var dialog = Dialog<FriendChatInputDialog>();
        dialog.Object.FindDeep("inputField")!.Get<InputField>()!.Text = text;
        Click(dialog.yesButton);
    }
}
