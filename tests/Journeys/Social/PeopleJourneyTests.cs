using GELM;

/// <summary>Players can read the profiles of others, and edit their own text and picture, which others then see.</summary>
public sealed class PeopleJourneyTests : FieldJourney
{
    public PeopleJourneyTests() => EnterField();

    static bool Hears(string line) => GameSystem.inst.chatDatas.displayDatas.Any(shown => shown.message == line);

    [Fact]
    public void ProfileOfChatSenderIsAvailableAfterSenderLeaves()
    {
        var suli = Invite("Suli");
        var seen = Seen(suli);
        suli.Ask<SetCharacterProfileRespons>(new SetCharacterProfileRequest(0, "I mend <b>kites</b>."));
        suli.Say("Who comes along?");
        Until(() => Hears("Who comes along?"), "a line", seconds: 5);
        Press(seen);
        Read("Online");

        suli.Leave();
        Until(() => Others.Count == 0, "farewell", seconds: 5);
        Until(() => Scenes.FindComponents<ChatLogCell>().Exists(IsHis), "his line", seconds: 5);
        Click(Scenes.FindComponents<ChatLogCell>().Find(IsHis)!);
        Read("gone");

        // Players can also report a single chat message.
        Click(Scenes.FindComponents<ChatLogCell>().Find(IsHis)!);
        Window<ProfileContentView>();
        Choose<Button>("Actions");
        Act("Report this player");
        var report = Window<FriendApplyContentView>();
        report.InputField.Text = "He never comes.";
        Click(report.ApplyButton);
        Assert.Equal(0, Server.Database.Find<long>("SELECT COUNT(*) FROM reports"));
        Click(report.ApplyButton);
        Until(() => Server.Database.Find<string>("SELECT comment || line FROM reports") == "He never comes.Who comes along?", "a report", seconds: 5);

        bool IsHis(ChatLogCell line) => line.Object.ActiveInHierarchy && line.chatElement?.character_id == suli.No;

        void Read(string when)
        {
            Until(() => Window<ProfileContentView>().avatarViewer is { PreviewPlayer: not null, ModelLoadEnd: true }, $"the figure of somebody ({when})", seconds: 10);
            var page = Window<ProfileContentView>();
            Assert.Contains("Suli", page.infoAreaRoot.GetAllBelow<Text>().Select(text => text.Value));
            Assert.Equal("I mend <b>kites</b>.", page.introductionInput.inputField.Text);
            Assert.False(page.iconChangeButton.Object.Active);
            Leave();
            Until(() => IsFree, "the field", seconds: 5);
        }
    }

    [Fact]
    public void ProfileTextAndPictureAreVisibleToOthers()
    {
        var suli = Invite("Suli");
        Machine.Chosen = Path.Combine(UserFolders.Data, "photo.png");
        Picture.Save(Machine.Chosen, [.. Enumerable.Repeat(0xFF0000FFu, 300 * 200)], 300, 200);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.PROFILE);
        Window<StatusContentView>();
        Choose<Button>("Profile");
        var page = Window<ProfileContentView>();
        page.introductionInput.inputField.Text = "Two more for the harbour run?";
        page.introductionInput.inputField.OnEndEdit.Raise(page.introductionInput.inputField.Text);

        Click(page.iconChangeButton);
        Click(Dialog<YesNoCancelDialog>().Object.FindDeep("yesButton")!.Get<Button>()!);
        Click(Dialog<ImageCropDialog>().Object.FindDeep("yesButton")!.Get<Button>()!);
        Until(() => page.profileIcon.iconImage is { Enabled: true, Texture.Width: 128 }, "the own picture", seconds: 10);
        Assert.Equal(Color.Clear, page.Object.FindDeep("sign")!.Get<Image>()!.Tint);

        var profile = suli.Ask<GetCharacterProfileRespons>(new GetCharacterProfileRequest(Own.playerNo)).info;
        Assert.Equal("Two more for the harbour run?", profile.message);
        var seen = Picture.Read(Server.WebCalls.Answer(new($"pictures/{profile.cdn_dir}/profile.png", new Dictionary<string, string>())).Body)!;
        Assert.Equal((128, 0xFF0000FF), (seen.Width, seen.Pixels![64 * 128 + 64]));
        Assert.Empty(Messages);
    }

    [Fact]
    public void FriendRequestDoesNotLeadGamepadToBlockButton()
    {
        Input.AttachPad(0);
        Press(Seen(Invite("Suli")));
        Window<ProfileContentView>();
        Choose<Button>("Actions");
        Until(() => Scenes.FindComponents<ProfileFunctionCell>().Exists(IsRequest), "the functions", seconds: 5);
        Scenes.FindComponents<ProfileFunctionCell>().Find(IsRequest)!.button.Select();
        for (var presses = 0; presses < 2; presses++)
        {
            Tap(PadButton.South);
            Pass(2);
        }
        Assert.Same(Scenes.FindComponent<FrameWindowAbstract>()!.backButton.Object, EventSystem.Current!.Selected);

        static bool IsRequest(ProfileFunctionCell cell) => cell.buttonText.Value == "Ask";
    }

    [Fact]
    public void BlockedPlayerIsNeitherVisibleNorHeard()
    {
        var suli = Invite("Suli");
        Press(Seen(suli));
        Window<ProfileContentView>();
        Choose<Button>("Actions");
        Act("Block this player");
        AnswerYes();
        Until(() => Others.Count == 0, "peace", seconds: 5);
        Until(() => Window<ProfileFunctionContentView>().Object.GetAllBelow<Text>().Exists(text => text.Value == "Unblock this player"), "a way back", seconds: 5);

        suli.Say("Hello?");
        Settle();
        Assert.False(Hears("Hello?"));

        // Each character has its own list of blocked players, which is saved.
        Leave();
        LogOut();
        EnterField();
        suli.Say("Are you there?");
        Settle();
        Assert.False(Hears("Are you there?"));
        Assert.Empty(Others);
    }

    [Fact]
    public void ReconnectionUpdatesBlockedPlayersAndFriends()
    {
        var suli = Invite("Suli");
        var rowan = Invite("Rowan");
        Befriend(suli);
        Seen(suli);
        var own = OnServer!.Character;
        OnServer.Session.End();
        own.BlackList = [suli.No];
        own.Friends.Remove(suli.No);
        Until(() => !Net.isLogin, "a broken line", seconds: 30);
        Until(() => IsPlaying, "another one", seconds: 60);
        Until(() => Others.Count > 0, "whoever is there", seconds: 10);
        Settle();
        Assert.Equal([rowan.No], Others.Select(other => other.playerNo));
        Assert.False(GameSystem.inst.friendDatas.IsFriend(suli.No));
    }

    [Fact]
    public void UnsavedProfileTextSurvivesLostConnection()
    {
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.PROFILE);
        Window<StatusContentView>();
        Choose<Button>("Profile");
        var words = Window<ProfileContentView>().introductionInput;
        Click(words.button);
        Settle();
        Input.Type("Two more for the harbour run?");
        Settle();
        LoseLine();
        Until(() => OnServer!.Character.Words == "Two more for the harbour run?", "the words", seconds: 10);
    }

    void Press(FieldPlayerController player)
    {
        Own.playerCamera.Reposition(Angles.ToRotation(new(20, 0, 0)));
        Settle();
        var point = Camera.Main!.WorldToScreen(player.GetCenter());
        Input.MoveMouse(new(point.X, point.Y));
        Press(KeyCode.Mouse0, 0.03);
    }
}
