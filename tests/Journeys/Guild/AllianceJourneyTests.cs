/*
 * Checks how guilds found, join and leave an alliance, and how a siege blocks this. The player
 * acts through the windows or through CommonApi, while the guest Suli, master of the second guild
 * "Kites", acts through plain requests. Both guilds must exist before either can deal with an
 * alliance, so the tests begin with the player's guild, then invite Suli and found hers. The tests
 * then wait for messages, buttons or rows of guilds, because answers from the server arrive some
 * frames later.
 */
using GELM;
using GELM.Siege;
using static ServerApiResult;

/// <summary>Two guilds form an alliance.</summary>
public sealed class AllianceJourneyTests : FieldJourney
{
    const int Crosswind = 10004;

    // A siege begins in the evening of this day.
    protected override DateTime Beginning => new(2027, 1, 2, 12, 0, 0);

    [Fact]
    public void GuildCanFormAllianceAndAcceptAnotherGuild()
    {
        EnterField();
        Found(OnServer!);
        // The Bastion that is tapped below stands in this field, so the player goes there before
        // Suli is invited.
        Travel.Send(OnServer!, Places.At(Server, Crosswind, 0));
        Until(() => Net.channelFieldNo == Crosswind && IsPlaying, "Crosswind");
        var suli = Invite("Suli");
        Found(Server.World.Find(suli.No)!, "Kites");

        Tap(Approach("Bastion"));
        AnswerYes();
        Until(() => Messages.Contains("Your guild leads an alliance now."), "an alliance", seconds: 5);
        // The number of the alliance has to reach the client before the test goes on, because
        // Suli's application below names the alliance by Own.alliNo.
        Until(() => IsFree && Own.alliNo > 0, "the own alliance", seconds: 5);

        Settle();
        // The same Bastion now leads to the rules and the alliance window, since the guild already
        // has an alliance. The first tap asked whether to found one.
        Tap(Approach("Bastion"));
        ReadOn(() => Scenes.FindComponent<RuleContentView>() is not null);
        Choose<FrameCategoryView>("Alliance");
        var page = Window<AllianceContentView>();
        Until(() => page.recruitButton.Interactable, "what a master may do", seconds: 5);
        // The master of the leading guild may look for other guilds but can't leave.
        Assert.False(page.leaveButton.Interactable);
        Click(page.recruitButton);
        Until(() => Messages.Contains("Other guilds can ask to join now."), "an alliance that looks for guilds", seconds: 5);

        // Suli's guild makes an alliance of its own before it applies to the player's. The
        // application is sent after recruiting has been switched on, and its result is checked at
        // once, so that a refusal shows up here and not as a timeout below.
        suli.Ask<SiegeMakeAllianceResponse>(new SiegeMakeAllianceRequest());
        Assert.Equal(GAMEAPIRESULT_OK, suli.Ask<SiegeSendAppResponse>(new SiegeSendAppRequest(Own.alliNo)).result);
        Settle();
        Click(page.joinRequestButton);
        var requests = Window<AllianceJoinRequestContentView>();
        Until(() => requests.submitButton.Interactable, "a guild that waits", seconds: 5);
        Click(requests.submitButton);
        Click(Dialog<YesNoCancelDialog>().ButtonOf(YesNoCancelDialog.Result.Yes));
        Until(() => Messages.Contains("Kites belongs to your alliance now."), "an ally", seconds: 5);
        // The accepted request must also vanish from the open list, without the window being
        // opened again.
        Until(() => requests.noneText.Active, "an empty list", seconds: 5);
        Leave();
        Until(() => Scenes.FindComponents<GuildProfileCell>().Count == 2, "both guilds", seconds: 5);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);

