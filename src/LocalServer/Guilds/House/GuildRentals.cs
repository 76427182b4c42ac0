/*
 * Lets guilds buy slots, rent facilities into them and enter the rented places. The state lies in
 * the guild: RentalPlaces holds the bought slots, Rentals the facility and end time for each slot,
 * and Farms the progress for each facility. Open adds a slot, Rent fills it or extends what runs
 * there, and Enter leads members to the guild's own copy of the facility's field. A rental that
 * has ended stays in Rentals, so RentalAt and IsRented compare its end with Server.Now before it
 * counts.
 */
using static ServerApiResult;

namespace LocalServer;

/// <summary>Facilities that guilds rent by the day for guild points, and the doors that lead there.</summary>
public sealed class GuildRentals : Feature
{
    readonly Guilds _guilds;

    public GuildRentals(Server server) : base(server)
    {
        _guilds = server.Get<Guilds>();
        OnPlayer<GuildRoomRentalInfoRequestPacket>((player, _) => player.Session.Send(Tell(_guilds.Of(player.Character))));
        // Always lists stone and wood, even if there is none, because clients would keep showing the former amount otherwise.
        OnPlayer<GuildRoomMaterialInfoRequestPacket>((player, _) => player.Session.Send(new GuildRoomMaterialInfoResponsePacket
        {
            info = [.. ((int[])[server.Tables.constData.stoneItemId, server.Tables.constData.woodItemId])
                .Select(item => new GuildRoomMaterialInfo { item_id = item, item_count = _guilds.Of(player.Character)?.House?.Stock.GetValueOrDefault(item) ?? 0 })],
        }));
        OnPlayer<GuildRoomFacilityEnableRentalRequestPacket>((player, _) =>
        {
            var guild = _guilds.Of(player.Character);
            // Evaluated once into an array, because both lists below must match by position, and
            // IsOffered depends on the current time. Without a guild or hall the array is empty,
            // so ExpOf is never called with null.
            var offers = server.Tables.guildRoomFacilityData.values.Where(facility => guild is { House: not null } && IsOffered(guild, facility)).ToArray();
            player.Session.Send(new GuildRoomFacilityEnableRentalResponsePacket
            {
                facility_type = [.. offers.Select(facility => facility.id)],
                facility_exp = [.. offers.Select(facility => ExpOf(guild!, facility.id))],
            });
        });
        OnPlayer<GuildRoomFacilityRentalRequestPacket>((player, request) =>
            server.Get<GuildHouses>().AnswerAndTell<GuildRoomFacilityRentalResponsePacket>(player, Rent(player.Character, request)));
        OnPlayer<GuildRoomRentalSectionOpenRequestPacket>((player, request) =>
            server.Get<GuildHouses>().AnswerAndTell<GuildRoomRentalSectionOpenResponsePacket>(player, Open(player.Character, request.section_id)));
        OnPlayer<GuildRoomFacilityEntryRequestPacket>((player, request) => player.Session.Send(Enter(player, request.facility_index)));
        // Sends a player who leaves the guild out of its facilities. The copy is compared as well,
        // so that only someone in this guild's copy is moved.
        _guilds.Left += (guild, character) =>
        {
            if (server.World.Find(character.No) is { } player && character.Copy == guild.Host
                && server.Tables.guildRoomFacilityData.values.Any(facility => facility.field_no == player.Field.No))
                Travel.SendBack(player);
        };
        _guilds.Merging += Move;
    }

    /// <summary>The rented facility that a player is in; null if the player is elsewhere or the rental has ended.</summary>
    public GuildRoomFacilityElement? Around(Player player, Guild guild, int facility) =>
        player.Character.Copy == guild.Host && IsRented(guild, facility) && Server.Tables.guildRoomFacilityData.Find(facility) is { } row
        && row.field_no == player.Field.No ? row : null;

