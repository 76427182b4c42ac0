namespace LocalServer;

/// <summary>Players who come back on another day get a higher drop rate and more experience for a while.</summary>
sealed class DailyBonus : Feature
{
    public static readonly TimeSpan Length = TimeSpan.FromMinutes(30);

    const int Percent = 20;

    // Sends all temporary effects, which players see in one list: this bonus, boosts from achievements, the costume ticket, and food.
    public DailyBonus(Server server) : base(server) => OnPlayer<BuffExListRequestPacket>((player, _) =>
    {
        var rest = player.Character.BonusEnd - server.Now;
        player.Session.Send(new BuffExListResponsePacket
        {
            BuffEx =
            [
                .. rest <= TimeSpan.Zero ? [] : new BuffExInfo[]
                {
                    new()
                    {
                        id = server.Tables.constData.buffExTweetBuffId,
                        time_abs_end = (int)Length.TotalSeconds, time_abs_use = (int)(Length - rest).TotalSeconds,
                    },
                },
                .. DeedBoosts.Describe(player.Character, server),
                .. server.Get<Lending>().Describe(player.Character),
                .. server.Get<Blessings>().Describe(player.Character),
            ],
        });
    });

    public static void Greet(Character character, Server server)
    {
        if (EventDay.Of(server.EventTime.Of(character.LastVisit)) != server.EventTime.Today)
            character.BonusEnd = server.Now + Length;
        character.LastVisit = server.Now;
    }

    public static CharSpecialBonusInfo Of(Character character, Server server)
    {
        var rest = (float)Math.Max((character.BonusEnd - server.Now).TotalSeconds, 0);
        return rest > 0 ? new() { expup_val = Percent, expup_rest_sec = rest, dropup_val = Percent, dropup_rest_sec = rest } : default;
    }

    public static void AddTo(BuffAffectInfo sum, Character character, Server server)
    {
        var share = character.BonusEnd > server.Now ? Percent / 100f : 0;
        sum.addExpRate += share;
        sum.addJobExpRate += share;
        sum.addItemDropRate += share;
    }
}