        // The page of a guild has a button that opens the page of its ally.
        Click(Scenes.FindComponents<GuildProfileCell>().Find(row => row.guildInfoGetRespons!.info.name == "Kites")!.toggle);
        var other = Window<GuildWindowController_Other>();
        Until(() => other.ExistsCategory(GuildWindowController_Other.ContentCategory.Alliance), "a tab for allies", seconds: 5);
        Settle();
        Click(other.FindCategoryInfoById(GuildWindowController_Other.ContentCategory.Alliance)!.categoryView.button);
        // The rows are counted below this window alone, because other open windows can contain
        // rows of guilds too.
        Until(() => Window<GuildAllianceContentView>().Object.GetAllBelow<GuildProfileCell>(withInactive: false).Count == 2, "its allies", seconds: 5);
        Leave();
        Leave();
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.GUILD);
        Choose<FrameCategoryView>("Alliance");
        Until(() => Scenes.FindComponents<GuildProfileCell>().Count == 2, "both guilds in the window of one", seconds: 5);

        // A guild's notices are sent to its allies only if the writer selects that.
        Choose<FrameCategoryView>("Guild");
        Until(() => Window<GuildWholeContentView>().noticeButton.Interactable, "what a master may do", seconds: 5);
        // The order matters. If the first notice went to the ally by mistake, Suli would receive
        // it before the second one, and either Single or EndsWith would fail.
        WriteToGuilds("For us", withAlly: false);
        WriteToGuilds("For all", withAlly: true);
        var calls = new List<CommandPacket>();
        // Heard empties the guest's queue at each call, so the result is kept in a variable as
        // soon as it contains something. Messages without "For " are other news and don't count.
        Until(() => (calls = suli.Heard<CommandPacket>().FindAll(news => news.all_args.Contains("For ", StringComparison.Ordinal))).Count > 0, "a call to both guilds", seconds: 5);
        Assert.EndsWith("For all", Assert.Single(calls).all_args, StringComparison.Ordinal);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void OpenAlliancePageShowsNewAlliedGuildAndLeavingNeedsConfirmation()
    {
        EnterField();
        var guild = Found(OnServer!);
        // The alliance is made without the windows, which the first test already covers. The
        // answer is ignored.
        CommonApi.SiegeMakeAlliance(_ => { });
        var suli = Invite("Suli");
        Found(Server.World.Find(suli.No)!, "Kites");
        suli.Ask<SiegeMakeAllianceResponse>(new SiegeMakeAllianceRequest());
        // Suli's alliance has to look for guilds before the player's guild can apply to it.
        suli.Ask<SiegeRecuitFlgOnOffResponse>(new SiegeRecuitFlgOnOffRequest());
        CommonApi.SiegeSendApp(_ => { }, Seen(suli).alliNo);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.GUILD);
        Choose<FrameCategoryView>("Alliance");
        // The page is opened while the application is still waiting, so that the second row can
        // appear only through an update of the open page.
        Until(() => Scenes.FindComponents<GuildProfileCell>().Count == 1, "the own guild alone", seconds: 5);

        // Suli accepts the player's guild, which the request names by its id.
        Assert.Equal(GAMEAPIRESULT_OK, suli.Ask<SiegeAnsAppResResponse>(new SiegeAnsAppResRequest(1, guild.Id)).result);
        Until(() => Scenes.FindComponents<GuildProfileCell>().Count == 2, "both guilds", seconds: 10);

        var leave = Window<AllianceContentView>().leaveButton;
        Settle();
        Click(leave);
        AnswerYes();
        Until(() => Messages.Contains("Your guild has left the alliance."), "a guild on its own", seconds: 5);
        // Once the guild has left, the window offers to found an alliance again, which shows that
        // it has noticed the change.
        Until(() => Scenes.FindComponents<FrameCategoryView>().Exists(tab => tab.titleText.Value == "Found an alliance"), "a tab for another alliance", seconds: 5);
    }

    [Fact]
    public void AllianceWindowNamesSiegeThatHasBegunAsReason()
    {
        EnterField();
        Found(OnServer!);
        CommonApi.SiegeMakeAlliance(_ => { });
        var suli = Invite("Suli");
        Found(Server.World.Find(suli.No)!, "Kites");
        // This gives the search page an alliance that the player's guild could join.
        suli.Ask<SiegeMakeAllianceResponse>(new SiegeMakeAllianceRequest());
        suli.Ask<SiegeRecuitFlgOnOffResponse>(new SiegeRecuitFlgOnOffRequest());
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.GUILD);
        Choose<FrameCategoryView>("Alliance");
        var page = Window<AllianceContentView>();
        Until(() => page.recruitButton.Interactable, "what a master may do", seconds: 5);
        Click(page.searchButton);
        var search = Window<AllianceSearchContentView>();
        Until(() => search.joinRequestButton.Interactable, "an alliance to join", seconds: 5);

        // Noon plus 8 hours is 20:00, when the siege has begun. The clock moves only after both
        // pages have enabled their buttons, so that the clicks get through and the refusal has to
        // give its reason.
        Clock.SetLocalTime(new(Beginning.AddHours(8)));
        Click(search.joinRequestButton);
        AnswerYes();
        Until(() => Messages.Contains(StringTable.AllianceHasToWait), "the reason", seconds: 5);
        Leave();
        // Without this, the message from the first refusal would satisfy the next wait.
        Messages.Clear();
        Click(page.recruitButton);
        Until(() => Messages.Contains(StringTable.AllianceHasToWait), "the same reason", seconds: 5);
    }

    /// <summary>
    /// Sends a notice from the guild page, which must be open, and returns when the notice window
    /// has closed, so that it can be called several times in a row.
    /// </summary>
    void WriteToGuilds(string text, bool withAlly)
    {
        Click(Window<GuildWholeContentView>().noticeButton);
        var page = Window<PushNotificationContentView>();
        Until(() => page.Object.GetAllBelow<SimpleGuildCell>(withInactive: false).Count == 2, "both guilds", seconds: 5);
        // Of the two rows, the one that can be clicked is the ally's. Without this click the
        // notice stays within the own guild.
        if (withAlly)
            Click(page.Object.GetAllBelow<SimpleGuildCell>(withInactive: false).Find(row => row.button.Interactable)!.button);
        page.messegeField.SetText(text);
        // Old messages would end the wait below before the notice has been sent.
        Messages.Clear();
        Settle();
        Click(page.sendButton);
        AnswerYes();
        Until(() => Messages.Count > 0 && !page.Exists(), "the thanks", seconds: 5);
        Settle();
    }
}
