using static ServerApiResult;

namespace LocalServer;

// Party settings: sharing experience, and fighting at a common level.
public sealed partial class Parties
{
    /// <summary>Distance in metres within which party members share the reward for a defeated monster.</summary>
    const float Near = 80;

    void RegisterSettings()
    {
        OnPlayer<GetPartySettingRequest>((player, _) => player.Session.Send(Of(player.Character) is { } party
            ? new GetPartySettingRespons { result = GAMEAPIRESULT_OK, isShareExp = party.SharesExp, isLevelSync = party.SyncsLevels }
            : new() { result = GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD }));
        OnPlayer<SetPartySettingRequest>((player, request) =>
            Answer<SetPartySettingRespons>(player, Set(player.Character, request.isShareExp, request.isLevelSync)));
        OnPlayer<PartyGetLevelSyncInfoRequest>((player, request) => player.Session.Send(new PartyLevelSyncInfoResponse
        {
            result = _store.Find(request.party_no) is null ? GAMEAPIRESULT_INVAILD_PARAMETER
                : GAMEAPIRESULT_OK, isStatusCorrect = _store.Find(request.party_no) is { SyncsLevels: true },
        }));
        OnPlayer<PartyGetLevelSyncInfoCharaRequest>((player, request) => player.Session.Send(new PartyLevelSyncInfoCharaResponse
        {
            result = GAMEAPIRESULT_OK, isStatusCorrect = _store.Of(request.target_character_no) is { SyncsLevels: true },
        }));
    }

    /// <summary>Players who share the reward for a defeated monster: all nearby members of the party, including the given player.</summary>
    /// <param name="player">Player who has fought.</param>
    /// <param name="place">Position of the fight.</param>
    /// <param name="missed">Players who took part in the fight, but have lost their connection since.</param>
    public Player[] SharersWith(Player player, Vector3 place, Player[] missed) => Of(player.Character) is not { SharesExp: true } party ? [player] :
    [
        .. player.Field.Players.Concat(missed).Where(other => other == player || party.Members.Contains(other.Character.No) && other is { IsReady: true, IsAlive: true }
            && Vector3.Distance(other.Position, place) < Near),
    ];

    /// <summary>
    /// Reduces a character's strength to that of the lowest-level party member in the same map, if the party has enabled this. Does not
    /// apply if party members fight against each other.
    /// </summary>
    public void SyncLevel(Player player, ChrStatResponsePacket status)
    {
        var character = player.Character;
        if (player.Field.IsAmongFoes || Of(character) is not { SyncsLevels: true } party)
            return;
        var lowest = player.Field.Players.Select(other => other.Character).Where(other => party.Members.Contains(other.No)).Append(character).Min(member => member.Level);
        if (lowest >= character.Level)
            return;
        status.inAtkToPlayer = Part(status.inAtkToPlayer);
        status.inAtkToMob = Part(status.inAtkToMob);
        status.isLevelSyncAtk = true;
        status.inMatkToPlayer = Part(status.inMatkToPlayer);
        status.inMatkToMob = Part(status.inMatkToMob);
        status.isLevelSyncMatk = true;

        int Part(int value) => (int)((long)value * lowest / character.Level);
    }

    ServerApiResult Set(Character leader, bool sharesExp, bool syncsLevels)
    {
        if (Of(leader) is not { } party || LeaderOf(party) != leader)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        party.SharesExp = sharesExp || syncsLevels;
        party.SyncsLevels = syncsLevels;
        _store.Save(party);
        Server.Presence.Notify(party.Members, "notify_switch_party_exp_type", syncsLevels ? 2 : sharesExp ? 1 : 0);
        return GAMEAPIRESULT_OK;
    }
}
