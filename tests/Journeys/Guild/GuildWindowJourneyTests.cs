/*
 * Checks that the guild window follows rank, points and changes by others while it is open. The
 * constructor enters the field, and each test founds the one guild that Guild expects to find on
 * the server. Join brings guests in by invitation, GiveWool lets a guest donate, and Write fills
 * in and sends the message page that notice, call and board share. Most steps click in a window
 * and then wait for the server's state, for the news that a guest hears or for the text on the
 * screen.
 */
using GELM;

/// <summary>The guild window offers master, deputies and members only the actions that they are allowed to do.</summary>
public sealed class GuildWindowJourneyTests : FieldJourney
{
    const int Tales = 201, Wool = 4010021;

    public GuildWindowJourneyTests() => EnterField();

    /// <summary>
    /// Single throws unless there is exactly one guild, so a test must found one before it reads
    /// this and must not found a second.
    /// </summary>
    Guild Guild => Server.Get<Guilds>().All.Single();

    [Fact]
    public void GuildLeaderActionsAreImmediatelyVisibleToMembers()
    {
        var suli = Invite("Suli");
        var bram = Invite("Bram");
        Found(OnServer!);
        Join(suli);
        Join(bram);
        // Set before the window is opened. The later numbers build on it: 10000 less 2000 for the
        // new name is 8000, and a gift of 12 makes 8012.
        Guild.Points = 10000;
        Until(() => Own.guildName == "Looms" && SceneManager.opcManager.GetOPCByPlayerNo(suli.No) is { guildName: "Looms" }, "the name above all heads", seconds: 10);

        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.GUILD);
        var page = Window<GuildWholeContentView>();
        // The buttons become usable only after the window knows the player's rank, so clicking at
        // once could have no effect.
        Until(() => page.changeNameButton.Interactable, "what a master may do", seconds: 5);
        Click(page.editNoticeButton);
        Write("We meet at the kiln.");
        Until(() => suli.Heard<CommandPacket>().Exists(news => news.all_args == "notify_guild_info_change"), "news for members", seconds: 5);
        // The window is fetched again for every check, so the notice is read from the page that is
        // open now.
        Until(() => Window<GuildWholeContentView>().noticeMessage.Value == "We meet at the kiln.", "the notice", seconds: 5);
        Click(page.noticeButton);
        Write("Tea at six!");
        AnswerYes();
        // Only the end is compared, because the command carries more than the text itself.
        Until(() => suli.Heard<CommandPacket>().Exists(news => news.all_args.EndsWith("Tea at six!", StringComparison.Ordinal)), "a call to all members", seconds: 5);
        Settle();

        Click(page.changeNameButton);
        var naming = Window<ContractConfirmContentView>();
        naming.inputField.Text = "Kites";
        // Setting the text does not count as typing. The event tells the page that the player has
        // finished with the field.
        naming.inputField.OnEndEdit.Raise("Kites");
        Click(naming.decideButton);
        AnswerYes();
        // The new name and the price of 2000 points must both be in place on the server. After
        // that, the figures and the window title are checked in the client.
        Until(() => Guild is { Name: "Kites", Points: 8000 }, "another name", seconds: 5);
        Until(() => SceneManager.opcManager.GetOPCByPlayerNo(bram.No) is { guildName: "Kites" }, "the new name above other heads", seconds: 10);
        Until(() => Scenes.FindComponents<FrameWindow>().Exists(window => UIUtil.IsVisible(window) && window.titleText.Value == "Kites"), "the new title", seconds: 5);

        GiveWool(suli);
        // Four pieces of wool at three points each raise 8000 to 8012, which the window writes
        // with a comma. It must change though the gift came from somebody else.
        Until(() => Window<GuildWholeContentView>().Object.GetAllBelow<Text>().Exists(text => text.Value.Contains("8,012", StringComparison.Ordinal)), "a member's gift", seconds: 5);
        Click(Window<GuildWholeContentView>().changeSkillButton);
        var skills = Window<GuildSkillContentView>();
        Click(skills.leftButton);
        // The left button has two meanings: the first click learns the skill, and once its label
        // reads "Use" the second one starts it. Without this wait the second click could come too
        // early.
        Until(() => Guild.Skills.Count == 1 && skills.leftButtonLabel.Value == "Use", "a learned skill", seconds: 10);
        Click(skills.leftButton);
        Click(Dialog<SelectValueDialog>().Object.FindDeep("yesButton")!.Get<Button>()!);
        Until(() => Guild.Running.ContainsKey(Tales) && !skills.leftButton.Interactable, "a skill at work", seconds: 10);
        // The longest time costs no more, so players get it unless they choose another.
        Assert.InRange(suli.Ask<GuildSkillListResponse>(new GuildSkillListRequest()).infoS!.Single().rest_ms, 7 * 3600000, 8 * 3600000);
        GiveWool(suli);
        // The page for skills shows the points as well and must follow a second gift. The expected
        // text comes from the server's present points, so the price of the skill need not be known
        // here.
        Until(() => skills.currentGPLabel.Value == GuildUtil.GetOwnedGPText(Guild.Points), "what a member has given", seconds: 5);
        Leave();

