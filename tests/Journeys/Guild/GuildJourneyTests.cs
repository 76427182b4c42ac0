/*
 * Plays through membership in a guild from both sides: inviting, promoting and removing as master,
 * and joining, donating and rising in rank as a member. The constructor enters the field for each
 * test, and the test then founds the guild either for the player or for a guest. Guests answer or
 * ask by sending requests, while the player mostly uses the profile, application and guild
 * windows. Guild shows the server's view and Own, the figures and the open windows show the
 * client's, so a wait on one side often has to come before a step on the other.
 */
using GELM;
using static FriendManager;

/// <summary>The player's character is master of a guild with two other members, and later an ordinary member.</summary>
public sealed class GuildJourneyTests : FieldJourney
{
    const int Wool = 4010021;

    public GuildJourneyTests() => EnterField();

    /// <summary>
    /// Null as long as the player belongs to no guild, for example before an invitation is
    /// accepted.
    /// </summary>
    Guild? Guild => Server.Get<Guilds>().Of(OnServer!.Character);

    /// <summary>
    /// The names of all players whose offer of leadership is open, joined by spaces. Comparing the
    /// whole string also proves that there is no other offer: with two open ones it would read
    /// "Suli Bram".
    /// </summary>
    static string Offers => string.Join(' ', m_inst!.GetApplyList(ApplyKind.Guild).Where(question => question.guildMasterTrust).Select(question => question.name));

