/*
 * Follows the search for members from both sides: founding a guild at the NPC Garland, publishing
 * a notice, applying, withdrawing and being accepted. The constructor enters the field, and each
 * test gives level and money or founds a guild on the server as it needs. Suli plays the other
 * side by requests, as applicant or as master. Apply goes through the list of guilds up to the
 * page of the player's own request, and Enter fills in a text field as a player would. Several
 * tests let the other side act while a window is open, so that its answer comes too late.
 */
using GELM;
using static FriendManager;

/// <summary>Guilds can search for members, and players can search for a guild.</summary>
public sealed class RecruitJourneyTests : FieldJourney
{
    public RecruitJourneyTests() => EnterField();

    /// <summary>
    /// Null until the player has founded or joined a guild.
    /// </summary>
    Guild? Guild => Server.Get<Guilds>().Of(OnServer!.Character);

    [Fact]
    public void NewGuildCanSearchForMembersAndAcceptApplicant()
    {
        var own = OnServer!.Character;
        own.Level = 10;
        own.Money = 6000;
        // Level and money were changed on the server only. The client has to be told before the
        // visit, as its windows work with its own copy.
        OnServer!.ShowStatus();
        Visit("Garland", hasMenu: false);
        Choose<Button>("New guild");
        var founding = Window<ContractConfirmContentView>();
        Enter(founding.inputField, "Looms");
        Click(founding.decideButton);
        // Founding costs 5000, so 1000 of the 6000 are left. The client must show the new amount
        // as well as the name.
        Until(() => IsFree && Own is { guildName: "Looms", playerStatus.money: 1000 }, "a guild", seconds: 10);

        Visit("Garland", hasMenu: false);
        Choose<Button>("Members wanted");
        var setting = Window<GuildRecruitSettingContentView>();
        Enter(setting.descInput.inputField, "Who brings the tea?");
        // The guild is full now. Its recruitment notice is saved until there is room again.
        var members = Guild!.Members;
        // Nine made-up members with the numbers 1000 to 1008 and the founder make ten, which is a
        // full guild at this level. The old list was kept, so it can be put back below.
        Guild.Members = [.. members, .. Enumerable.Range(1000, 9).Select(no => new GuildMember { No = no })];
        Click(setting.recruiteButton);
        Until(() => Messages.Exists(message => message.StartsWith("Your guild is full.", StringComparison.Ordinal)), "a refusal", seconds: 5);
        Settle();
        Guild.Members = members;
        // The same click again, now with room in the guild. The text typed before the refusal must
        // still be there, and the field is locked while the search runs.
        Click(setting.recruiteButton);
        Until(() => Guild!.Recruit is { Amount: 9, Message: "Who brings the tea?" } && !setting.descInput.inputField.Interactable, "a search", seconds: 5);
        Leave();
        // Suli enters only now, because she would otherwise stand between the player and the NPC Garland.
        var suli = Invite("Suli", inTown: true);
        suli.Ask<GuildApplicationSetRespons>(new GuildApplicationSetRequest(0, true, Guild!.Id, null));
        // Besides the application itself, the message about an achievement must be gone, as it
        // could cover the window that is opened next.
        Until(() => m_inst!.GetApplyList(ApplyKind.Guild).Count == 1 && IsFree && Scenes.FindComponent<AchieveMessage>() is null, "somebody who applies", seconds: 20);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.APPLY);
        Choose<Button>("Suli");
        Click(Window<ApplyContentView>().YesButton);
        Until(() => SceneManager.opcManager.GetOPCByPlayerNo(suli.No) is { guildName: "Looms" }, "the name above his head", seconds: 10);
        // An accepted application must not stay in the list, where it could be answered twice.
        Assert.Empty(m_inst!.GetApplyList(ApplyKind.Guild));
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void GuildCanBeFoundedWithoutTypingNameEvenIfFirstOneIsTaken()
    {
        var suli = Invite("Suli", inTown: true);
        // Both players get what founding requires: the player for the windows, and Suli for taking
        // the name later.
        foreach (var player in (Player[])[OnServer!, Server.World.Find(suli.No)!])
        {
            player.Character.Level = 10;
            player.Character.Money = 5000;
            player.ShowStatus();
        }
        Visit("Garland", hasMenu: false);
        Choose<Button>("New guild");
        var founding = Window<ContractConfirmContentView>();
        // Clicked with an empty field. The page then fills in a suggestion instead of founding the
        // guild.
        Click(founding.decideButton);
        Until(() => founding.inputField.Text.Length > 0, "a suggested name", seconds: 10);
        Settle();
        var taken = founding.inputField.Text;
        // Suli takes the suggested name before the player confirms it. The next click must
        // therefore fail and bring another suggestion, and the third one founds the guild.
        Server.Get<Guilds>().Found(Server.World.Find(suli.No)!, taken);
        Click(founding.decideButton);
        Until(() => founding.inputField.Text != taken, "another name", seconds: 10);
        Settle();
        Click(founding.decideButton);
        // Compares the founded guild with the name in the field, so the player gets the name that
        // was shown last.
        Until(() => Guild is { } guild && guild.Name == founding.inputField.Text, "a guild", seconds: 10);
        Assert.NotEqual(taken, Guild!.Name);
    }

