namespace LocalServer;

// What places and scores are worth.
public sealed partial class Rankings
{
    static readonly Words Title = new("Your name on the slate", "石板にあなたの名前が");

    void Pay(TotalRankingElement row, BoardPlace place)
    {
        var things = Server.Tables.GetTotalRankingRankRewardData(row.isGuild).Find(row.id)
            .Where(reward => reward.isValid && reward.minRank <= place.Place && place.Place <= reward.maxRank).Select(reward => (reward.itemNo, reward.itemNum)).ToArray();
        var trophies = row.isGuild ? [] : Server.Tables.soloRankingTrophyData.values
            .Where(trophy => trophy.rankingId == row.id && trophy.rank == place.Place).Select(trophy => trophy.id).ToArray();
        if (things.Length == 0 && trophies.Length == 0)
            return;
        var what = Kinds[row.rankingType];
        var text = row.isGuild
            ? new Words($"The chalk is dry. By {what.English}, your guild came in at number {place.Place}.", $"順位が決まりました。「{what.Japanese}」で、ギルドは{place.Place}位でした。")
            : new Words($"The chalk is dry. By {what.English}, you came in at number {place.Place}.", $"順位が決まりました。「{what.Japanese}」で、あなたは{place.Place}位でした。");
        if (trophies.Length > 0)
            text = new(text.English + "\n\nThe title is yours to keep. Your profile lets you wear it.", text.Japanese + "\n\n称号はずっとあなたのものです。プロフィールで付けられます。");
        foreach (var winner in MembersOf(row, place.Owner))
        {
            winner.Trophies.UnionWith(trophies);
            Server.Characters.Save(winner);
            Send(winner, text, things);
        }
    }

    void Pay(TotalRankingElement row, long owner, TotalRankingScoreRewardElement reward)
    {
        var what = Kinds[row.rankingType];
        foreach (var winner in MembersOf(row, owner))
            Send(winner, new($"By {what.English}, you have reached {reward.score:#,0}. This goes with it.", $"「{what.Japanese}」が{reward.score:#,0}に届きました。お祝いの品をどうぞ。"),
                [(reward.itemNo, reward.itemNum)]);
    }

    void Send(Character winner, Words text, IEnumerable<(int no, int count)> things) => Server.Get<Letters>().Send(winner, Title,
        new(text.English + "\n\nThe people of Low Loom", text.Japanese + "\n\n低織り一同"),
        things.Select(thing => new Item { No = thing.no, Count = thing.count, GotAt = Server.Now }));

    IEnumerable<Character> MembersOf(TotalRankingElement row, long owner)
    {
        if (!row.isGuild)
            return Server.Characters.Find((int)owner) is { } character ? [character] : [];
        return Server.Get<Guilds>().Find((int)owner) is { } guild ? Server.Get<Guilds>().MembersOf(guild).Select(entry => entry.character).ToArray() : [];
    }
}