    [Fact]
    public void GuildLeaderCanInvitePromoteAndRemoveMember()
    {
        Found(OnServer!);
        Until(() => Own.guildName == "Looms", "the own guild", seconds: 5);
        var suli = Invite("Suli");
        var seen = Seen(suli);
        PlayerProfile.open(suli.No, null);
        Window<ProfileContentView>();
        Choose<Button>("Actions");
        Act("Guild invitation");
        Click(Window<FriendApplyContentView>().ApplyButton);
        // Nothing was typed, so this is the text that the invitation page suggests.
        Until(() => suli.Heard<GuildInvitePromptResponsePacket>().Exists(asked => asked.message == "Our guild would be glad of you!"), "an invitation", seconds: 5);
        suli.Ask<GuildInviteAnswerResponsePacket>(new GuildInviteAnswerRequest(Own.playerNo, Guild!.Id, true));
        // The guild's name has to reach the client's figure of Suli before the profile is opened
        // again, because the actions for a member depend on it.
        Until(() => SceneManager.opcManager.GetOPCByPlayerNo(suli.No) is { guildName: "Looms" }, "the name above his head", seconds: 10);

        Leave();
        Until(() => IsFree, "the field", seconds: 5);
        PlayerProfile.open(suli.No, null);
        Window<ProfileContentView>();
        Choose<Button>("Actions");
        Act("Make a deputy");
        AnswerYes();
        // The promotion sets more than the rank: a deputy also gets the rights to scout and to use
        // the garage.
        Until(() => Guild!.Find(suli.No) is { Rank: GuildRank.Deputy, IsScout: true, HasGarage: true }, "a deputy", seconds: 5);
        // The open profile must have replaced its actions before the next one is chosen from the
        // list.
        Until(() => Scenes.FindComponents<ProfileFunctionCell>().Exists(cell => cell.desc.Value == "Dismiss as a deputy"), "the new rank", seconds: 5);
        Act("Remove from the guild");
        var page = Window<FriendApplyContentView>();
        page.InputField.Text = "Fare well";
        Click(page.ApplyButton);
        // Only the master is left. The notice to Suli is checked separately, as it names the guild
        // but does not contain the farewell text.
        Until(() => Guild!.Members.Count == 1, "an empty guild", seconds: 5);
        Until(() => suli.Heard<CommandPacket>().Exists(news => news.all_args == "notify_character_removed_guild Looms"), "news for him", seconds: 5);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void NewActionsOfPlayerWhoJoinsGuildDoNotChangeSelectedOne()
    {
        Found(OnServer!);
        Until(() => Own.guildName == "Looms", "the own guild", seconds: 5);
        var suli = Invite("Suli");
        Seen(suli);
        PlayerProfile.open(suli.No, null);
        Window<ProfileContentView>();
        Choose<Button>("Actions");
        Until(() => Find("Block this player") is not null, "the actions", seconds: 5);
        Settle();
        // In button mode the selected entry matters, because a key press would act on it. If the
        // list jumped to another entry while it is rebuilt, the player could trigger the wrong
        // action.
        CanvasManager.instance.isButtonMode = true;
        Find("Block this player")!.button.Select();
        // Invites without a window, so that the profile with its selected entry stays open in
        // front.
        CommonApi.AskGuildInviteStart(_ => { }, suli.No, "");
        Until(() => suli.Heard<GuildInvitePromptResponsePacket>().Count > 0, "an invitation", seconds: 5);
        suli.Ask<GuildInviteAnswerResponsePacket>(new GuildInviteAnswerRequest(Own.playerNo, Guild!.Id, true));
        Until(() => Find("Make a deputy") is not null, "the actions for a member", seconds: 10);
        // The wait above proves that the list has been rebuilt for a member, so the selection is
        // compared after the change and not before it.
        Assert.Equal("Block this player", EventSystem.Current!.Selected!.GetAbove<ProfileFunctionCell>()?.desc.Value);

        static ProfileFunctionCell? Find(string action) => Scenes.FindComponents<ProfileFunctionCell>().Find(cell => cell.desc.Value == action);
    }

    [Fact]
    public void LeadershipOfferOfFormerGuildLeaderIsWithdrawn()
    {
        var suli = Invite("Suli");
        var bram = Invite("Bram");
        var guild = Found(Server.World.Find(suli.No)!);
        // The player is an ordinary member here, because only somebody else than the master can be
        // offered the leadership.
        guild.Members.AddRange([new() { No = Own.playerNo }, new() { No = bram.No }]);
        Offer(suli);
        Until(() => Offers == "Suli", "an offer", seconds: 5);
        // Suli hands the guild to Bram, though the offer to the player is still open. That offer
        // has lost its basis and must disappear.
        suli.Ask<GuildInfoSetRespons>(new GuildInfoSetRequest(guild.Id, bram.No, null, null));
        Offer(bram);
        Until(() => Offers == "Bram", "that of the next master alone", seconds: 5);

        void Offer(Guest master) => master.Ask<GuildChangeMasterAskResponse>(new GuildChangeMasterAskRequest(Own.playerNo));
    }

    [Fact]
    public void InvitedPlayerCanJoinGuildDonateAndBecomeDeputy()
    {
        var suli = Invite("Suli");
        Found(Server.World.Find(suli.No)!);
        suli.Ask<GuildInviteAskResponsePacket>(new GuildInviteAskRequest(Own.playerNo, "Come!"));
        // The application window is opened only when the question has arrived and nothing else
        // occupies the player.
        Until(() => m_inst!.GetApplyList(ApplyKind.Guild).Count == 1 && IsFree, "a question", seconds: 5);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.APPLY);
        Window<ApplyCheckContentView>();
        Choose<Button>("Suli");
        Click(Window<ApplyContentView>().YesButton);
        // Checks name and number, the latter against the server. Guild is null until the server
        // has added the player, but the name is compared first, so it is not read too early.
        Until(() => Own.guildName == "Looms" && Own.guildNo == Guild!.Id, "a guild", seconds: 5);
        suli.Say("Welcome!", ChatType.GUILD);
        Until(() => GameSystem.inst.chatDatas.displayDatas.Any(line => line.message == "Welcome!"), "a greeting", seconds: 5);
        Leave();
        Until(() => IsFree, "the field", seconds: 5);

        // A member's new rank is shown immediately in the open window.
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.GUILD);
        var own = Window<GuildWholeContentView>();
        Settle();
        // The starting point for the next wait: an ordinary member may not edit the notice, so a
        // usable button later can only come from the promotion.
        Assert.False(own.editNoticeButton.Interactable);
        suli.Send(new GuildSetSubLeaderRequest(Own.playerNo, 1));
        Until(() => own.editNoticeButton.Interactable, "the right to write", seconds: 5);
        Leave();
        Until(() => IsFree, "the field", seconds: 5);

        OnServer!.Bag.Add(Server.Tables.itemData.Find(Wool)!, 5);
        ShopWindowManager.Create_GuildPoint();
        var page = Window<ItemSellContentView>();
        Choose<ItemCell>("Lost wool");
        Choose<Button>("Add");
        Click(page.buyButton);
        Click(Dialog<YesNoDialogMultiBlock>().Object.FindDeep("yesButton")!.Get<Button>()!);
        // Five pieces of wool at three points each make 15. The same amount is also credited to
        // the member who paid, which the next line checks.
        Until(() => Guild!.Points == 15, "points for the guild", seconds: 5);
        Assert.Equal(15, Guild!.Find(Own.playerNo)!.Paid);
    }
}
