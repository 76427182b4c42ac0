namespace LocalServer;

// Rewards for clearing a dungeon. Most of them come from achievements.
public partial class DungeonRoom
{
    void Clear()
    {
        var time = (int)(1000 * (Server.Time - _begin));
        Finish();
        // Opens the portals on all floors, so that players on lower floors can leave as well.
        _reached.ForEach(floor => OpenWays(floor, isCleared: true));
        foreach (var seat in Seats.Where(HasPart).ToArray())
            Reward(seat.Character, player => Reward(player, time));
    }

    void Reward(Player player, int time)
    {
        var character = player.Character;
        character.DungeonTimes[_dungeon.id] = Math.Min(character.DungeonTimes.GetValueOrDefault(_dungeon.id, int.MaxValue), time);
        Server.Characters.Save(character);
        if (character == Terms.Maker)
            Thank(player);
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
