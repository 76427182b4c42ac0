namespace LocalServer;

// What it brings to come to the end. Most of it is told by deeds.
public partial class DungeonRoom
{
    readonly HashSet<Character> _rewarded = [];
    int? _time;

    void Clear()
    {
        _time = (int)(1000 * (Server.Time - _begin));
        Finish();
        // Those who are further down walk out through it.
        _reached.ForEach(floor => OpenWays(floor, isCleared: true));
        RewardEach(Players, Reward);
    }

    // A player who was on the way just then gets the reward on arrival.
    void Reward(Player player)
    {
        var character = player.Character;
        if (_time is not { } taken || !Has(character) || !_rewarded.Add(character))
            return;
        Server.Database.Transact(() =>
        {
            character.DungeonTimes[_dungeon.id] = Math.Min(character.DungeonTimes.GetValueOrDefault(_dungeon.id, int.MaxValue), taken);
            Server.Characters.Save(character);
            if (character == Terms.Maker)
                Thank(player);
        });
        Deeds.Note(player, AchieveType.ChallengeDungeonClear, _dungeon.id);
    }

    void Thank(Player player)
    {
        foreach (var thing in _dungeon.creatorRewardInfo.Where(thing => thing is { itemNo: > 0, count: > 0 }))
        {
            if (Server.Tables.itemData.Find(thing.itemNo) is { } kind && !player.Bag.Add(kind, thing.count))
                Server.Get<Letters>().Send(player.Character, Texts.DungeonLeaderTitle, Texts.DungeonLeader,
                    [new() { No = thing.itemNo, Count = thing.count, GotAt = Server.Now }]);
        }
    }
}
