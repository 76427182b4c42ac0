using static ServerApiResult;

namespace LocalServer;

/// <summary>Opens battle royales at fixed times, and lets players in.</summary>
public sealed class Royals : Feature
{
    /// <summary>Item ID of the pot lid, the prize for winning a battle royale.</summary>
    public const int PotLid = 6026201;

    readonly Openings _openings;

    public Royals(Server server) : base(server)
    {
        _openings = new(server);
        server.World.Due += OpenByTheClock;
        OnPlayer<PvPvEBattleRoyalEventGetSearchRoomInfoRequest>((player, _) => player.Session.Send(new PvPvEBattleRoyalEventGetSearchRoomInfoResponse
        {
            result = Find(player.Character) is { } room ? MayEnter(player.Character, room) : GAMEAPIRESULT_PVPVE_BATTLE_ROYAL_NOT_FOUND_ROOM,
            evendId = Find(player.Character)?.Terms.MasterNo ?? 0,
        }));
        OnPlayer<PvPvEBattleRoyalEventRoomEntryRequest>((player, _) => Answer<PvPvEBattleRoyalEventRoomEntryResponse>(player, Enter(player)));
        OnPlayer<PvPvEBattleRoyalEventGetResultRequest>((player, _) =>
            player.Session.Send(new PvPvEBattleRoyalEventGetResultResponse { rank = (player.Field.Room as RoyalRoom)?.RankOf(player.Character) ?? 0 }));
        OnPlayer<PvPvEBattleRoyalEventGetDamageIgnoreAreaInfoRequest>((player, _) =>
        {
            var (center, radius) = (player.Field.Room as RoyalRoom)?.Circle ?? default;
            player.Session.Send(new PvPvEBattleRoyalEventGetDamageIgnoreAreaInfoResponse { centerPos = center, radius = radius });
        });
    }

    /// <summary>Sends winners the pot lid for their first victory. There is no prize if nobody was defeated.</summary>
    public void Honour(Character[] winners, int players)
    {
        foreach (var winner in winners.Length < players ? winners : [])
        {
            if (winner.HasPotLid)
                continue;
            Server.Database.Transact(() =>
            {
                winner.HasPotLid = true;
                Server.Characters.Save(winner);
                Server.Get<Letters>().Send(winner, Texts.RoyalPrizeTitle, Texts.RoyalPrize, [new() { No = PotLid, Count = 1, GotAt = Server.Now }]);
            });
        }
    }

    // Players without a guild are only offered a guild battle if there is no other battle.
    MixedRoom? Find(Character character) => Server.Get<Rooms>().Open.OfType<MixedRoom>().Where(room => room.IsWaiting)
        .OrderBy(room => room.IsOfGuilds && Server.Get<Guilds>().Of(character) is null).FirstOrDefault();

    static ServerApiResult MayEnter(Character character, MixedRoom room)
    {
        if (room.Has(character))
            return GAMEAPIRESULT_OK;
        if (!room.SuitsLevel(character))
            return GAMEAPIRESULT_PVPVE_BATTLE_ROYAL_TOO_HIGH_LV;
        // Does not check whether the player's guild is admitted, because clients show that themselves.
        if (!room.SuitsGuild(character))
            return GAMEAPIRESULT_OK;
        return room.FreeSideFor(character, out var isFull) is not null ? GAMEAPIRESULT_OK
            : isFull ? GAMEAPIRESULT_PVPVE_BATTLE_ROYAL_TOO_MANY_TEAM_MEMBER : GAMEAPIRESULT_PVPVE_BATTLE_ROYAL_TOO_MANY_TEAM;
    }

    ServerApiResult Enter(Player player)
    {
        var character = player.Character;
        if (!Keepers.Near(player, NPCType.PvPvEEntry).Any() || Find(character) is not { } room)
            return GAMEAPIRESULT_PVPVE_BATTLE_ROYAL_NOT_FOUND_ROOM;
        if (MayEnter(character, room) is not GAMEAPIRESULT_OK and var refusal)
            return refusal;
        if (!room.SuitsGuild(character))
            return GAMEAPIRESULT_FAIL;
        return Server.Get<Rooms>().Bring(player, room, room.Find(character)?.Side ?? room.FreeSideFor(character, out _)) ? GAMEAPIRESULT_OK : GAMEAPIRESULT_FAIL;
    }

    void OpenByTheClock()
    {
        foreach (var battle in Server.Tables.pvPvEBattleRoyalEventData.FindInSessions(Server.EventTime.Now))
        {
            foreach (var wait in _openings.Take(battle.eventId, battle.makeRoomTimes, TimeSpan.FromMinutes(battle.waitTimeMin)))
                MixedRoom.Open(Server, battle, wait);
        }
    }
}
