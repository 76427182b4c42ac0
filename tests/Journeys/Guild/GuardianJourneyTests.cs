/*
 * Checks that a guild can summon, train, appoint and release a guardian, and improve the
 * guardians' facility with items. The constructor founds the guild and adds Suli to it. The tests
 * give skills, points and items directly on the server, then work through the windows that
 * OpenGuardians leads to, and compare the server's guild, bag and status with the expected
 * numbers. The steps of the first test build on each other: items are delivered, the guardian is
 * summoned, and only then can it be trained and appointed.
 */
using GELM;
using static GuildSkillElement;

/// <summary>
/// A guild summons a guardian (a monster that belongs to the guild) and feeds it. The player's character is the guild master, and Suli is a
/// member.
/// </summary>
public sealed class GuardianJourneyTests : FieldJourney
{
    readonly Guest _suli;

    public GuardianJourneyTests()
    {
        EnterField();
        Found(OnServer!);
        // The client has to know its guild before Suli is invited and the guild window is used.
        Until(() => Own.guildNo > 0, "the own guild", seconds: 5);
        _suli = Invite("Suli");
        Guild.Members.Add(new() { No = _suli.No, Joined = Server.Now });
        Server.Get<Guilds>().Save(Guild);
    }

    /// <summary>
    /// Fetches the guild from the server at each use, so later checks see what requests have
    /// changed.
    /// </summary>
    Guild Guild => Server.Get<Guilds>().Of(OnServer!.Character)!;

    [Fact]
    public void GuildSummonsGuardianWithItemsOfMembersAndTrainsGuardian()
    {
        // The guild has not learned the skill yet, so the window must answer with a message that
        // names it.
        OpenGuardians();
        Until(() => Messages.Exists(message => message.Contains("Open dens", StringComparison.Ordinal)), "what the guild has to learn", seconds: 5);
        Guild.Skills[SkillKind.GUARDIAN] = 1;
        Guild.Points = 1000;
        Leave();
        Until(() => IsFree, "the field", seconds: 5);

        var kind = Server.Tables.guildGuardianData.elements[0];
        // Suli delivers all but one of each item, and the player holds 3. If 5 are needed, Suli
        // gives 4 and 1 is missing.
        foreach (var item in kind.items)
        {
            var thing = Server.Tables.itemData.Find(item.no)!;
            Server.World.Find(_suli.No)!.Bag.Add(thing, item.amount - 1);
            OnServer!.Bag.Add(thing, 3);
            Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK,
                _suli.Ask<GuildGuardianDeliveResponse>(new GuildGuardianDeliveRequest(item.no, item.amount - 1, kind.id)).result);
        }
        OpenGuardians();
        Window<GuildGuardianCageContentView>();
        Choose<Button>("Summon");
        var page = Window<GuildGuardianSummonSelectContentView>();
        Click(page.submitButton);
        var popup = Window<GuildGuardianSummonDeliveryPopupView>();
        // Bars that are hidden belong to no item here and are skipped. Each visible one offers 3,
        // more than is missing, so the delivery must take 1 and leave 2 in the bag.
        foreach (var bar in Scenes.FindComponents<GuildGuardianSummonDeliveryBar>().FindAll(bar => bar.Object.ActiveInHierarchy))
            bar.countInput.nowCount = 3;
        Click(popup.submitButton);
        Until(() => page.submitButtonText.Value == "Summon", "all that it asks for", seconds: 10);
        Assert.All(kind.items, item => Assert.Equal(2, OnServer!.Bag.Free(item.no).Sum(pile => pile.Count)));
        Settle();
        Click(page.submitButton);
        Until(() => Guild.Guardians.Count == 1, "a guardian", seconds: 5);
        Settle();
        Leave();

        var dens = Window<GuildGuardianCageContentView>();
        Until(() => dens.guardianRoot.Active, "the guardian in its den", seconds: 5);
        Settle();
        Click(dens.levelUpButton);
        var levels = Window<GuildGuardianLevelUpPopupView>();
        Scenes.FindComponent<CountInput>()!.nowCount = 2;
        Click(levels.submitButton);
        AnswerYes();
        // Two levels cost 240 points: 1000 - 240 = 760, and the guardian gains the same 240 as
        // experience.
        Until(() => Guild.Guardians[0].Exp == 240 && Guild.Points == 760, "level 3", seconds: 5);
        Until(() => !levels.Exists(), "the end of that", seconds: 5);
        Settle();

        Click(dens.statusUpButton);
        var points = Window<GuildGuardianStatusUpPopupView>();
        Scenes.FindComponents<GuildGuardianStatusUpBar>().Find(bar => bar.Object.ActiveInHierarchy)!.countInput.nowCount = 15;
        Click(points.submitButton);
        AnswerYes();
        Until(() => Guild.Guardians[0].Hp == 15, "more HP", seconds: 5);
        Until(() => !points.Exists(), "the end of that", seconds: 5);
        Settle();

        // Remembered before the appointment, which must add 49, so that the last check can show
        // that the bonus goes away with the guardian.
        var hp = OnServer!.Status.inMaxHP;
        Click(dens.appointmentButton);
        AnswerYes();
        Until(() => OnServer!.Status.inMaxHP == hp + 49, "the gift of the guardian", seconds: 5);
        Settle();
        Click(dens.deleteButton);
        AnswerYes();
        Until(() => Guild.Guardians.Count == 0 && dens.nonGuardianRoot.Active, "an empty den", seconds: 5);
        Assert.Equal(hp, OnServer!.Status.inMaxHP);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    /// <summary>
    /// Of 60 dewdrops, 50 are used to bring the facility to 100, and 10 stay in the bag.
    /// </summary>
    [Fact]
    public void DonatedItemsImproveGuardianFacility()
    {
        const int Dewdrop = 4010011;
        Guild.Skills[SkillKind.GUARDIAN] = 1;
        OnServer!.Bag.Add(Server.Tables.itemData.Find(Dewdrop)!, 60);
        OpenGuardians();
        Window<GuildGuardianCageContentView>();
        Choose<Button>("Comforts");
        var page = Window<GuildGuardianFacilitySelectContentView>();
        Click(page.submitButton);
        var trade = Window<GuildGuardianFacilityDeliveryContentView>();
        Choose<ItemCell>("Dewdrop");
        Choose<Button>("Choose");
        // The window must show the expected level before the items are handed over, so the choice
        // has been counted when the button is clicked.
        Until(() => trade.expectLevelText.Value.Contains("100", StringComparison.Ordinal), "what comes of it", seconds: 5);
        Click(trade.submitButton);
        AnswerYes();
        Until(() => Guild.Facilities.GetValueOrDefault(GuildGuardianFacilityElement.eType.HP) == 100, "softer hay", seconds: 5);
        Until(() => page.descriptionText.Value.Contains("All your guardians have 600 more HP.", StringComparison.Ordinal), "what it gives", seconds: 5);
        Assert.Equal(10, OnServer!.Bag.Free(Dewdrop).Sum(pile => pile.Count));
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    /// <summary>
    /// Opens the guild window and chooses "Guardians". What appears then depends on the guild's
    /// skill: a message without it, the dens with it.
    /// </summary>
    void OpenGuardians()
    {
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.GUILD);
        Window<GuildWholeContentView>();
        Choose<Button>("Guardians");
    }
}
