using GELM;

/// <summary>Two players become friends, whichever of them asks, and end the friendship.</summary>
public sealed class FriendJourneyTests : FieldJourney
{
    public FriendJourneyTests() => EnterField();

    static bool Hears(string line) => GameSystem.inst.chatDatas.allLogDatas.Any(said => said.message == line);

    static bool HasBadge => MenuIconExec.IsExistsIcon(MenuIconDatas.IconKind.Apply);

    [Fact]
    public void NearbyPlayerCanBecomeFriendAndReceiveOfflineMessage()
    {
        var suli = Invite("Suli");
        Seen(suli);
        Open(MainMenuExec.UIManagerKind.FRIEND, "Nearby");
        Click(Part<Button>(Row("Suli"), "m_genericButton"));
        Click(Window<FriendApplyContentView>().ApplyButton);
        var asked = suli.Wait<FriendPromptRespons>();
        Assert.Equal(("Wren", "Shall we be friends?"), (asked.charactor_name, asked.message));
        Until(() => UIUtil.IsVisible(Scenes.FindComponent<FriendMenuController>()?.frameWindow), "the list of who is near", seconds: 5);

        suli.Ask<FriendAnswerRespons>(new FrinedAnswerRequest(Own.playerNo, true));
        Until(() => Hears("You and Suli are friends now."), "the answer", seconds: 5);
        Choose<Button>("Friends");
        Assert.Contains("Channel", Part<Text>(Row("Suli"), "m_loginInfoText").Value);
        Until(() => Part<ProfileIcon>(Row("Suli"), "m_profileIcon").iconImage.Enabled, "his face", seconds: 10);

        // Players can write to friends who are offline. The friendship still exists after the next login.
        suli.Ask<MobfieldOutResponse>(new MobfieldOutRequest());
        Choose<Button>("Write");
        Click(Row("Suli"));
        var page = Window<FriendNotifyContentView>();
        page.m_inputField.Text = "The kites are up!";
        Click(page.m_sendMessageButton);
        AnswerYes();
        Until(() => page.m_inputField.Text == "", "the message on its way", seconds: 5);
        Leave();
        suli.ComeBack();
        Assert.EndsWith("Wren The kites are up!", suli.Wait<CommandPacket>(news => news.command == "syschatlog").all_args);
        LogOut();
        EnterField();
        Open(MainMenuExec.UIManagerKind.FRIEND, "Friends");
        Row("Suli");
    }

    [Fact]
    public void FriendRequestWaitsForNextLoginAndCanBeAccepted()
    {
        var suli = Invite("Suli");
        LogOut();
        suli.Send(new FrinedAskRequest(Own.playerNo, "I know a <b>shortcut</b>."));
        EnterField();
        Until(() => HasBadge, "a badge", seconds: 5);
        MenuIconExec.IconClickAction(MenuIconDatas.IconKind.Apply, forceExec: false);
        Window<ApplyCheckContentView>();
        Click(Row("Suli"));
        Assert.Equal("I know a <b>shortcut</b>.", Markup.Unescape(Window<ApplyContentView>().MessageText.Value));
        Click(Window<ApplyContentView>().YesButton);
        Until(() => Hears("You and Suli are friends now."), "a friend", seconds: 5);
        Assert.True(suli.Wait<FriendAskRespons>().userResult);
        Assert.Contains(38, OnServer!.Character.Achievements);
        Leave();
        Until(() => !HasBadge, "nothing to answer", seconds: 5);
        Until(() => Scenes.FindComponent<AchieveMessage>() is not null, "praise for a first friend", seconds: 10);
        Until(() => Scenes.FindComponent<AchieveMessage>() is null, "its end", seconds: 10);

        // Blocking a player hides their chat messages and ends the friendship.
        suli.Say("Left at the mill!");
        Until(() => Hears("Left at the mill!"), "a line", seconds: 5);
        Open(MainMenuExec.UIManagerKind.FRIEND, "Friends");
        Click(Row("Suli"));
        Window<ProfileContentView>();
        Choose<Button>("Actions");
        Act("Block this player");
        AnswerYes();
        Until(() => Others.Count == 0, "peace", seconds: 5);
        Assert.Empty(suli.Ask<FriendInfoResponsePacket>(new FriendInfoRequestPacket(true)).infoS!);
        Assert.Equal(0, GameSystem.inst.friendDatas.FriendNum);
        Assert.False(Hears("Left at the mill!"));
    }

    [Fact]
    public void FormerFriendsCanBecomeFriendsAgain()
    {
        var suli = Invite("Suli");
        Befriend(suli);
        GameSystem.inst.friendDatas.Update(forceUpdate: true);
        Until(() => GameSystem.inst.friendDatas.IsFriend(suli.No), "a friend", seconds: 5);
        suli.Ask<FriendDelRespons>(new FrinedDelRequest(Own.playerNo));
        suli.Send(new FrinedAskRequest(Own.playerNo, "Sorry!"));
        Until(() => HasBadge && IsFree, "a question", seconds: 20);
        MenuIconExec.IconClickAction(MenuIconDatas.IconKind.Apply, forceExec: false);
        Window<ApplyCheckContentView>();
        Click(Row("Suli"));
        Click(Window<ApplyContentView>().YesButton);
        Assert.True(suli.Wait<FriendAskRespons>().userResult);
    }

    static T Part<T>(Component row, string name) where T : Component => row.Object.FindDeep(name)!.Get<T>()!;

    void Open(MainMenuExec.UIManagerKind entry, string page)
    {
        Until(() => IsFree, "the field", seconds: 10);
        MainMenuExec.CreateUIManager(entry);
        Window<FriendListContentView>();
        Choose<Button>(page);
    }

    CharacterDetailBarBase Row(string name)
    {
        // Waits until the previous page has faded out.
        Settle();
        CharacterDetailBarBase? row = null;
        Until(() => (row = Scenes.FindComponents<CharacterDetailBarBase>()
            .Find(bar => bar.Object.ActiveInHierarchy && Part<Text>(bar, "m_userNameText").Value == name)) is not null,
            name, seconds: 10);
        return row!;
    }
}
