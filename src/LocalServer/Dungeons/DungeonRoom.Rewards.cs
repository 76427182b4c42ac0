namespace LocalServer;

// What it brings to come to the end. Most of it is told by deeds.
public partial class DungeonRoom
{
    static readonly Words
        Title = new("For leading the way", "案内のお礼"),
        Text = new("You opened the way for the others. This did not fit into your bag.\n\nDelve", "道を開いてくれてありがとう。バッグに入らなかった分を送るよ。\n\nデルヴ");

    readonly HashSet<Character> rewarded = [];
    int? time;

    void Clear()
    {
        time = (int)(1000 * (Server.Time - begin));
        Finish();
        // Those who are further down walk out through it.
        reached.ForEach(floor => OpenWays(floor, isCleared: true));
        foreach (var player in Players.ToArray())
            Reward(player);
    }

    // Whoever was on his way just then gets his part as soon as he is there.
    void Reward(Player player)
    {
        var character = player.Character;
        if (time is not { } taken || !Has(character) || !rewarded.Add(character))
            return;
        Server.Database.Together(() =>
        {
            character.DungeonTimes[dungeon.id] = Math.Min(character.DungeonTimes.GetValueOrDefault(dungeon.id, int.MaxValue), taken);
            Server.Characters.Save(character);
            if (character == Terms.Maker)
                Thank(player);
        });
        Deeds.Note(player, AchieveType.ChallengeDungeonClear, dungeon.id);
    }

    void Thank(Player player)
    {
        foreach (var thing in dungeon.creatorRewardInfo.Where(thing => thing is { itemNo: > 0, count: > 0 }))
        {
            if (Server.Tables.itemData.Find(thing.itemNo) is { } kind && !player.Bag.Add(kind, thing.count))
                Server.Get<Letters>().Send(player.Character, Title, Text, [new() { No = thing.itemNo, Count = thing.count, GotAt = Server.Now }]);
        }
    }
}
