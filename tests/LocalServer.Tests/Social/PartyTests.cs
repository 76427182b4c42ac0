using static ServerApiResult;

namespace LocalServer;

public sealed class PartyTests : ServerTest
{
    readonly Dictionary<string, Peer> _peers = [];
    readonly Dictionary<string, int> _numbers = [];

    public PartyTests()
    {
        foreach (var name in (string[])["Rowan", "Suli", "Bram"])
        {
            _peers[name] = Peer.SignedIn(running);
            // Each channel of the town has room for only two players here, so Bram enters another channel.
            _peers[name].Enter(_numbers[name] = _peers[name].Create(name), channel: name == "Bram" ? 2 : 1);
        }
    }

    Peer Rowan => _peers["Rowan"];
    Peer Suli => _peers["Suli"];
    Peer Bram => _peers["Bram"];

    [Fact]
    public void PartySurvivesServerCrashAndNextMemberLeadsWhenLeaderLeaves()
    {
        Assert.Equal((GAMEAPIRESULT_OK, false), Invite("Rowan", "Suli", isYes: false));
        Assert.Empty(Members(Rowan));
        Assert.Equal((GAMEAPIRESULT_OK, true), Invite("Rowan", "Suli"));
        // Every member may invite others.
        Assert.Equal((GAMEAPIRESULT_OK, true), Invite("Suli", "Bram"));
        Assert.Equal("Rowan Suli Bram", Members(Bram));

        // Parties last through changes of channels, logouts and crashes of the server.
        Suli.Ask<MobfieldOutResponse>(new MobfieldOutRequest());
        Assert.Equal("Rowan (Suli) Bram", Members(Rowan));
        running.Kill();
        Return("Rowan", 1);
        Return("Suli", 2);
        Return("Bram", 3);
        Assert.Equal("Rowan Suli Bram", Members(Suli));
        Suli.Send(new ChatRequestPacket(0, " ", "Over here!", ChatType.PARTY));
        Rowan.Wait<ChatResponsePacket>(line => line.inMessage == "Over here!");

        // Only the leader can remove members.
        Bram.Send(new PartyExpelRequest(_numbers["Suli"]));
        Rowan.Send(new PartyLeaveRequest());
        Suli.Wait<CommandPacket>(news => news.all_args == "notify_party_leave Rowan");
        Assert.Equal("Suli Bram", Members(Bram));
        Suli.Send(new PartyExpelRequest(_numbers["Bram"]));
        Bram.Wait<CommandPacket>(news => news.all_args == "notify_party_expel");
        Assert.Empty(Members(Suli));
    }

