using static ServerApiResult;

namespace LocalServer;

// Parties that are looking for members. Their passwords are never sent to clients, only whether a password is required.
public sealed partial class Parties
{
    const string Hidden = "*";

    void RegisterRecruits()
    {
        OnPlayer<PartyChangeAcceptRequest>((player, request) => Look(player.Character, request));
        OnPlayer<PartyChangeAcceptAllChannelRequest>((player, request) => Look(player.Character, request));
        OnPlayer<PartyListAcceptRequest>((player, _) => player.Session.Send(new PartyListAcceptResponse
        {
            infoS = [.. Looking(player).Where(info => info.seatNo != default).Take(byte.MaxValue)],
        }));
        OnPlayer<PartyListAcceptAllChannelRequest>((player, _) =>
            player.Session.Send(new PartyListAcceptAllChannelResponse { infoS = [.. Looking(player).Take(byte.MaxValue)] }));
        OnPlayer<PartyTakeupRequest>((player, request) => Answer<PartyTakeupResponse>(player, Take(player, request)));
        OnPlayer<PartyTakeupAllChannelRequest>((player, request) => Answer<PartyTakeupAllChannelResponse>(player, Take(player, request)));
        OnPlayer<PartyGetAcceptStateRequestPacket>((player, _) =>
            player.Session.Send(new PartyGetAcceptStateResponsePacket { isAcceptFlg = Of(player.Character) is { Recruit: not null } }));
    }

    // If a player without a party starts looking for members, a new party is created.
    void Look(Character character, PartyChangeAcceptRequestBase request)
    {
        if (!request.enable)
        {
            StopLooking(character);
            return;
        }
        var party = Of(character) ?? _store.Add(character.No);
        var room = Most - MembersOf(party).Count;
        if (LeaderOf(party) == character && room > 0 && request.amount > 0)
            party.Recruit = new()
            {
                leader_no = character.No, amount = Math.Min(request.amount, room), comment = request.comment, password = request.password,
                minLv = request.minLv, maxLv = request.maxLv, min_fighting_power = request.min_fighting_power, max_fighting_power = request.max_fighting_power,
            };
        Tidy(party);
    }

    /// <summary>
    /// Ends a party's search for members if this character has started it. Called when the character leaves the party or goes offline.
    /// </summary>
    static bool ForgetRecruit(Party party, Character character)
    {
        if (party.Recruit?.leader_no != character.No)
            return false;
        party.Recruit = null;
        return true;
    }

    void StopLooking(Character character)
    {
        if (Of(character) is not { Recruit: not null } party || LeaderOf(party) != character)
            return;
        party.Recruit = null;
        Tidy(party);
    }

    IEnumerable<PartyAcceptInfo> Looking(Player asker)
    {
        foreach (var party in _store.All)
        {
            if (party.Recruit is not { } recruit || LeaderOf(party) is not { } leader)
                continue;
            var player = Server.World.Find(leader.No);
            yield return recruit with
            {
                seatNo = player?.Field == asker.Field ? player.Seat : default,
                password = leader == asker.Character || recruit.password is null or "" ? recruit.password : Hidden,
                leader_no = leader.No, leader_name = leader.Name, channel_no = leader.Channel, party_no = party.No,
            };
        }
    }

    ServerApiResult Take(Player player, PartyTakeupRequestBase request)
    {
        var character = player.Character;
        var leader = request.leader_char_no;
        if (leader == 0 && player.Field.Find(request.seatNo) is Player near)
            leader = near.Character.No;
        if (_store.Of(leader) is not { Recruit: { } recruit } party || LeaderOf(party) is not { } found || found.No != leader)
            return GAMEAPIRESULT_RECRUITMENT_STATE;
        if (recruit.password is { Length: > 0 } password && request.password != password)
            return GAMEAPIRESULT_INVAILD_PASSWORD;
        var power = player.Status.inspection;
        if (character.Level < recruit.minLv || character.Level > recruit.maxLv || power < recruit.min_fighting_power || power > recruit.max_fighting_power
            || MembersOf(party).Exists(member => member.BlackList.Contains(character.No)))
            return GAMEAPIRESULT_RECRUITMENT_CONDITION;
        return Join(party, character);
    }
}
