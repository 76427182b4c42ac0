namespace LocalServer;

/// <summary>
/// Everything that players, guilds and items have for a limited time. Each kind of stored end time has to be listed here, so that it can be
/// corrected after the clock was wrong.
/// </summary>
/// <param name="server">Server whose data is corrected.</param>
/// <param name="change">Returns the corrected end time, from the old one and the longest duration that can be granted at once.</param>
sealed class Rights(Server server, Func<DateTimeOffset, TimeSpan, DateTimeOffset> change)
{
    // The stored end time does not tell which ticket, achievement or book granted the right, so the longest possible duration is assumed.
    readonly TimeSpan _lending = Longest(server.Tables.itemData.values.Where(kind => kind.itemsubKind == ItemElement.NewItemSubKind.ACCOUNT_BUFF)
        .Select(ticket => TimeSpan.FromMinutes(ticket.generalValue1)));
    readonly TimeSpan _boost = Longest(server.Tables.achievementData.values.Select(deed => AchievementBoost.Parse(deed.buff)?.Length ?? default));
    readonly TimeSpan _reading = Longest(server.Tables.itemData.values.SelectMany(LentSkills.TaughtBy).Select(command => TimeSpan.FromMinutes(command.Number(1))));
    readonly TimeSpan _guildSkill = Longest(GuildSkillUtil.GetGuildSkillEnableTimeList(server.Tables).Select(hours => TimeSpan.FromHours(hours))
        .Concat(server.Tables.guildSkillData.values.Select(skill => TimeSpan.FromSeconds(skill.effect_time))));

    public void ChangeAll()
    {
        foreach (var account in server.Accounts.All())
            Change(account);
        foreach (var character in server.Characters.All().ToArray())
            Change(character);
        foreach (var guild in server.Get<Guilds>().All.ToArray())
            Change(guild);
        server.Get<Market>().ChangeEnds(change);
        server.Get<Sieges>().ChangeBeginnings(change);
    }

    void Change(Account account)
    {
        foreach (var (course, end) in account.Courses.ToArray())
            account.Courses[course] = change(end, Courses.Length);
        server.Accounts.Save(account);
    }

    void Change(Character character)
    {
        character.BonusEnd = EndOf(character.BonusEnd, DailyBonus.Length);
        character.LentUntil = EndOf(character.LentUntil, _lending);
        foreach (var (target, boost) in character.Boosts.ToArray())
            character.Boosts[target] = boost with { End = change(boost.End, _boost) };
        foreach (var (food, end) in character.Blessings.ToArray())
            character.Blessings[food] = change(end, Blessings.LengthOf(food, server));
        foreach (var (skill, end) in character.BookSkills.ToArray())
            character.BookSkills[skill] = change(end, _reading);
        server.Characters.Save(character);
        foreach (var item in server.Items.In((int)InventoryType.BAG, character).Concat(server.Items.In(Lending.Place, character)))
            Change(item);
    }

    void Change(Item item)
    {
        var kind = server.Tables.itemData.Find(item.No);
        var lifetime = TimeSpan.FromMinutes(kind?.gettingExpirationMinits ?? 0);
        if (item.HiredUntil == default && item.RaisedUntil == default && lifetime == default)
            return;
        item.HiredUntil = EndOf(item.HiredUntil, Lending.IsLentOut(item) ? _lending : TimeSpan.FromMinutes(kind?.generalValue1 ?? 0));
        item.RaisedUntil = EndOf(item.RaisedUntil, Blessings.LengthOf(item.ElementStone, server));
        if (lifetime > TimeSpan.Zero && item.GotAt != default)
            item.GotAt = change(item.GotAt + lifetime, lifetime) - lifetime;
        server.Items.Save(item);
    }

    void Change(Guild guild)
    {
        foreach (var (place, rental) in guild.Rentals.ToArray())
            guild.Rentals[place] = rental with { End = change(rental.End, Days(server.Tables.guildRoomFacilityData.Find(rental.Facility)?.max_rental_day)) };
        foreach (var (skill, running) in guild.Running.ToArray())
            guild.Running[skill] = running with { Until = change(running.Until, _guildSkill) };
        if (guild.Style is { } style)
            guild.Style = style with { Until = change(style.Until, Days(server.Tables.guildStyleData.Find(style.No)?.max_day)) };
        server.Get<Guilds>().Save(guild);
    }

    static TimeSpan Longest(IEnumerable<TimeSpan> lengths) => lengths.DefaultIfEmpty().Max();

    static TimeSpan Days(int? count) => TimeSpan.FromDays(count ?? 0);

    // Corrects a single end time. A right that was never granted has none, and stays unchanged.
    DateTimeOffset EndOf(DateTimeOffset end, TimeSpan length) => end == default ? end : change(end, length);
}