    [Fact]
    public void NextMemberLeadsPartyWhileLeaderIsOffline()
    {
        Invite("Rowan", "Suli");
        Suli.Send(new PartyExpelRequest(_numbers["Rowan"]));
        Assert.Equal("Rowan Suli", Members(Suli));
        Rowan.Ask<MobfieldOutResponse>(new MobfieldOutRequest());
        Assert.Equal("Suli (Rowan)", Members(Suli));
        Suli.Send(new PartyChangeAcceptAllChannelRequest(true, 1, 1, 60, "Who dares?", "", 0, 0, 1, 99999));
        Assert.Equal("Suli", Assert.Single(Bram.Ask<PartyListAcceptAllChannelResponse>(new PartyListAcceptAllChannelRequest()).infoS!).leader_name);

        // Members who are removed while they are offline are told at their next login.
        Suli.Send(new PartyExpelRequest(_numbers["Rowan"]));
        Assert.Equal("Suli", Members(Suli));
        Return("Rowan", 1);
        Assert.Contains(Rowan.Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.GmPerson)).infoS!, letter => letter.title == "Your party");
    }

    [Fact]
    public void PartyIsToldWhereDefeatedMemberRevives()
    {
        Invite("Rowan", "Suli");
        var suli = Server.World.Find(_numbers["Suli"])!;
        suli.Hurt(suli.MaxHp, Server.Time);
        Suli.Send(new MobfieldDeadReturnRequest(force_entrance: true));
        Rowan.Wait<CommandPacket>(news => news.all_args == $"notify_party_fall Suli {suli.Field.No}");
    }

    [Fact]
    public void FullPartyGetsExperienceBonusWhileAllAreOnline()
    {
        Invite("Rowan", "Suli");
        Assert.Equal((0, 0), Gain());
        Invite("Rowan", "Bram");
        Assert.Equal((10, 10), Gain());
        Bram.Ask<MobfieldOutResponse>(new MobfieldOutRequest());
        Assert.Equal((0, 0), Gain());

        (int shown, double real) Gain()
        {
            var player = Server.World.Find(_numbers["Suli"])!;
            var others = player.Character.BonusEnd > Server.Now ? 20 : 0;
            player.Recalculate();
            return (Suli.Ask<PartyGetBonusInfoResponse>(new PartyGetBonusInfoRequest()).fullPartyExpPercentage, Math.Round(100 * player.Bonuses.addExpRate) - others);
        }
    }

    [Fact]
    public void RepeatedPartyInvitationIsAnsweredOnce()
    {
        Rowan.Send(new PartyInviteAskRequest(_numbers["Suli"], "Come!"));
        Suli.Wait<PartyInvitePromptRespons>();
        Rowan.Send(new PartyInviteAskRequest(_numbers["Suli"], "Please!"));
        // The server answers requests in order. When this answer arrives, the server has already processed the second invitation.
        Members(Rowan);
        Answer("Suli", "Rowan", isYes: false);
        var answer = Rowan.Wait<PartyInviteAskRespons>();
        Assert.Equal((GAMEAPIRESULT_OK, false), (answer.result, answer.userResult));
        Assert.Equal((GAMEAPIRESULT_OK, true), Invite("Rowan", "Suli"));
    }

    [Fact]
    public void MutualPartyInvitationsFormOneParty()
    {
        Rowan.Send(new PartyInviteAskRequest(_numbers["Suli"], ""));
        Suli.Wait<PartyInvitePromptRespons>();
        Suli.Send(new PartyInviteAskRequest(_numbers["Rowan"], ""));
        Rowan.Wait<PartyInvitePromptRespons>();
        Assert.Equal((GAMEAPIRESULT_OK, GAMEAPIRESULT_OK), (Answer("Suli", "Rowan"), Answer("Rowan", "Suli")));
        Assert.Equal("Rowan Suli", Members(Suli));
    }

    [Fact]
    public void PartyInvitationExpiresOnLogoutAndCannotReplaceExistingParty()
    {
        Rowan.Send(new PartyInviteAskRequest(_numbers["Suli"], "Come!"));
        var asked = Suli.Wait<PartyInvitePromptRespons>();
        Assert.Equal("Rowan", Assert.Single(Suli.Ask<PartyInfoFromPartyNoResponse>(new PartyGetInfoFromPartyNoRequest(asked.party_no)).member_infos!).name);
        Suli.Ask<MobfieldOutResponse>(new MobfieldOutRequest());
        Assert.Equal(GAMEAPIRESULT_TIMEOUT, Rowan.Wait<PartyInviteAskRespons>().result);
        Return("Suli", 1);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Answer("Suli", "Rowan"));

        Invite("Suli", "Bram");
        Rowan.Send(new PartyInviteAskRequest(_numbers["Suli"], ""));
        Suli.Wait<PartyInvitePromptRespons>();
        Assert.Equal(GAMEAPIRESULT_ALREADY_IN_PARTY_OR_GUILD, Answer("Suli", "Rowan"));
        Assert.Equal("Suli Bram", Members(Suli));
        Suli.Send(new PartyLeaveRequest());
        Assert.Equal(GAMEAPIRESULT_OK, Answer("Suli", "Rowan"));
        Assert.Equal("Rowan Suli", Members(Rowan));
    }

    [Fact]
    public void InvitedPlayerSeesCurrentPartyMembers()
    {
        Rowan.Send(new PartyInviteAskRequest(_numbers["Suli"], ""));
        var alone = Suli.Wait<PartyInvitePromptRespons>();
        Invite("Rowan", "Bram");
        Assert.Equal("Rowan Bram", Seen(alone));
        Bram.Send(new PartyLeaveRequest());
        Rowan.Wait<CommandPacket>(news => news.all_args == "notify_party_leave Bram");
        Assert.Equal("Rowan", Seen(alone));

        Invite("Suli", "Bram");
        Suli.Send(new PartyInviteAskRequest(_numbers["Rowan"], ""));
        var together = Rowan.Wait<PartyInvitePromptRespons>();
        Bram.Send(new PartyLeaveRequest());
        Suli.Wait<CommandPacket>(news => news.all_args == "notify_party_leave Bram");
        Assert.Equal("Suli", string.Join(' ', Rowan.Ask<PartyInfoFromPartyNoResponse>(new PartyGetInfoFromPartyNoRequest(together.party_no)).member_infos!.Select(member => member.name)));

        string Seen(PartyInvitePromptRespons asked) =>
            string.Join(' ', Suli.Ask<PartyInfoFromPartyNoResponse>(new PartyGetInfoFromPartyNoRequest(asked.party_no)).member_infos!.Select(member => member.name));
    }

    [Fact]
    public void BlockingInvitedPlayerCancelsPartyInvitation()
    {
        Rowan.Send(new PartyInviteAskRequest(_numbers["Suli"], "Come!"));
        Suli.Wait<PartyInvitePromptRespons>();
        Rowan.Ask<BlackListChangeResponsePacket>(new BlackListChangeRequest(_numbers["Suli"], true));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Answer("Suli", "Rowan"));
    }

    [Fact]
    public void PartyPasswordIsHiddenAndJoinConditionsAreChecked()
    {
        Rowan.Send(new PartyChangeAcceptAllChannelRequest(true, 2, 1, 60, "Who dares?", "Kite", 0, 0, 1, 99999));
        Assert.Equal("Rowan", Members(Rowan));
        var found = Assert.Single(Suli.Ask<PartyListAcceptAllChannelResponse>(new PartyListAcceptAllChannelRequest()).infoS!);
        Assert.Equal(("Who dares?", "*", "Rowan", 2), (found.comment, found.password, found.leader_name, found.amount));
        Assert.Equal("Kite", Assert.Single(Rowan.Ask<PartyListAcceptResponse>(new PartyListAcceptRequest(false, 0, 0)).infoS!).password);

        Assert.Equal(GAMEAPIRESULT_INVAILD_PASSWORD, Join(Suli, "*"));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PASSWORD, Join(Suli, "kite"));
        Assert.Equal(GAMEAPIRESULT_OK, Join(Suli, "Kite"));
        Assert.Equal(GAMEAPIRESULT_OK, Join(Bram, "Kite"));
        // The party is full, so it is no longer listed.
        Assert.Empty(Suli.Ask<PartyListAcceptAllChannelResponse>(new PartyListAcceptAllChannelRequest()).infoS!);
        Assert.Equal("Rowan Suli Bram", Members(Rowan));

        Bram.Send(new PartyLeaveRequest());
        Suli.Send(new PartyChangeAcceptAllChannelRequest(true, 1, 1, 60, "Mine", "", 0, 0, 1, 99999));
        Assert.Equal(GAMEAPIRESULT_RECRUITMENT_STATE, Join(Bram, ""));
        Rowan.Send(new PartyChangeAcceptAllChannelRequest(true, 1, 1, 60, "", "", 0, 0, 90000, 99999));
        Assert.Equal(GAMEAPIRESULT_RECRUITMENT_CONDITION, Join(Bram, ""));
    }

    [Fact]
    public void PartyWithoutOtherMembersEndsAfterServerCrash()
    {
        Rowan.Send(new PartyChangeAcceptAllChannelRequest(true, 2, 1, 60, "Who dares?", "", 0, 0, 1, 99999));
        Assert.Equal("Rowan", Members(Rowan));
        running.Kill();
        Return("Rowan", 1);
        Assert.Empty(Members(Rowan));
    }

    [Fact]
    public void OnlyPartyLeaderEnablesExperienceSharingAndLevelAdjustment()
    {
        Invite("Rowan", "Suli");
        var strong = Server.World.Find(_numbers["Rowan"])!;
        strong.Character.Level = 10;
        strong.Recalculate();
        var attack = strong.Status.inAtkToMob;
        Assert.Equal(GAMEAPIRESULT_PARTY_PERMISSION_ERROR, Suli.Ask<SetPartySettingRespons>(new SetPartySettingRequest(true, true)).result);
        Assert.Equal(GAMEAPIRESULT_OK, Rowan.Ask<SetPartySettingRespons>(new SetPartySettingRequest(true, true)).result);
        Suli.Wait<CommandPacket>(news => news.all_args == "notify_switch_party_exp_type 2");
        strong.Recalculate();
        Assert.Equal(attack / 10, strong.Status.inAtkToMob);
        // Members in another channel do not reduce the attack strength of the others.
        Return("Suli", 2);
        strong.Recalculate();
        Assert.Equal(attack, strong.Status.inAtkToMob);
    }

    (ServerApiResult, bool) Invite(string from, string to, bool isYes = true)
    {
        _peers[from].Send(new PartyInviteAskRequest(_numbers[to], ""));
        _peers[to].Wait<PartyInvitePromptRespons>();
        Answer(to, from, isYes);
        var answer = _peers[from].Wait<PartyInviteAskRespons>();
        return (answer.result, answer.userResult);
    }

    ServerApiResult Answer(string own, string asker, bool isYes = true) =>
        _peers[own].Ask<PartyInviteAnswerRespons>(new PartyInviteAnswerRequest(_numbers[asker], isYes)).result;

    ServerApiResult Join(Peer peer, string password) =>
        peer.Ask<PartyTakeupAllChannelResponse>(new PartyTakeupAllChannelRequest(default, password, _numbers["Rowan"])).result;

    /// <summary>Returns the names of the party members, beginning with the leader. Names of offline members are in brackets.</summary>
    static string Members(Peer peer)
    {
        var party = peer.Ask<PartyInfoResponse>(new PartyInfoRequest(true));
        Assert.Equal(party.memberInfoS!.FirstOrDefault().playerNo, party.leaderNo);
        return string.Join(' ', party.memberInfoS!.Select(member => member.logined ? member.name : $"({member.name})"));
    }

    void Return(string name, int channel)
    {
        var account = _peers[name].Account;
        _peers[name].Dispose();
        _peers[name] = Peer.SignedIn(running, account);
        _peers[name].Enter(_numbers[name], channel);
    }
}
