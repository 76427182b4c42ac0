namespace LocalServer;

/// <summary>People who sell, make or exchange things. Requests do not say with whom a player talks, so that all who stand near count.</summary>
static class Keepers
{
    const float Reach = 15;

    /// <summary>The people of these kinds that stand near a player.</summary>
    public static IEnumerable<NPCElement> Near(Player player, params NPCType[] kinds) => player.Session.Server.Tables.npcData.FindAll(player.Field.No)
        .Where(keeper => kinds.Contains(keeper.npcType) && IsNear(player, keeper));

    /// <summary>The numbers of the shops that they have.</summary>
    public static IEnumerable<int> ShopsNear(Player player, params NPCType[] kinds) => Near(player, kinds).SelectMany(keeper => keeper.shopNos);

    public static bool IsNear(Player player, NPCElement person) => person.fieldNo == player.Field.No && person.IsForLevel(player.Character.Level)
        && player.Session.Server.EventTime.Holds(person.activeSchedule)
        && Vector2.Distance(new(person.position.X, person.position.Z), new(player.Position.X, player.Position.Z)) <= Reach;
}
