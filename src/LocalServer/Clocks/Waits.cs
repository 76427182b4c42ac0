namespace LocalServer;

/// <summary>
/// Lets no wait begin later than now. Otherwise, after the clock was ahead for a while, players would wait until it is that late again.
/// What ends in a stored moment, or counts from one, and keeps players waiting has its line here. So has the day of what comes once a day:
/// it was had today then, and comes tomorrow.
/// </summary>
static class Waits
{
    /// <summary>Mends the waits of a character that comes into a field, and those of its account and guild.</summary>
    public static void Mend(Character character, Server server)
    {
        MendDp(character, server);
        // All that is stored would seem to lie ahead.
        if (server.Now < WrongClocks.Earliest)
            return;
        MendDays(character, server);
        var tables = server.Tables;
        var guilds = server.Get<Guilds>();
        var isMended = Ends(ref character.WorldLineEnd, TimeSpan.FromSeconds(tables.constData.worldInputDelaySeconds));
        if (character.Lasting is { } skill)
            isMended |= Begins(ref skill.Rests);
        if (character.Names is [.., var last] && last.Time > server.Now)
        {
            character.Names[^1] = last with { Time = server.Now };
            isMended = true;
        }
        foreach (var (no, run) in character.IdleRuns)
            isMended |= Ends(ref run.End, TimeSpan.FromSeconds(tables.leavingSystemData.Find(no)?.leavingTime ?? 0));
        foreach (var craft in character.MyRoom?.Crafts.Values.AsEnumerable() ?? [])
            isMended |= Ends(ref craft.End, tables.myRoomRecipeData.Find(craft.Recipe)?.create_time);
        if (isMended)
            server.Characters.Save(character);

        if (guilds.Of(character) is not { } guild)
            return;
        isMended = false;
        foreach (var member in guild.Members)
            isMended |= Begins(ref member.Joined);
        foreach (var craft in guild.House?.Crafts.Values.AsEnumerable() ?? [])
            isMended |= Ends(ref craft.End, TimeSpan.FromHours(tables.guildRoomHouseRecipeData.Find(craft.Recipe)?.create_time ?? 0));
        foreach (var plot in guild.Farms.Values.SelectMany(farm => farm.Plots))
            isMended |= Ends(ref plot.Ripe, tables.guildRoomSeedItemData.Find(plot.Seed)?.GetHarvestTime());
        if (isMended)
            guilds.Save(guild);
        var alliances = server.Get<Alliances>();
        var areMended = false;
        if (alliances.Of(guild) is not { } alliance)
            return;
        foreach (var ally in alliance.Guilds)
            areMended |= Begins(ref ally.Joined);
        if (areMended)
            alliances.Save(alliance);

        bool Begins(ref DateTimeOffset start) => Ends(ref start, TimeSpan.Zero);

        // What the tables do not know any more is over.
        bool Ends(ref DateTimeOffset end, TimeSpan? length)
        {
            var latest = server.Now + (length ?? TimeSpan.Zero);
            if (end <= latest)
                return false;
            end = latest;
            return true;
        }
    }

    // Nobody knows how much time went by since. With what was left then, no room would let him in for hours.
    static void MendDp(Character character, Server server)
    {
        if (character.DpTime <= server.Now)
            return;
        if (character.DpTime > server.Now + WrongClocks.Precision)
            character.Dp = null;
        character.DpTime = server.Now;
        server.Characters.Save(character);
    }

    static void MendDays(Character character, Server server)
    {
        var account = server.Accounts.Of(character);
        var today = server.EventTime.Today;
        var isMended = IsLater(ref character.DeedDay) | IsLater(ref character.ScoreRoomDay) | IsLater(ref character.LastBattle) | IsLater(ref character.LastBattlePay);
        foreach (var quest in character.DoneQuests.Where(quest => quest.Value > today).ToArray())
        {
            character.DoneQuests[quest.Key] = today;
            isMended = true;
        }
        if (isMended)
            server.Characters.Save(character);

        isMended = IsLater(ref account.BeganShopping);
        foreach (var draw in account.Draws.Values)
            isMended |= IsLater(ref draw.Day);
        // Gifts begin on the second day.
        if (account.Created > server.Now)
        {
            account.Created = server.Now;
            isMended = true;
        }
        if (account.LastGift > today)
        {
            account.LastGift = today;
            isMended = true;
        }
        if (account.ShopMonth > today)
        {
            account.ShopMonth = new(today.Year, today.Month, 1);
            isMended = true;
        }
        if (isMended)
            server.Accounts.Save(account);

        bool IsLater(ref DateOnly day)
        {
            if (day <= today)
                return false;
            day = today;
            return true;
        }
    }
}