        Choose<Button>("Board");
        Click(Window<GuildBulletinBoardContentView>().commentButton);
        Write("Who brings rope?");
        Until(() => Scenes.FindComponents<GuildBulletinBoardBar>().Exists(bar => bar.guildMessageElement.message == "Who brings rope?"), "an entry", seconds: 5);

        Choose<Button>("Actions");
        Act("Raise the guild's level");
        Click(Window<ContractConfirmContentView>().decideButton);
        // The level counts only when the members have been told too.
        Until(() => Guild.Level == 2 && suli.Heard<CommandPacket>().Exists(news => news.all_args == "notify_guild_levelup 2"), "the next level", seconds: 5);
        Assert.Contains("Your guild has reached level 2!", Messages);

        // While the master's confirmation dialog is open, a deputy raises the guild's level. The master's answer must not pay for the level
        // after that, which the dialog did not mention.
        Pass(1);
        Act("Raise the guild's level");
        var rise = Window<ContractConfirmContentView>();
        // Does on the server what a deputy's request would do: one level more and its 900 points
        // paid. The master's dialog stays open and still speaks of level 3.
        Guild.Level++;
        Assert.True(Server.Get<Guilds>().Spend(Guild, 900));
        Pass(2);
        Click(rise.decideButton);
        Until(() => !rise.Exists(), "the page before", seconds: 5);
        // A level of 4 would mean that the late answer had paid for another rise. The dialog
        // closes, and the player reads about level 3, which has been reached anyway.
        Assert.Equal(3, Guild.Level);
        Assert.Contains("Your guild has reached level 3!", Messages);

        // A member who names their own number in the request for removal leaves the guild.
        suli.Ask<GuildMemberRemoveRespons>(new GuildMemberRemoveRequest(0, suli.No, ""));
        Until(() => SceneManager.opcManager.GetOPCByPlayerNo(suli.No) is { guildName: "" }, "no name above the head of him who left", seconds: 10);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void GuildWindowEnablesOnlyActionsAllowedForRank()
    {
        var suli = Invite("Suli");
        Found(Server.World.Find(suli.No)!);
        suli.Ask<GuildInviteAskResponsePacket>(new GuildInviteAskRequest(Own.playerNo, "Come!"));
        CommonApi.AnswerGuildInviteStart(_ => { }, suli.No, Guild.Id, true);
        Until(() => Own.guildName == "Looms", "a guild", seconds: 5);

        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.GUILD);
        var page = Window<GuildWholeContentView>();
        Settle();
        // One usable button among the four is enough to fail, since an ordinary member may do none
        // of this.
        Assert.False(page.changeNameButton.Interactable || page.changeIconButton.Interactable || page.editNoticeButton.Interactable || page.noticeButton.Interactable);
        suli.Ask<GuildSetSubLeaderResponse>(new GuildSetSubLeaderRequest(Own.playerNo, 1));
        // Changes to another page and back, so that the guild page is shown again with the new
        // rank.
        Choose<Button>("Members");
        Until(() => Scenes.FindComponents<GuildMemberBar>().Count(bar => bar.Object.Active) == 2, "both members", seconds: 5);
        Choose<Button>("Guild");
        // A deputy may change the name but not the icon, so the two buttons must differ. This
        // tells a deputy from both a member and a master.
        Until(() => Window<GuildWholeContentView>() is { changeNameButton.Interactable: true, changeIconButton.Interactable: false }, "what a deputy may do", seconds: 5);

