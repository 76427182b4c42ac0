using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Once a day, gives each account the next gift of the calendar. Also sends a letter to players who return after a long absence, and a
/// greeting in each new season. Gifts begin on the second day of a new account, after its first quest.
/// </summary>
public sealed class DailyGifts : Feature
{
    const int FirstQuest = 1;

    public DailyGifts(Server server) : base(server)
    {
        OnPlayer<ComeBackCheckRequestPacket>((player, _) =>
        {
            var text = Welcome(player.Character);
            player.Session.Send(new ComeBackCheckResponsePacket { result = text is null ? GAMEAPIRESULT_FAIL : GAMEAPIRESULT_OK, message = text ?? "" });
        });
        OnPlayer<ExtraLoginBonusRequestPacket>((player, _) =>
        {
            var text = GreetSeason(player.Character);
            player.Session.Send(new ExtraLoginBonusResponsePacket { result = text is null ? GAMEAPIRESULT_FAIL : GAMEAPIRESULT_OK, message = text ?? "" });
        });
        OnPlayer<LoginBonusGetRequestPacket>((player, _) => player.Session.Send(GiveToday(player.Character)));
    }

    LoginBonusGetResponsePacket GiveToday(Character character)
    {
        var account = Server.Accounts.Of(character);
        var today = Server.EventTime.Today;
        var isNew = HasBegun(account, character) && !(account.LastGift >= today);
        var isSent = false;
        if (isNew)
        {
            Server.Database.Transact(() =>
            {
                account.GiftsInRow = account.LastGift == today.AddDays(-1) ? account.GiftsInRow + 1 : 1;
                account.Gifts++;
                account.LastGift = today;
                account.Welcomes = 0;
                Server.Accounts.Save(account);
                isSent = Give(character, account.Gifts);
            });
        }
        return new()
        {
            // Consecutive days are counted but bring no extra gifts; all gifts come from the calendar.
            dailyLoginBonusInfo = new() { chainGainCount = account.GiftsInRow, chainLoginCount = account.GiftsInRow },
            totalLoginBonusInfo = new() { isGetBonus = isNew, isSendMailBonus = isSent, chainGainCount = account.Gifts, chainLoginCount = account.Gifts },
        };
    }

    /// <summary>Gives the gift for a day of the calendar. Returns true if an item was sent by letter.</summary>
    bool Give(Character character, int day)
    {
        var calendar = Server.Tables.loginBonussData;
        if (calendar.GetFinalDay()?.day is not { } days || calendar.Find((day - 1) % days + 1) is not { } gift)
            return false;
        gift.GetBonusDetailInfo(day > days, out var itemNo, out var count, out var coins, out var tickets);
        Server.Get<Purse>().Give(character, coins, tickets);
        if (itemNo > 0)
            Server.Get<Letters>().Send(character, Texts.DailyGift, Texts.DailyGiftText, [new() { No = itemNo, Count = count, GotAt = Server.Now }]);
        return itemNo > 0;
    }

    string? Welcome(Character character)
    {
        var account = Server.Accounts.Of(character);
        if (account.LastGift is not { } last || Server.Tables.welcomeData.values.OrderBy(row => row.days).ElementAtOrDefault(account.Welcomes) is not { } welcome
            || Server.EventTime.Today.DayNumber - last.DayNumber < welcome.days)
            return null;
        Server.Database.Transact(() =>
        {
            account.Welcomes++;
            Server.Accounts.Save(account);
            Server.Get<Purse>().Give(account, welcome.coins);
            if (welcome.item > 0)
                Server.Get<Letters>().Send(character, Texts.WelcomeBack, Texts.WelcomeBackText, [new() { No = welcome.item, Count = welcome.count, GotAt = Server.Now }]);
        });
        return Server.Names.Of("LoginWelcomes", welcome.days, 1, welcome.message).In(account.Language);
    }

    string? GreetSeason(Character character)
    {
        var account = Server.Accounts.Of(character);
        if (!HasBegun(account, character) || Server.Tables.seasonGreetingData.values.FirstOrDefault(row => Server.EventTime.Holds(row.schedule)) is not { } season
            || Server.EventTime.LastDayOf(season.schedule) is not { } end || account.GreetedSeason == end)
            return null;
        // While the clock was ahead, the account received the greeting of a later season. It gets no greeting now, but the next season
        // brings one again.
        if (account.GreetedSeason > end)
        {
            account.GreetedSeason = end;
            Server.Accounts.Save(account);
            return null;
        }
        Server.Database.Transact(() =>
        {
            account.GreetedSeason = end;
            Server.Get<Purse>().Give(account, coins: 0, season.tickets);
        });
        return Server.Names.Of("LoginSeasons", season.schedule, 1, season.message).In(account.Language);
    }

    bool HasBegun(Account account, Character character) =>
        character.DoneQuests.ContainsKey(FirstQuest) && EventDay.Of(Server.EventTime.Of(account.Created)) < Server.EventTime.Today;
}
