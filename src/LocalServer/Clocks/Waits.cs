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
        // What was had today would come once more as soon as a clock that is behind is right again.
        var isBehind = server.Get<WrongClocks>().IsBehind(server.Now);
        if ((!isBehind && MendDays(character, server.EventTime.Today)) | MendWaits(character, server))
            server.Characters.Save(character);
        var account = server.Accounts.Of(character);
        if (!isBehind && MendDays(account, server))
            server.Accounts.Save(account);
        var guilds = server.Get<Guilds>();
        if (guilds.Of(character) is not { } guild)
            return;
        if (MendWaits(guild, server))
            guilds.Save(guild);
        var alliances = server.Get<Alliances>();
        if (alliances.Of(guild) is { } alliance && MendWaits(alliance, server.Now))
            alliances.Save(alliance);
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

    // All of these say whether there was anything to mend.

    static bool MendDays(Character character, DateOnly today)
    {
        var isMended = Limit(ref character.ScoreRoomDay, today) | Limit(ref character.LastBattle, today) | Limit(ref character.LastBattlePay, today);
        foreach (var quest in character.DoneQuests.Where(quest => quest.Value > today).ToArray())
        {
            character.DoneQuests[quest.Key] = today;
            isMended = true;
        }
        return isMended;
    }

    static bool MendWaits(Character character, Server server)
    {
        var tables = server.Tables;
        var isMended = Limit(ref character.WorldLineEnd, server.Now.AddSeconds(tables.constData.worldInputDelaySeconds));
        if (character.Lasting is { } skill)
            isMended |= Limit(ref skill.Rests, server.Now);
        if (character.Names is [.., var last] && last.Time > server.Now)
        {
            character.Names[^1] = last with { Time = server.Now };
            isMended = true;
        }
        // What the tables do not know any more is over.
        foreach (var (no, run) in character.IdleRuns)
            isMended |= Limit(ref run.End, server.Now.AddSeconds(tables.leavingSystemData.Find(no)?.leavingTime ?? 0));
        foreach (var craft in character.MyRoom?.Crafts.Values.AsEnumerable() ?? [])
            isMended |= Limit(ref craft.End, server.Now + (tables.myRoomRecipeData.Find(craft.Recipe)?.create_time ?? default));
        return isMended;
    }

    static bool MendDays(Account account, Server server)
    {
        var today = server.EventTime.Today;
        // Gifts begin on the second day.
        var isMended = Limit(ref account.BeganShopping, today) | Limit(ref account.Created, server.Now);
        foreach (var draw in account.Draws.Values)
            isMended |= Limit(ref draw.Day, today);
        if (account.LastGift > today)
        {
            account.LastGift = today;
            isMended = true;
        }
        return isMended | Limit(ref account.ShopMonth, new(today.Year, today.Month, 1));
    }

    static bool MendWaits(Guild guild, Server server)
    {
        var tables = server.Tables;
        var isMended = false;
        foreach (var member in guild.Members)
            isMended |= Limit(ref member.Joined, server.Now);
        foreach (var craft in guild.House?.Crafts.Values.AsEnumerable() ?? [])
            isMended |= Limit(ref craft.End, server.Now.AddHours(tables.guildRoomHouseRecipeData.Find(craft.Recipe)?.create_time ?? 0));
        foreach (var plot in guild.Farms.Values.SelectMany(farm => farm.Plots))
            isMended |= Limit(ref plot.Ripe, server.Now + (tables.guildRoomSeedItemData.Find(plot.Seed)?.GetHarvestTime() ?? default));
        return isMended;
    }

    static bool MendWaits(Alliance alliance, DateTimeOffset now)
    {
        var isMended = false;
        foreach (var ally in alliance.Guilds)
            isMended |= Limit(ref ally.Joined, now);
        return isMended;
    }

    static bool Limit<T>(ref T time, T latest) where T : IComparable<T>
    {
        if (time.CompareTo(latest) <= 0)
            return false;
        time = latest;
        return true;
    }
}