        Choose<Button>("Actions");
        Act("Leave the guild");
        AnswerYes();
        // Suli remains as master, so the guild still exists and Guild can be read after the player
        // has left.
        Until(() => Own.guildNo == 0 && IsFree && Guild.Members.Count == 1, "the field without a guild", seconds: 10);
        Assert.Contains("You have left Looms.", Messages);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void UnsentGuildBoardMessageSurvivesLostConnection()
    {
        Found(OnServer!);
        Until(() => Own.guildNo > 0, "the own guild", seconds: 5);
        // The text is entered but not sent. It exists only in the client when the line is lost.
        BeginEntry().messegeField.SetText("Who brings rope?");
        Settle();
        OnServer!.Session.End();
        // Without seeing the loss first, the next wait could be satisfied by the old connection.
        Until(() => !IsPlaying, "a lost line", seconds: 30);
        Until(() => IsPlaying && IsFree, "the field");

        var page = BeginEntry();
        Assert.Equal("Who brings rope?", page.messegeField.inputField.Text);
        Click(page.sendButton);
        // The entry must be stored once and the page closed. Only a sent message may clear the
        // draft, which the empty field below confirms.
        Until(() => Guild.Board.Count == 1 && !page.Exists(), "an entry", seconds: 5);
        Settle();
        Click(Window<GuildBulletinBoardContentView>().commentButton);
        Assert.Empty(Window<GuildMessageContentView>().messegeField.inputField.Text);

        // Walks from the guild window to an empty or restored message page. It is used before and
        // after the lost line, so both times the page opens in the same way.
        GuildMessageContentView BeginEntry()
        {
            MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.GUILD);
            Choose<Button>("Board");
            Click(Window<GuildBulletinBoardContentView>().commentButton);
            return Window<GuildMessageContentView>();
        }
    }

    [Fact]
    public void RapidClicksAfterFoundingAllianceDoNotBlockPlayer()
    {
        Found(OnServer!);
        Until(() => Own.guildNo > 0, "the own guild", seconds: 5);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.GUILD);
        Choose<Button>("Actions");
        Until(() => Scenes.FindComponents<GuildFunctionBar>().Count > 1, "what can be done", seconds: 5);
        // The button is kept from before the alliance is founded, because the clicks must hit the
        // old page while the client is replacing it.
        var give = Scenes.FindComponents<GuildFunctionBar>().Find(bar => bar.cell.buttonText.Value == "Give")!.cell.button;
        Choose<Button>("Found an alliance");
        AnswerYes();
        Until(() => Messages.Count > 0, "an alliance", seconds: 5);
        // Clicks until the old button is gone or its shop window has opened. Either can happen
        // first, and the page of the alliance must open in both cases.
        while (give.Exists() && Scenes.FindComponent<ShopWindowManager>() is null)
            Click(give);
        Window<GELM.Siege.AllianceContentView>();
        Leave();
        // This is the real check: after closing what is open, the player can move again.
        Until(() => IsFree, "the field", seconds: 5);
    }

    // The guild's picture may have been requested before the guild had one, for example by a ranking. The client must not keep that old
    // answer.
    [Fact]
    public void NewGuildIconIsShownImmediately()
    {
        Found(OnServer!);
        Until(() => Own.guildNo > 0, "the own guild", seconds: 5);
        // This request comes before the upload on purpose. It gives the client the answer "no
        // picture", which must not be used again afterwards.
        Assert.Null(Picture());
        var suli = Invite("Suli");
        Join(suli);
        Run(GuildHelper.ImageUploadTask(new Texture(128, 128, "picture"), null!, Own.playerNo, Own.guildNo));
        Assert.NotNull(Picture());

        // The icon beside the player's own name may be loaded last. The others must stay.
        Until(() => IconOf(suli) is { Enabled: true }, "the icon beside a member's name", seconds: 10);
        // Loads the player's own icon again after Suli's. If that released a shared texture,
        // Suli's icon would lose its picture, so the texture is checked after some time.
        Own.CreateGuildIcon(force: true);
        Pass(2);
        Assert.True(IconOf(suli)!.Texture.Exists());

        RawImage? IconOf(Guest member) => Seen(member).overheadPanel!.Object.GetBelow<ProfileIcon>()?.iconImage;

        // The picture arrives through a callback. Run waits for the end of the steps, so the
        // variable is set by the time it is returned, and null means that no picture was found.
        Texture? Picture()
        {
            Texture? picture = null;
            Run(ProfileIcon.GetGuildPicture(found => picture = found, Own.guildNo));
            return picture;
        }

        // Runs steps of the client as a task and lets the game go on until they are done, or fails
        // after ten seconds.
        void Run(System.Collections.IEnumerator steps)
        {
            var task = Net.StartTask(steps);
            Until(() => task.IsDone, "an answer", seconds: 10);
        }
    }

    /// <summary>
    /// Needs a player who already belongs to the guild and may invite. The guest can accept only
    /// after the invitation has arrived, hence the wait between the two.
    /// </summary>
    void Join(Guest guest)
    {
        CommonApi.AskGuildInviteStart(_ => { }, guest.No, "Come!");
        Until(() => guest.Heard<GuildInvitePromptResponsePacket>().Count > 0, "an invitation", seconds: 5);
        guest.Ask<GuildInviteAnswerResponsePacket>(new GuildInviteAnswerRequest(Own.playerNo, Guild.Id, true));
    }

    /// <summary>
    /// Puts four pieces into the guest's bag on the server and pays with all of them. The payment
    /// names the item by its Uid, which is found through Single, so the bag must hold no other
    /// wool. As everything is given away, a second call works too.
    /// </summary>
    void GiveWool(Guest member)
    {
        var giver = Server.World.Find(member.No)!;
        giver.Bag.Add(Server.Tables.itemData.Find(Wool)!, 4);
        var wool = Server.Items.In((int)InventoryType.BAG, giver.Character).Single(item => item.No == Wool);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, member.Ask<GuildPaymentRespons>(new GuildPaymentRequest(wool.Uid, 4, false)).result);
    }

    void Write(string text)
    {
        var page = Window<GuildMessageContentView>();
        page.messegeField.SetText(text);
        Settle();
        Click(page.sendButton);
    }
}
