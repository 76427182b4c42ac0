using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Gives each account the next gift of the calendar once a day, welcomes who was long away, and greets everybody in a new
/// season. Newcomers look around first: their gifts begin on the second day, after the first quest.
/// </summary>
public sealed class DailyGifts : Feature
{
    const int FirstQuest = 1, HoneyedTea = 1010028;

    static readonly Words
        Title = new("Your daily gift", "毎日の贈り物"),
        Text = new("This was behind today's door of the calendar. Come by again tomorrow!\n\nThe people of Low Loom",
            "カレンダーの今日の扉に入っていた品です。また明日もお越しください！\n\n低織り一同"),
        TeaTitle = new("Welcome back", "お帰りなさい"),
        TeaText = new("We kept it warm for you.\n\nThe people of Low Loom", "温めておきました。\n\n低織り一同");

    /// <summary>After how many days somebody is welcomed, and with what: tea comes in a letter.</summary>
    static readonly (int Days, int Teas, int Coins, Words Text)[] Welcomes =
    [
        (14, 10, 0, new("There you are! We kept your tea warm. It is waiting in a letter.", "お帰りなさい！　お茶を温めておきました。手紙に入っています。")),
        (60, 0, 30, new("Pip has put something aside for you, a coin every other day. Coins: 30", "ピップが一日おきに一枚ずつ、コインを取っておいてくれました。コイン：30枚")),
    ];

    /// <summary>The seasons by their schedules. Each greets with a ticket.</summary>
    static readonly (int Schedule, Words Text)[] Seasons =
    [
        (21, new("Kite Wind is here! Hold on to your hat, and take this ticket for a draw.", "凧風の季節です！　帽子を押さえて、くじのチケットをどうぞ。")),
        (22, new("The Long Light is here! Nobody wants to go to bed. Here is a ticket for a draw.", "長い日の季節です！　誰も寝たがりません。くじのチケットをどうぞ。")),
        (23, new("Lantern Tide is here! The evenings glow again. Here is a ticket for a draw.", "灯りの潮の季節です！　夜がまた輝きます。くじのチケットをどうぞ。")),
        (24, new("First Frost is here! Mind the snowballs, and take this ticket for a draw.", "初霜の季節です！　雪玉に気をつけて、くじのチケットをどうぞ。")),
    ];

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
            Server.Database.Together(() =>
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
            // Days in a row are counted, but the calendar alone gives something.
            dailyLoginBonusInfo = new() { chainGainCount = account.GiftsInRow, chainLoginCount = account.GiftsInRow },
            totalLoginBonusInfo = new() { isGetBonus = isNew, isSendMailBonus = isSent, chainGainCount = account.Gifts, chainLoginCount = account.Gifts },
        };
    }

    /// <summary>Gives what a day of the calendar holds. True if that came by letter.</summary>
    bool Give(Character character, int day)
    {
        var calendar = Server.Tables.loginBonussData;
        if (calendar.GetFinalDay()?.day is not { } days || calendar.Find((day - 1) % days + 1) is not { } gift)
            return false;
        gift.GetBonusDetailInfo(day > days, out var itemNo, out var count, out var coins, out var tickets);
        Server.Get<Purse>().Give(character, coins, tickets);
        if (itemNo > 0)
            Server.Get<Letters>().Send(character, Title, Text, [new() { No = itemNo, Count = count, GotAt = Server.Now }]);
        return itemNo > 0;
    }

    string? Welcome(Character character)
    {
        var account = Server.Accounts.Of(character);
        if (account.LastGift is not { } last || Welcomes.ElementAtOrDefault(account.Welcomes) is not { Days: > 0 } welcome
            || Server.EventTime.Today.DayNumber - last.DayNumber < welcome.Days)
            return null;
        Server.Database.Together(() =>
        {
            account.Welcomes++;
            Server.Accounts.Save(account);
            Server.Get<Purse>().Give(account, welcome.Coins);
            if (welcome.Teas > 0)
                Server.Get<Letters>().Send(character, TeaTitle, TeaText, [new() { No = HoneyedTea, Count = welcome.Teas, GotAt = Server.Now }]);
        });
        return welcome.Text.In(account.Language);
    }

    string? GreetSeason(Character character)
    {
        var account = Server.Accounts.Of(character);
        var season = Array.Find(Seasons, season => Server.EventTime.Holds(season.Schedule));
        if (!HasBegun(account, character) || Server.EventTime.LastDayOf(season.Schedule) is not { } end || account.GreetedSeason == end)
            return null;
        // With a clock that was ahead it was greeted in a later season already. The next one greets again.
        if (account.GreetedSeason > end)
        {
            account.GreetedSeason = end;
            Server.Accounts.Save(account);
            return null;
        }
        Server.Database.Together(() =>
        {
            account.GreetedSeason = end;
            Server.Get<Purse>().Give(account, coins: 0, tickets: 1);
        });
        return season.Text.In(account.Language);
    }

    bool HasBegun(Account account, Character character) =>
        character.DoneQuests.ContainsKey(FirstQuest) && EventDay.Of(Server.EventTime.Of(account.Created)) < Server.EventTime.Today;
}