    /// <summary>
    /// Adds up the farm's experience values, so 30 and 12 give 42. The farm is found by facility,
    /// not by slot, and counts as 0 if the guild has none.
    /// </summary>
    static int ExpOf(Guild guild, int facility) => guild.Farms.GetValueOrDefault(facility)?.Exp.Values.Sum() ?? 0;

    /// <summary>
    /// A rental is over at the very moment of its end. The slot then counts as empty, and Rent
    /// overwrites the old entry.
    /// </summary>
    Rental? RentalAt(Guild guild, int place) => guild.Rentals.GetValueOrDefault(place) is { } rental && rental.End > Server.Now ? rental : null;

    /// <summary>
    /// Searches all slots, because a facility may be rented in any one of them.
    /// </summary>
    bool IsRented(Guild guild, int facility) => guild.Rentals.Values.Any(rental => rental.Facility == facility && rental.End > Server.Now);

    bool IsOffered(Guild guild, GuildRoomFacilityElement facility) => IsForRent(facility) && !IsRented(guild, facility.id);

    /// <summary>
    /// Slots that cost 0 points belong to every guild without being listed in RentalPlaces. The
    /// hall itself is not checked here.
    /// </summary>
    IEnumerable<int> PlacesOf(Guild guild) => Server.Tables.guildRoomRentalSectionData.values
        .Where(place => place.guild_point == 0 || guild.RentalPlaces.Contains(place.id)).Select(place => place.id);

    /// <summary>Next slot for a facility that the guild can buy; null if it already has one slot for each facility.</summary>
    GuildRoomRentalSectionElement? NextPlace(Guild guild) => PlacesOf(guild).Count() >= Server.Tables.guildRoomFacilityData.values.Count(IsForRent) ? null
        : Server.Tables.guildRoomRentalSectionData.values.FirstOrDefault(place => place.guild_point > 0 && !guild.RentalPlaces.Contains(place.id));

    /// <summary>
    /// Facilities that are permanently open need no rental, and one without a field could not be
    /// entered.
    /// </summary>
    static bool IsForRent(GuildRoomFacilityElement facility) => facility is { is_permanent_open: false, field_no: > 0 };

    GuildRoomRentalInfoResponsePacket Tell(Guild? guild)
    {
        if (guild is not { House: not null })
            return new();
        // The second list holds at most one ID, because NextPlace offers slots one at a time.
        int[] places = [.. PlacesOf(guild)], next = NextPlace(guild) is { } place ? [place.id] : [];
        // An empty slot is sent with its index only. Remaining seconds are cut off, not rounded:
        // 59.9 becomes 59.
        return new()
        {
            info = [.. places.Select(place => RentalAt(guild, place) is { } rental
                ? new GuildRoomRentalInfo { index = place, facility_type = rental.Facility, left_time = (int)(rental.End - Server.Now).TotalSeconds,
                    exp = ExpOf(guild, rental.Facility) }
                : new GuildRoomRentalInfo { index = place })],
            open_count = places.Length,
            enable_open_count = next.Length,
            enable_open_section_id = next,
        };
    }

