using static EquipListResponsePacket;

namespace LocalServer;

/// <summary>
/// Mounts and orbs that players rent. The rental time starts when the item is put on. The item disappears when this time ends or when it is
/// taken off.
/// </summary>
public sealed class Hire : Feature
{
    public Hire(Server server) : base(server)
    {
        OnPlayerCommand("GetJuelRestTime", EquipParts.MOUNT);
        OnPlayerCommand("GetJuel2RestTime", EquipParts.Jewel);

        void OnPlayerCommand(string word, EquipParts part) =>
            OnCommand(word, (session, _) => [session.Player is { } player ? SecondsLeft(player.Character, part) : 0]);
    }

    /// <summary>Starts the rental time of an item that was just put on.</summary>
    public static void Begin(Item item, ItemElement kind, Server server)
    {
        if (kind is not { isJewel: true, generalValue1: > 0 } || item.HiredUntil != default)
            return;
        item.HiredUntil = server.Now.AddMinutes(kind.generalValue1);
        server.Items.Save(item);
    }

    /// <summary>Removes rented and lent items that are no longer worn, and all expired items.</summary>
    public static void Return(Player player)
    {
        var character = player.Character;
        var server = player.Session.Server;
        foreach (var item in server.Items.In((int)InventoryType.BAG, character).Concat(server.Items.In(Lending.Place, character)).ToArray())
        {
            var isOver = IsOver(item, server);
            // Keeps a lent costume that is part of a saved set, even if it is not worn at the moment.
            if (!isOver && (item.HiredUntil == default || (Lending.IsLentOut(item) ? player.Bag.IsInUse(item) : player.Bag.IsWorn(item))))
                continue;
            character.Worn.Remove(character.Worn.FirstOrDefault(worn => worn.Value == item.Uid, new(EquipParts.None, 0)).Key);
            Costumes.TakeOff(character, item.Uid);
            player.Bag.Take(item, item.Count);
            if (isOver)
                server.Presence.Notify(character.No, "notify_lent_time_over", item.No);
        }
    }

    /// <summary>
    /// Lists the items in an inventory, after removing expired ones. Expired items that are still worn are removed by <see cref="Return"/>.
    /// </summary>
    public static List<Item> List(Player player, InventoryType place)
    {
        var server = player.Session.Server;
        var items = server.Items.In((int)place, player.Character);
        if (place is not (InventoryType.BAG or InventoryType.GARAGE or InventoryType.AVATAR_GARAGE))
            return items;
        foreach (var item in items.Where(item => IsOver(item, server) && !player.Bag.IsWorn(item)).ToArray())
        {
            items.Remove(item);
            player.Bag.Take(item, item.Count);
            server.Presence.Notify(player.Character.No, "notify_lent_time_over", item.No);
        }
        return items;
    }

    /// <summary>Whether any worn item has expired.</summary>
    public static bool IsOver(Player player) => player.Character.Worn.Values.Concat(player.Character.Costume.Values)
        .Any(uid => player.Session.Server.Items.Find(player.Character, uid) is { } item && IsOver(item, player.Session.Server));

    /// <summary>Whether an item has expired.</summary>
    public static bool IsOver(Item item, Server server) => EndOf(item, server) <= server.Now;

    /// <summary>Moment at which an item expires. Most items never do.</summary>
    public static DateTimeOffset EndOf(Item item, Server server)
    {
        var end = item.HiredUntil == default ? DateTimeOffset.MaxValue : item.HiredUntil;
        return server.Tables.itemData.Find(item.No) is { gettingExpirationMinits: > 0 and var minutes } && item.GotAt.AddMinutes(minutes) is var last && last < end
            ? last
            : end;
    }

    int SecondsLeft(Character character, EquipParts part) =>
        Server.Items.Find(character, character.Worn.GetValueOrDefault(part)) is { } item && item.HiredUntil > Server.Now
            ? (int)(item.HiredUntil - Server.Now).TotalSeconds
            : 0;
}
