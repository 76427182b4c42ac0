namespace LocalServer;

/// <summary>
/// NPCs who sell, make or exchange things. Requests do not say which NPC a player is talking to, so all NPCs near the player count.
/// </summary>
static class Keepers
{
    const float Reach = 15;

    /// <summary>NPCs of these kinds near a player.</summary>
    public static IEnumerable<NPCElement> Near(Player player, params NPCType[] kinds) => player.Session.Server.Tables.npcData.FindAll(player.Field.No)
        .Where(keeper => kinds.Contains(keeper.npcType) && IsNear(player, keeper));

    /// <summary>Shop IDs of the NPCs near a player.</summary>
    public static IEnumerable<int> ShopsNear(Player player, params NPCType[] kinds) => Near(player, kinds).SelectMany(keeper => keeper.shopNos);

    public static bool IsNear(Player player, NPCElement person) => person.fieldNo == player.Field.No && person.IsForLevel(player.Character.Level)
        && player.Session.Server.EventTime.Holds(person.activeSchedule)
        && Vector2.Distance(new(person.position.X, person.position.Z), new(player.Position.X, player.Position.Z)) <= Reach;
}