    ServerApiResult Open(Character buyer, int place)
    {
        if (_guilds.LedBy(buyer) is not { House: not null } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        // Slots can only be bought in table order. With 2 free slots and 3 facilities for rent,
        // one more slot is on offer; after that NextPlace gives null and each request is refused.
        if (NextPlace(guild) is not { } next || next.id != place)
            return GAMEAPIRESULT_GUILD_ROOM_NOT_UNLOCK;
        if (guild.Points < next.guild_point)
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        Server.Database.Transact(() =>
        {
            guild.RentalPlaces.Add(place);
            _guilds.Spend(guild, next.guild_point);
        });
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Rent(Character tenant, GuildRoomFacilityRentalRequestPacket request)
    {
        if (_guilds.LedBy(tenant) is not { House: not null } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (!PlacesOf(guild).Contains(request.facility_index))
            return GAMEAPIRESULT_GUILD_ROOM_NOT_UNLOCK;
        if (Server.Tables.guildRoomFacilityData.Find(request.facility_type) is not { } facility)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        // The limits are inclusive and apply to each request, not to the total length after
        // extensions.
        if (request.rental_day < facility.min_rental_day || request.rental_day > facility.max_rental_day)
            return GAMEAPIRESULT_GUILD_ROOM_RENTAL_DATE_ERROR;
        // Refuses if another member has just rented a facility in this slot, or if the rental that the player wants to extend has just
        // ended.
        var running = RentalAt(guild, request.facility_index);
        // A new rental needs an empty slot and a facility that does not run in another slot. An
        // extension needs the same facility to be running in this slot; if nothing runs, the
        // comparison with null refuses it.
        if (request.bNewRental ? running is not null || !IsOffered(guild, facility) : running?.Facility != facility.id)
            return request.bNewRental ? GAMEAPIRESULT_GUILD_ROOM_ALREADY_RENTAL : GAMEAPIRESULT_GUILD_ROOM_NO_RENTAL;
        // Widened to long before multiplying, so that a high cost times many days does not
        // overflow.
        var price = (long)facility.cost * request.rental_day;
        if (guild.Points < price)
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        Server.Database.Transact(() =>
        {
            // An extension is added to the old end, so no paid time is lost: 2 days left plus 3
            // more end in 5 days. A new rental has no running one and starts now.
            guild.Rentals[request.facility_index] = new(facility.id, (running?.End ?? Server.Now).AddDays(request.rental_day));
            _guilds.Spend(guild, price);
        });
        return GAMEAPIRESULT_OK;
    }

    GuildRoomFacilityEntryResponsePacket Enter(Player player, int place)
    {
        if (_guilds.Of(player.Character) is not { House: not null } guild)
            return new() { result = GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD };
        if (RentalAt(guild, place) is not { } rental || Server.Tables.guildRoomFacilityData.Find(rental.Facility) is not { field_no: > 0 } facility)
            return new() { result = GAMEAPIRESULT_GUILD_ROOM_NO_RENTAL };
        // Admission is a function that looks up the guild and the rental when it is called, so it
        // follows changes in membership and extensions.
        var copy = Server.World.Copies.Visit(guild.Host, facility.field_no, character => _guilds.Of(character) == guild && IsRented(guild, facility.id), copy =>
        {
            copy.IsLeftAtLogin = true;
            copy.Ticked += () =>
            {
                // Checks the rental on each tick instead of using a fixed end, because an
                // extension may move the end while players are inside.
                if (IsRented(guild, facility.id))
                    return;
                // Reads the players before the copy's end is set, so that those still inside are
                // told which facility has closed.
                Server.Presence.Notify(copy.Field.Players.Select(tenant => tenant.Character.No), "notify_land_end", facility.id);
                copy.End = Server.Time;
            };
        });
        var reply = Server.Get<GuildFarms>().Show(guild, facility);
        reply.result = GAMEAPIRESULT_OK;
        reply.room_uid = copy.No;
        return reply;
    }

    // When guilds merge, the remaining guild takes over farms that it does not have yet. For all rentals of the other guild, the remaining
    // days are refunded in guild points.
    void Move(Guild guest, Guild host)
    {
        // Only whole days are refunded: 2.9 days at 100 points give 200, and less than a day gives
        // nothing. A facility missing from the table counts as costing 0.
        foreach (var rental in guest.Rentals.Values.Where(rental => rental.End > Server.Now))
            guest.Points += (long)(rental.End - Server.Now).TotalDays * (Server.Tables.guildRoomFacilityData.Find(rental.Facility)?.cost ?? 0);
        // A slot that both guilds have bought is kept once.
        host.RentalPlaces = [.. host.RentalPlaces.Union(guest.RentalPlaces)];
        // TryAdd leaves the host's own farm untouched if both guilds have one for the same
        // facility.
        foreach (var (facility, farm) in guest.Farms)
            host.Farms.TryAdd(facility, farm);
    }
}
