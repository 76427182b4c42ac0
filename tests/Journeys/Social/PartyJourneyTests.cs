using GELM;
using OverheadPanel;

/// <summary>Players form parties, and share chat and rewards.</summary>
public sealed class PartyJourneyTests : FieldJourney
{
    const int Meadow = 10101, Steps = 10102;

    public PartyJourneyTests() => EnterField();

    static PartyManager Party => PartyManager.inst!;
    static List<FriendManager.ApplyInfo> Questions => FriendManager.m_inst!.GetApplyList(FriendManager.ApplyKind.Party);
    List<int> Members => Server.Get<Parties>().Of(OnServer!.Character)!.Members;

    [Fact]
    public void PlayerCanJoinRecruitingPartyAndSharesItsRewards()
    {
        var suli = Invite("Suli");
        var bram = Invite("Bram");
        suli.Send(new PartyInviteAskRequest(bram.No, ""));
        Until(() => bram.Heard<PartyInvitePromptRespons>().Count > 0, "an invitation", seconds: 5);
        bram.Ask<PartyInviteAnswerRespons>(new PartyInviteAnswerRequest(suli.No, true));
        suli.Send(new PartyChangeAcceptAllChannelRequest(true, 1, 1, 60, "Who dares?", "Kite", 0, 0, 1, 99999));

        var leader = Seen(suli);
        Until(() => Scenes.FindComponent<PartyRecruitButton>() is { DispEnable: true }, "the recruit", seconds: 15);
        var recruit = Scenes.FindComponent<PartyRecruitButton>()!;
        Assert.Same(leader, recruit.RecruitPlayer);
        Click(recruit);
        Join("kite");
        Until(() => Messages.Contains("That is not the password of this party."), "a refusal", seconds: 5);
        Assert.Empty(Party.memberInfoS);
        Join("Kite");
        Until(() => Party.memberInfoS.Length == 3 && leader.overheadPanel?.lifebar.nameType == OverheadLifebar.NameSettingType.Party, "green names", seconds: 5);
        Until(() => IsFree && Scenes.FindComponent<PartyRecruitButton>() is null, "the field", seconds: 15);

        // A member on another map can still write in the party chat.
        Go(bram, Steps);
        bram.Say("Wait for me!", ChatType.PARTY);
        Until(() => GameSystem.inst.chatDatas.displayDatas.Any(line => line.message == "Wait for me!"), "a companion far away", seconds: 5);

        // When a member defeats a monster, the members nearby are rewarded, too.
        Travel.Send(OnServer!, Places.At(Server, Meadow, 0));
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the meadow");
        Go(suli, Meadow);
        var monster = OnServer!.Field.Monsters.MinBy(monster => Vector3.Distance(monster.Position, OnServer.Position))!;
        var exp = OnServer.Character.Exp;
        bram.Heard<ExpResponsePacket>();
        Wounds.Strike(Server.World.Find(suli.No)!, monster, monster.Hp);
        Until(() => OnServer.Character.Exp > exp && suli.Heard<ExpResponsePacket>().Count > 0, "experience for both", seconds: 5);
        Assert.Empty(bram.Heard<ExpResponsePacket>());
        Until(() => Party.memberInfoS.Length == 3, "all of them", seconds: 15);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void PlayersCanBeInvitedToPartyAndRemoved()
    {
        var suli = Invite("Suli");
        Seen(suli);
        Befriend(suli);
        PlayerProfile.open(suli.No, null);
        Window<ProfileContentView>();
        Choose<Button>("Actions");
        Act("Invite to your party");
        Click(Window<FriendApplyContentView>().ApplyButton);
        Until(() => suli.Heard<PartyInvitePromptRespons>().Count > 0, "an invitation", seconds: 5);
        suli.Ask<PartyInviteAnswerRespons>(new PartyInviteAnswerRequest(Own.playerNo, true));
        Until(() => Party.memberInfoS.Length == 2, "a companion", seconds: 5);
        Act("Remove from the party");
        AnswerYes();
        Until(() => suli.Heard<CommandPacket>().Exists(news => news.all_args == "notify_party_expel"), "the end of it", seconds: 5);
        Until(() => Party.memberInfoS.Length == 0, "solitude", seconds: 5);
        Leave();

        // This time the guest invites the player to a party, and the player accepts.
        suli.Send(new PartyInviteAskRequest(Own.playerNo, "Come along!"));
        Until(() => Questions.Count == 1, "a question", seconds: 5);
        Until(() => IsFree, "the field", seconds: 5);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.APPLY);
        Window<ApplyCheckContentView>();
        Choose<Button>("Suli");
        Click(Window<ApplyContentView>().YesButton);
        Until(() => Party.IsPartyMember(suli.No), "his party", seconds: 5);
        Leave();
        Until(() => IsFree, "the field", seconds: 5);

        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.PARTY);
        Click(Window<PartyInfoContentView>().okButton);
        AnswerYes();
        Until(() => Server.Get<Parties>().Of(OnServer!.Character) is null, "a farewell", seconds: 5);
        Assert.Contains("You have left the party.", Messages);
    }

    [Fact]
    public void MemberWhoLeavesDoesNotChangeSelectedOne()
    {
        var suli = Invite("Suli");
        var bram = Invite("Bram");
        FormParty(suli);
        CommonApi.AskPartyInviteStart((_, _) => { }, bram.No, "");
        Until(() => bram.Heard<PartyInvitePromptRespons>().Count > 0, "an invitation", seconds: 5);
        bram.Ask<PartyInviteAnswerRespons>(new PartyInviteAnswerRequest(Own.playerNo, true));
        Until(() => Party.memberInfoS.Length == 3, "three members", seconds: 15);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.PARTY);
        var page = Window<PartyInfoContentView>();
        Until(() => Rows().All(row => row.characterProfileRespons is not null), "all profiles", seconds: 5);
        CanvasManager.instance.isButtonMode = true;
        Rows()[2].contentView.button.Select();
        suli.Send(new PartyLeaveRequest());
        Until(() => Rows().Count == 2 && Rows().All(row => row.characterProfileRespons is not null), "two members", seconds: 15);
        Assert.Equal(bram.No, EventSystem.Current!.Selected!.GetAbove<PlayerListCellViewController>()?.characterProfileRespons!.info.character_no);

        List<PlayerListCellViewController> Rows() => page.Object.GetAllBelow<PlayerListCellViewController>();
    }

    [Fact]
    public void OwnRecruitButtonDoesNotBlockClicksOnWhatStandsBehindIt()
    {
        Party.StartTask(Party.PartyOfferingTask(null, new() { amount = 1, min_fighting_power = 1, max_fighting_power = 99999 }));
        Until(() => IsFree && Party.recruitFlag && Scenes.FindComponent<PartyRecruitButton>() is not null, "the recruit", seconds: 15);
        var hits = new List<PointerHit>();
        EventSystem.Current!.FindHits(PlaceOf(Scenes.FindComponent<PartyRecruitButton>()!), hits);
        Assert.DoesNotContain(hits, hit => hit.Object.GetAbove<PartyRecruitButton>() is not null);
    }

    [Fact]
    public void PlayerStaysInPartyUntilAnotherPartyAcceptsPlayer()
    {
        var suli = Invite("Suli");
        Seen(suli);
        suli.Send(new PartyInviteAskRequest(Own.playerNo, ""));
        Until(() => Questions.Count == 1, "a question", seconds: 5);
        // The client does not know of this party yet, as if somebody had just accepted an invitation of the player.
        Net.SendPacket(new PartyOrganizeRequest());
        Accept();
        Click(Dialog<YesNoDialog>().noButton);
        Leave();
        Assert.Single(Questions);
        Assert.Equal([Own.playerNo], Members);
        Accept();
        AnswerYes();
        Until(() => Party.IsPartyMember(suli.No) && Questions.Count == 0, "his party", seconds: 5);
        Leave();

        var bram = Invite("Bram");
        bram.Send(new PartyChangeAcceptAllChannelRequest(true, 1, 1, 60, "Who dares?", "Kite", 0, 0, 1, 99999));
        Until(() => IsFree && Scenes.FindComponent<PartyRecruitButton>() is { DispEnable: true }, "the recruit", seconds: 15);
        Click(Scenes.FindComponent<PartyRecruitButton>()!);
        Join("kite");
        Until(() => Messages.Contains("That is not the password of this party."), "a refusal", seconds: 5);
        Assert.Contains(suli.No, Members);
        Join("Kite");
        AnswerYes();
        Until(() => Party.IsPartyMember(bram.No) && IsFree, "the other party", seconds: 5);

        void Accept()
        {
            MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.APPLY);
            Choose<Button>("Suli");
            Click(Window<ApplyContentView>().YesButton);
        }
    }

    [Fact]
    public void PartyRecruitmentCanBeStartedAndStopped()
    {
        var suli = Invite("Suli");
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.PARTY);
        Window<PartySearchContentView>();
        Choose<Button>("Start a party");
        var page = Window<PartyCreateContentView>();
        page.passwordInputField.OnEndEdit.Raise("Kite");
        page.amountInput.nowCount = 2;
        Click(page.okButton);
        Until(() => Messages.Contains("Others can find your party now."), "the news", seconds: 5);
        Until(() => Scenes.FindComponent<PartyRecruitButton>() is { DispEnable: true }, "the own recruit", seconds: 15);

        Assert.Equal(ServerApiResult.GAMEAPIRESULT_INVAILD_PASSWORD, Ask(suli, "*"));
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Ask(suli, "Kite"));
        Until(() => Party.IsPartyMember(suli.No) && IsFree, "a companion", seconds: 5);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.PARTY);
        Window<PartyInfoContentView>();
        Choose<Button>("Stop looking");
        Click(Window<PartyCreateContentView>().okButton);
        Until(() => Server.Get<Parties>().Of(OnServer!.Character) is { Recruit: null, Members.Count: 2 }, "the end of it", seconds: 5);
        Until(() => Scenes.FindComponent<PartyRecruitButton>() is null, "a free head", seconds: 5);

        ServerApiResult Ask(Guest guest, string password) =>
            guest.Ask<PartyTakeupAllChannelResponse>(new PartyTakeupAllChannelRequest(default, password, Own.playerNo)).result;
    }

    [Fact]
    public void PartyRecruitmentCanBeRestartedWithNewText()
    {
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.PARTY);
        Choose<Button>("Start a party");
        Click(Window<PartyCreateContentView>().okButton);
        Until(() => IsFree && Party.IsPartyAffiliation(), "a party of one", seconds: 15);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.PARTY);
        Choose<Button>("Stop looking");
        Click(Window<PartyCreateContentView>().okButton);
        Until(() => !Party.IsPartyAffiliation(), "its end", seconds: 15);
        Pass(1);
        var page = Window<PartyCreateContentView>();
        page.commentInputField.OnEndEdit.Raise("Two more, please!");
        Click(page.okButton);
        Until(() => Server.Get<Parties>().Of(OnServer!.Character) is { Recruit.comment: "Two more, please!" }, "the other words", seconds: 5);
    }

    [Fact]
    public void FriendCanBeInvitedToPartyAndAnswerIsShownOnce()
    {
        var suli = Invite("Suli");
        OnServer!.Character.Friends.Add(suli.No);
        Net.SendPacket(new PartyOrganizeRequest());
        Until(() => Party.IsPartyAffiliation(), "an own party", seconds: 15);
        Ask();
        Until(() => suli.Heard<PartyInvitePromptRespons>().Exists(asked => asked.message == "Come along with us!"), "an invitation", seconds: 5);
        Until(() => IsFree, "the field", seconds: 5);

        // A second invitation is sent while the first one is unanswered. One answer is enough for both.
        Ask();
        Until(() => Messages.Count(text => text.StartsWith("Your invitation is on its way.")) == 2 && IsFree, "the same words", seconds: 5);
        suli.Ask<PartyInviteAnswerRespons>(new PartyInviteAnswerRequest(Own.playerNo, false));
        Until(() => Answers() == 1, "his answer", seconds: 5);
        Pass(1);
        Assert.Equal((1, 2), (Answers(), Messages.Count));

        // The guest's answer also reaches the player after a change of maps.
        Ask();
        suli.Wait<PartyInvitePromptRespons>();
        Travel.Send(OnServer!, Places.At(Server, Meadow, 0));
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the meadow");
        suli.Ask<PartyInviteAnswerRespons>(new PartyInviteAnswerRequest(Own.playerNo, false));
        Until(() => Answers() == 2, "his answer", seconds: 5);

        void Ask()
        {
            MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.PARTY);
            Choose<Button>("Invite a friend");
            Choose<Button>("Suli");
            Click(Window<FriendApplyContentView>().ApplyButton);
        }

        static int Answers() => GameSystem.inst.chatDatas.allLogDatas.Count(line => line.message == "Suli would rather not join your party.");
    }

    [Fact]
    public void SelectedGestureIsVisibleToOtherPlayers()
    {
        var suli = Invite("Suli");
        Seen(suli);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.EMOTION);
        var page = Window<EmotionMenuContentView>();
        Choose<Button>("Dance");
        Until(() => page.Object.GetBelow<GELM.Preview.AvatarViewer>()!.PreviewPlayer is { isEmotioning: true }, "a dance on the stage", seconds: 10);
        var dance = Scenes.FindComponent<EmotionMenuController>()!.selectData!;
        Choose<Button>("Show it");
        Until(() => suli.Heard<EmotionResponsePacket>().Exists(gesture => gesture.emotion_no == dance.emotion_no), "a dance", seconds: 5);

        // The player can open other windows while the character dances.
        Until(() => Own is { isEmotioning: true }, "the dance", seconds: 5);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.EMOTION);
        Window<EmotionMenuContentView>();
        Choose<Button>("Cheer");
        Choose<Button>("Show it");
        Until(() => Own is { isEmotioning: true, emotionEle.emotion_no: var no } && no != dance.emotion_no, "a cheer", seconds: 10);
    }

    [Fact]
    public void LightGestureIsAvailableOnlyAfterRequiredQuest()
    {
        const int light = 3901, lamp = 12;
        var suli = Invite("Suli");
        Seen(suli);
        var gesture = GlobalResources.instance.emotionData.Find(light)!;
        Own.RequestEmotion(gesture);
        Pass(1);
        Assert.Empty(suli.Heard<EmotionResponsePacket>());
        OnServer!.Character.DoneQuests[lamp] = new(2026, 1, 1);
        Own.RequestEmotion(gesture);
        Until(() => suli.Heard<EmotionResponsePacket>().Exists(seen => seen.emotion_no == light), "a light", seconds: 5);
    }

    void Join(string password)
    {
        var page = Window<PartyCreateContentView>();
        page.passwordInputField.Text = password;
        Click(page.okButton);
    }

    void Go(Guest guest, int field)
    {
        Travel.Send(Server.World.Find(guest.No)!, Places.At(Server, field, 0));
        guest.ComeBack();
        Assert.Equal(field, guest.Entry.inFieldNumber);
    }
}
