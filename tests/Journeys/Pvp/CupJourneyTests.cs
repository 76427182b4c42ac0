/*
 * Follows a team of two from registration to its second member, and the warning that a player sees
 * before asking to join another team. The player acts through the tournament window, while the
 * guest Suli sends requests straight to the server. Ask prepares such a guest and needs the
 * player's team to exist already. Cards and Page read what the window shows at the moment, so the
 * tests poll them until the server's answer has reached the screen.
 */
using GELM;
using GELM.OfficialTournament;

/// <summary>
/// Players form teams of two and register them for a tournament. The tests take place on a Tuesday evening in the week of this tournament.
/// </summary>
public sealed class CupJourneyTests : FieldJourney
{
    const int Crosswind = 10004, TwinThreadCup = 50;

    public CupJourneyTests()
    {
        EnterField();
        GrowTo(30);
        Travel.Send(OnServer!, Places.At(Server, Crosswind, 0));
        Until(() => Net.channelFieldNo == Crosswind && IsPlaying, "Crosswind");
    }

    protected override DateTime Beginning => new(2027, 2, 9, 19, 0, 0);

    [Fact]
    public void PlayerCanEnterTournamentAndAcceptTeamMember()
    {
        Until(() => IsFree, "a free moment");
        var fanfare = Approach("Fanfare");
        Settle();
        Tap(fanfare);
        Window<MainWindow>();
        Choose<Button>("Twin Thread Cup");
        Until(() => Page<RuleContentView>() is { entryButton.Object.Active: true }, "the way into the cup");
        // Enters with the keyboard instead of a click. The wait before makes sure that the entry
        // button is there to be confirmed.
        Press(KeyCode.Return, 0.1);
        Until(() => Messages.Contains("You have entered, with a team of your own. It has a page now."), "the answer");
        // The window gains its team page only after the entry, so the next key press has to wait
        // for it.
        Until(() => Scenes.FindComponent<TournamenWindowController>()!.ExistsCategory(TournamenWindowController.CategoryType.Team), "the own team");
        Settle();

        Press(KeyCode.Return, 0.1);
        // The pattern demands exactly one card with the own name; an empty page or a second member
        // does not match.
        Until(() => Cards<TeamContentView>() is [var own] && own == Chosen.CharaName, "the own card");
        Choose<Button>("No");
        // The button's caption turns from "No" to "Yes" when the search is on. The guest asks only
        // after that.
        Until(() => Scenes.FindComponents<Text>().Exists(text => text.Value == "Yes"), "the search for members");
        var guest = Ask();
        Choose<Button>("Requests");
        Until(() => Cards<TeamJoinRequestContentView>() is ["Suli"], "the request");
        Settle();
        // The request has to be selected first, because "Accept" is a separate button that acts on
        // the selected card.
        Click(Page<TeamJoinRequestContentView>()!.Object.GetBelow<PlayerListCommandCellView>()!);
        Choose<Button>("Accept");
        Until(() => Messages.Contains("Suli belongs to your team now."), "the new member");
        // The guest asks the server for the answer to its request, which names the player who
        // accepted. This checks the other side of what the own window shows.
        Assert.Equal(Chosen.CharaName, guest.Ask<OPvPRecAppResponse>(new OfficialPvPRecAppAnsRequest(TwinThreadCup)).info.charName);
        Leave();
        Until(() => Cards<TeamContentView>() is [_, "Suli"], "both cards");
        // The text is shown when the check fails, so it describes the wrong state and not the
        // expected one.
        Assert.False(Page<TeamContentView>()!.recruitButton.Interactable, "A full team can look for members.");
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void JoiningAnotherTournamentTeamWarnsOfLosingPoints()
    {
        var guest = Invite("Suli");
        Server.World.Find(guest.No)!.Character.Level = 30;
        // The guest's team has to exist before its search for members can be switched on in the
        // next request.
        guest.Ask<OffisialPvPMakeTeamResponse>(new OfficialPvPTeamEntryRequestPacket("Suli", TwinThreadCup));
        guest.Ask<OffisialPvPRecuitFlgOnOffResponse>(new OfficialPvPRecruitOnOffRequestPacket(TwinThreadCup));
        CommonApi.MakeOfficialPvPTeam(_ => { }, "", TwinThreadCup);
        // The callback above does nothing, so the server's own list of teams tells when the entry
        // is done.
        Until(() => Server.Get<Tournaments>().TeamOf(OnServer!.Character, TwinThreadCup) is not null, "the way into the cup");
        // Gives the team points directly on the server, before the window opens. The same 12 has
        // to come back in the warning.
        Server.Get<Tournaments>().TeamOf(OnServer!.Character, TwinThreadCup)!.Points = 12;
        TournamenWindowController.Create(null, GlobalResources.instance.officialPvData.Find(TwinThreadCup)!, []);
        Choose<FrameCategoryView>("Team");
        Choose<Button>("Find a team");
        Until(() => Scenes.FindComponents<TeamCell>().Count > 0, "the other team");
        Choose<Button>("Ask to join");
        Assert.Contains("12 BP", Dialog<YesNoDialog>().messageText.Value);
        AnswerYes();
        Until(() => Messages.Contains("You have asked Suli. You will find the answer here."), "the request", seconds: 5);
    }

    /// <summary>
    /// Gives the names in the order of the cards, and an empty array while the page does not exist,
    /// so a polled condition stays false instead of throwing.
    /// </summary>
    static string[] Cards<T>() where T : FrameContentViewAbstract =>
        [.. (Page<T>()?.Object.GetAllBelow<PlayerListCommandCellView>() ?? []).Select(card => card.nameText.Value)];

    static T? Page<T>() where T : FrameContentViewAbstract => Scenes.FindComponent<T>();

    // Creates a player with the required level who asks to join the team.
    Guest Ask()
    {
        var guest = Invite("Suli");
        var player = Server.World.Find(guest.No)!;
        player.Character.Level = 30;
        // The guest has a team of its own as well before it asks to join the player's team.
        guest.Ask<OffisialPvPMakeTeamResponse>(new OfficialPvPTeamEntryRequestPacket("Suli", TwinThreadCup));
        var team = Server.Get<Tournaments>().TeamOf(OnServer!.Character, TwinThreadCup)!.Id;
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, guest.Ask<OPvPAppResponse>(new OPvPAppRequest(team, TwinThreadCup)).result);
        return guest;
    }
}
