using static ServerApiResult;

namespace LocalServer;

/// <summary>Parties of characters: their members and leaders.</summary>
public sealed partial class Parties : Feature
{
    /// <summary>Bonus to experience and drop rate for members of a full party, in percent.</summary>
    const int FullPercent = 10;

    readonly PartyStore _store;

    public Parties(Server server) : base(server)
    {
        _store = new(server.Database);
        // Deletes parties with a single member when the server starts. They only existed to look for members, and that search is not
        // stored.
        foreach (var party in _store.All.Where(party => party.Members.Count < 2).ToArray())
            _store.Remove(party);
        server.Get<CharacterDesk>().Deleting += Leave;
        OnPlayer<PartyInfoRequest>((player, _) => player.Session.Send(Show(player)));
        OnPlayer<PartyGetInfoFromPartyNoRequest>((player, request) => player.Session.Send(Show(request.party_no)));
        OnPlayer<PartyOrganizeRequest>((player, _) => player.Session.Send(new PartyOrganizeResponse { result = Found(player.Character) }));
        OnPlayer<PartyLeaveRequest>((player, _) => Leave(player.Character));
        OnPlayer<PartyExpelRequest>((player, request) => Expel(player.Character, request.playerNo));
        OnPlayer<PartyGetBonusInfoRequest>((player, _) =>
        {
            var percent = IsFull(player.Character) ? FullPercent : 0;
            player.Session.Send(new PartyGetBonusInfoResponse
            {
                fullPartyExpPercentage = percent,
                fullPartyJobExpPercentage = percent,
                fullPartyDropPercentage = percent,
                partyBuffSkillItemS = [.. player.Afflictions.Sources.Where(no => server.Tables.skillItemData.Find(no) is { isPartyBuffSkill: true })],
            });
        });
        server.Get<Bonuses>().Add((character, sum) =>
        {
            var share = IsFull(character) ? FullPercent / 100f : 0;
            sum.addExpRate += share;
            sum.addJobExpRate += share;
            sum.addItemDropRate += share;
        });
        RegisterSettings();
        RegisterInvitations();
        RegisterRecruits();
    }

    int Most => Server.Tables.constData.partyMaxMember;

    public Party? Of(Character character) => _store.Of(character.No);

    /// <summary>
    /// Members of a party, the leader first. The leader is the online member who joined earliest, so that a party has a leader even if its
    /// founder is offline.
    /// </summary>
    public List<Character> MembersOf(Party party) =>
        [.. party.Members.Select(Server.Characters.Find).OfType<Character>().OrderBy(member => member.No != party.Members.Find(Server.Presence.IsThere))];

    public bool AreTogether(Character character, Character other) => Of(character) is { } party && party.Members.Contains(other.No);

    /// <summary>Members of a character's party who are currently in any map, including the character.</summary>
    public IEnumerable<Player> PlayersWith(Character character) =>
        Of(character) is { } party ? Server.World.Players.Where(player => party.Members.Contains(player.Character.No)) : [];

    /// <summary>Whether a character's party has the maximum number of members, and all of them are online.</summary>
    bool IsFull(Character character) => Of(character) is { } party && party.Members.Count >= Most && party.Members.TrueForAll(Server.Presence.IsThere);

    /// <summary>Tells the members of a character's party that the character has reached a new level.</summary>
    public void TellOfLevel(Character character) =>
        Server.Presence.Notify(PlayersWith(character).Select(player => player.Character.No).Where(no => no != character.No), "notify_party_levelup",
            character.Name, character.Level);

    /// <summary>Tells the members of a character's party that the character has died, and to which town it returns.</summary>
    public void TellOfFall(Character character, int town) =>
        Server.Presence.Notify(PlayersWith(character).Select(player => player.Character.No).Where(no => no != character.No), "notify_party_fall",
            character.Name, town);

    Character? LeaderOf(Party party) => MembersOf(party).FirstOrDefault();

    ServerApiResult Found(Character leader)
    {
        if (Of(leader) is not null)
            return GAMEAPIRESULT_ALREADY_IN_PARTY_OR_GUILD;
        _store.Add(leader.No);
        return GAMEAPIRESULT_OK;
    }

    // Checks last whether the player is in another party. So a player who is refused for this reason knows that leaving the other party is
    // enough.
    ServerApiResult Join(Party party, Character character)
    {
        if (party.Members.Contains(character.No))
            return GAMEAPIRESULT_OK;
        if (MembersOf(party).Count >= Most)
            return GAMEAPIRESULT_TOO_MANY_AMOUNT;
        if (Of(character) is not null)
            return GAMEAPIRESULT_ALREADY_IN_PARTY_OR_GUILD;
        int[] others = [.. party.Members];
        party.Members.Add(character.No);
        _store.Save(party);
        if (party.Recruit is { } recruit)
            party.Recruit = recruit.amount > 1 && MembersOf(party).Count < Most ? recruit with { amount = recruit.amount - 1 } : null;
        Server.Presence.Notify(others, "notify_party_join", character.Name);
        End(question => party.Members.Contains(question.From.No) && party.Members.Contains(question.To.No), GAMEAPIRESULT_OK, isYes: true);
        foreach (var player in PlayersWith(character).ToArray())
            Deeds.Look(player);
        return GAMEAPIRESULT_OK;
    }

    void Leave(Character character)
    {
        if (Of(character) is { } party)
            Remove(party, character);
    }

    void Expel(Character leader, int no)
    {
        if (Of(leader) is not { } party || LeaderOf(party) != leader || no == leader.No || !party.Members.Contains(no) || Server.Characters.Find(no) is not { } member)
            return;
        Server.Presence.Notify(no, "notify_party_expel");
        Server.Get<Letters>().SendToAbsent(no, Texts.PartyTitle, Texts.PartyLeft(leader.Name));
        Remove(party, member);
    }

    void Remove(Party party, Character character)
    {
        ForgetRecruit(party, character);
        party.Members.Remove(character.No);
        _store.Save(party);
        Server.Presence.Notify(party.Members, "notify_party_leave", character.Name);
        if (Tidy(party))
            Server.Presence.Notify(party.Members, "notify_area_party_diss");
    }

    /// <summary>Deletes a party that has only one member and is not looking for others.</summary>
    bool Tidy(Party party)
    {
        if (MembersOf(party).Count > 1 || party is { Recruit: not null, Members.Count: > 0 })
            return false;
        _store.Remove(party);
        return true;
    }

    PartyInfoResponse Show(Player asker) => Of(asker.Character) is not { } party ? new() : new()
    {
        leaderNo = LeaderOf(party)!.No,
        party_id = party.No,
        memberInfoS = [.. MembersOf(party).Select(member => Show(member, asker))],
    };

    // The IDs of players within a map (seat numbers) are only valid in that map, so party members in other maps are sent without one.
    PartyMemberInfo Show(Character member, Player asker)
    {
        var player = Server.World.Find(member.No);
        var status = player?.Status ?? Numbers.Of(member, Server.Get<Bonuses>().Of(member), Server);
        return new()
        {
            playerNo = member.No, name = member.Name, jobNo = member.Job, lv = member.Level,
            seatNo = player?.Field == asker.Field ? player.Seat : default,
            hpRate = (float)status.inHP / status.inMaxHP, mpRate = (float)status.inSP / status.inMaxSP,
            logined = Server.Presence.IsThere(member.No), login_channel = member.Channel, autohunt_status = player?.AutoFlag ?? 0,
        };
    }
}
