namespace LocalServer;

// The guardians that guilds have appointed stand in the forts of their alliance.
public sealed partial class Sieges
{
    void Guardians()
    {
        OnPlayer<GuildGuardianGetInfoLAlliRequest>((player, _) => player.Session.Send(new GuildGuardianGetInfoLAlliResponse { infoS = Told(player) }));
        OnPlayer<GuildGuardianGetInfoLAllAllianceRequest>((player, _) => player.Session.Send(new GuildGuardianGetInfoLAllAllianceResponse { infoS = Told(player) }));
        OnPlayer<GuildGuardianRebirthRequest>((player, request) => Answer<GuildGuardianRebirthResponse>(player,
            player.Field.Room is FortBattle battle ? battle.Recall(player, request.uid, request.obj_id) : ServerApiResult.GAMEAPIRESULT_INVAILD_STATE));
        OnPlayerCommand("RepareFortObj", (player, args) =>
            player.Field.Room is FortBattle battle ? battle.Mend(player, args.Int(0)) : ServerApiResult.GAMEAPIRESULT_INVAILD_STATE);
    }

    /// <summary>One of each guild that has one.</summary>
    public IEnumerable<(Guild guild, Guardian guardian)> GuardiansOf(Alliance alliance)
    {
        foreach (var guild in Server.Get<Alliances>().GuildsOf(alliance))
        {
            if (guild.Guardians.Find(guardian => guardian.IsAppointed) is { } guardian)
                yield return (guild, guardian);
        }
    }

    /// <summary>Those whom somebody can call back, and first that of his own guild.</summary>
    public IEnumerable<(Guild guild, Guardian guardian)> GuardiansOf(Character character) => Server.Get<Alliances>().Of(character) is { } alliance
        ? GuardiansOf(alliance).OrderByDescending(entry => entry.guild.Has(character)) : [];

    /// <summary>What it costs somebody's guild to call one back. The more stand in a fort, the more each costs.</summary>
    public int PriceOf(Guardian guardian, Character character) => Server.Tables.guildGuardianInfoListData.Find(guardian.Monster) is not { } info ? 0
        : info.PriceToReturn(Server.Get<GuildGuardians>().BuffOf(Server.Get<Guilds>().Of(character)!).revivalGp, GuardiansOf(character).Count(), Server.Tables.constData);

    // Clients offer to call back the first one.
    GuardianData[] Told(Player player) => [.. GuardiansOf(player.Character)
        .OrderBy(entry => player.Field.Room is FortBattle battle && battle.IsGuardedBy(entry.guild)).Select(entry => entry.guardian.Told())];
}
