using static ServerApiResult;

namespace LocalServer;

// What a fort gives to those who have held it.
public sealed partial class Sieges
{
    void Chests() => OnCommand("GainFortRewardList", (session, args) => session.Player is { } player
        ? Open(player, args.Int(0) == 0 ? InventoryType.BAG : InventoryType.GARAGE) : [(int)GAMEAPIRESULT_FAIL, ""]);

    // Who came later has not held it.
    bool HasPart(Character character, Fort fort) => fort.Defences > 0 && !fort.Served.Contains(character.No)
        && Server.Get<Guilds>().Of(character) is { } guild && guild.Find(character.No)!.Joined <= fort.Filled
        && Server.Get<Alliances>().Find(fort.Alliance)?.Find(guild) is { } ally && ally.Joined <= fort.Filled;

    // Each siege in a row adds one.
    object[] Open(Player player, InventoryType place)
    {
        if (Server.Tables.siegeFortsData.FindFromReleaseFortFieldNo(player.Field.No) is not { } kind || Find(kind.fort_no) is not { } fort || !HasPart(player.Character, fort)
            || !Keepers.Near(player, NPCType.OccupiedTowerItemBox).Any())
            return [(int)GAMEAPIRESULT_INVAILD_STATE, ""];
        var rank = Math.Min(fort.Defences, SiegeFortsElement.DEFENSE_RANK_MAX);
        if (Server.Tables.itemData.Find(kind.box_item_id[rank - 1]) is not { } item)
            return [(int)GAMEAPIRESULT_FAIL, ""];
        var isTaken = Server.Database.Try(() =>
        {
            fort.Served.Add(player.Character.No);
            forts.Save(fort);
            return player.Bag.Add(item, rank + 1, place);
        });
        return isTaken ? [(int)GAMEAPIRESULT_OK, $"{item.itemNo},{rank + 1}"] : [(int)player.Bag.Refusal, ""];
    }
}
