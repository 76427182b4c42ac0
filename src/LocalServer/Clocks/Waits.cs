namespace LocalServer;

/// <summary>
/// Corrects waiting times after the system clock was ahead for a while. Otherwise players would have to wait until that later time comes
/// again. Every stored time that players have to wait for is listed here, and also the day of everything that is available once a day: a
/// day in the future is replaced by today, and players get the next one tomorrow.
/// </summary>
static class Waits
{
    /// <summary>Corrects the waiting times of a character that enters a map, and those of its account and guild.</summary>
    public static void Mend(Character character, Server server)
    {
        MendDp(character, server);
        // A clock without a valid time cannot be used for corrections: every stored time would seem to be in the future.
        if (server.Now < WrongClocks.Earliest)
            return;
        // While the clock is behind, stored days stay unchanged. Otherwise players would receive daily rewards a second time once the clock
        // is right again.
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

    // If the time at which DP were last counted is in the future, the time passed since then is unknown. All DP are restored, because
    // otherwise the player might be kept out of rooms for hours.
    static void MendDp(Character character, Server server)
    {
        if (character.DpTime <= server.Now)
            return;
        if (character.DpTime > server.Now + WrongClocks.Precision)
            character.Dp = null;
        character.DpTime = server.Now;
        server.Characters.Save(character);
    }

    // The methods below return whether they corrected anything.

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
        // Idle dungeon runs and crafting jobs that are missing in the tables count as finished.
        foreach (var (no, run) in character.IdleRuns)
            isMended |= Limit(ref run.End, server.Now.AddSeconds(tables.leavingSystemData.Find(no)?.leavingTime ?? 0));
        foreach (var craft in character.MyRoom?.Crafts.Values.AsEnumerable() ?? [])
            isMended |= Limit(ref craft.End, server.Now + (tables.myRoomRecipeData.Find(craft.Recipe)?.create_time ?? default));
        return isMended;
    }

    static bool MendDays(Account account, Server server)
    {
        var today = server.EventTime.Today;
        // Daily gifts begin on the second day of an account, so its day of creation is corrected too.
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
