using static EquipListResponsePacket;

namespace LocalServer;

/// <summary>Mounts and orbs that are only hired. Their time begins when they are put on; they are gone when it is over, or when they are taken off.</summary>
public sealed class Hire : Feature
{
    public Hire(Server server) : base(server)
    {
        OnPlayerCommand("GetJuelRestTime", EquipParts.MOUNT);
        OnPlayerCommand("GetJuel2RestTime", EquipParts.Jewel);

        void OnPlayerCommand(string word, EquipParts part) =>
            OnCommand(word, (session, _) => [session.Player is { } player ? SecondsLeft(player.Character, part) : 0]);
    }

    /// <summary>Begins the time of what was just put on.</summary>
    public static void Begin(Item item, ItemElement kind, Server server)
    {
        if (kind is not { isJewel: true, generalValue1: > 0 } || item.HiredUntil != default)
            return;
        item.HiredUntil = server.Now.AddMinutes(kind.generalValue1);
        server.Items.Save(item);
    }

    /// <summary>Sends back what is no longer worn, or was worn long enough. Says whether there was any.</summary>
    public static bool Return(Player player)
    {
        var character = player.Character;
        var server = player.Session.Server;
        var returned = server.Items.In((int)InventoryType.BAG, character).FindAll(item =>
            item.HiredUntil != default && (item.HiredUntil <= server.Now || !character.Worn.ContainsValue(item.Uid)));
        foreach (var item in returned)
        {
            character.Worn.Remove(character.Worn.FirstOrDefault(worn => worn.Value == item.Uid, new(EquipParts.None, 0)).Key);
            player.Bag.Take(item, item.Count);
        }
        return returned.Count > 0;
    }

    /// <summary>Whether the time of something that is worn is over.</summary>
    public static bool IsOver(Player player) => player.Session.Server.Get<Lending>().IsOver(player.Character)
        || player.Character.Worn.Any(worn => worn.Key is EquipParts.MOUNT or EquipParts.Jewel
            && player.Session.Server.Items.Find(player.Character, worn.Value) is { } item
            && item.HiredUntil != default && item.HiredUntil <= player.Session.Server.Now);

    int SecondsLeft(Character character, EquipParts part) =>
        Server.Items.Find(character, character.Worn.GetValueOrDefault(part)) is { } item && item.HiredUntil > Server.Now
            ? (int)(item.HiredUntil - Server.Now).TotalSeconds
            : 0;
}