    [Fact]
    public void PlayerCanFindGuildAndApplyForMembership()
    {
        var suli = Invite("Suli", inTown: true);
        var master = Server.Characters.Find(suli.No)!;
        master.Level = 10;
        master.Money = 5000;
        Server.Get<Guilds>().Found(Server.World.Find(suli.No)!, "Looms");
        Visit("Garland", hasMenu: false);
        var search = Window<GuildSearchContentView>();
        // Suli's guild exists but does not search for members yet, so the list must be empty.
        Until(() => search.guildList.noneText.Object.Active, "no guild of this kind", seconds: 5);
        suli.Ask<GuildRecruitSetRespons>(new GuildRecruitSetRequest
        {
            amount = 5, lv_min = 1, lv_max = 99, policy = 3, min_fight_power = 1,
            max_fight_power = 9999, message = "Tea at SIX",
        });
        // The notice says "SIX" and the search says "six", so the guild is found only if upper and
        // lower case are treated alike.
        search.searchInfo = new("six", true, 0);
        Click(search.searchButton);

        Apply();
        Choose<Button>("My request");
        // The button that sent the request now withdraws it, because the page belongs to an open
        // request.
        Click(Window<GuildRecruitDetailContentView>().joinRequestButton);
        Until(() => !Scenes.FindComponents<FrameCategoryView>().Exists(tab => tab.titleText.Value == "My request"), "no request", seconds: 10);
        search = Window<GuildSearchContentView>();
        // A search without any words must find the guild again, and a second application must be
        // possible after the first was withdrawn.
        search.searchInfo = new("", false, 0);
        Click(search.searchButton);
        Apply();
        suli.Ask<GuildMemberAddRespons>(new GuildMemberAddRequest(0, Own.playerNo));
        // A member needs neither a request nor a new guild, so both pages must vanish from the
        // window that is still open.
        Until(() => !Scenes.FindComponents<FrameCategoryView>().Exists(tab => tab.titleText.Value is "My request" or "New guild"), "a window for members", seconds: 10);
        Leave();
        Until(() => Own.guildName == "Looms"
            && GameSystem.inst.chatDatas.allLogDatas.Any(line => line.message == "Looms has taken you in. Welcome!"), "the good news", seconds: 10);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void GuildLeaderIsToldIfApplicantWithdrewOrMemberAlreadyLeft()
    {
        var guild = Found(OnServer!);
        // Opens the guild for applications directly on the server, without the recruitment page.
        guild.Recruit.Amount = 5;
        Until(() => Own.guildNo > 0, "the own guild", seconds: 5);
        var suli = Invite("Suli");
        suli.Ask<GuildApplicationSetRespons>(new GuildApplicationSetRequest(0, true, guild.Id, null));
        Until(() => m_inst!.GetApplyList(ApplyKind.Guild).Count == 1 && IsFree, "somebody who applies", seconds: 20);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.APPLY);
        Choose<Button>("Suli");
        var question = Window<ApplyContentView>();
        // Suli withdraws while the question is already on the screen. The answer then refers to an
        // application that no longer exists, and the player must be told so.
        suli.Ask<GuildApplicationSetRespons>(new GuildApplicationSetRequest(0, false, 0, null));
        Click(question.YesButton);
        Until(() => Messages.Contains("That is not possible any more."), "the truth about the application", seconds: 5);
        Leave();
        Until(() => IsFree, "the field", seconds: 5);

        CommonApi.AskGuildInviteStart(_ => { }, suli.No, "Come!");
        Until(() => suli.Heard<GuildInvitePromptResponsePacket>().Count > 0, "an invitation", seconds: 5);
        suli.Ask<GuildInviteAnswerResponsePacket>(new GuildInviteAnswerRequest(Own.playerNo, guild.Id, true));
        PlayerProfile.open(suli.No, null);
        Window<ProfileContentView>();
        Choose<Button>("Actions");
        Act("Remove from the guild");
        var farewell = Window<FriendApplyContentView>();
        // Suli leaves while the farewell page is open, so the removal comes too late. The message
        // must name this reason and not report a success.
        suli.Ask<GuildMemberRemoveRespons>(new GuildMemberRemoveRequest(0, suli.No, ""));
        Click(farewell.ApplyButton);
        Until(() => Messages.Contains("Suli does not belong to your guild any more."), "the truth about the member", seconds: 5);
    }

    // Applies to the guild. The player can see the application in the list of guilds.
    void Apply()
    {
        // The list can hold rows without a guild, so a row counts only when it has one.
        Until(() => Scenes.FindComponents<GuildRecruitListCell>().Exists(row => row.guildInfo is not null), "a guild", seconds: 5);
        Choose<Button>("Looms");
        Click(Window<GuildRecruitDetailContentView>().joinRequestButton);
        AnswerYes();
        // The button disappears once the application is accepted by the server. The page is left
        // only then, and the new tab shows that the list knows of it too.
        Until(() => !Window<GuildRecruitDetailContentView>().joinRequestButton.Object.Active, "an application", seconds: 5);
        Leave();
        Until(() => Scenes.FindComponents<FrameCategoryView>().Exists(tab => tab.titleText.Value == "My request"), "a page for it", seconds: 10);
    }

    /// <summary>
    /// Sets the text and raises the event for the end of typing, since the text alone would not
    /// tell the page about it. Then it lets the page react before the next click.
    /// </summary>
    void Enter(InputField field, string text)
    {
        field.Text = text;
        field.OnEndEdit.Raise(text);
        Settle();
    }
}
