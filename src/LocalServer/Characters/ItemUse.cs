/*
 * Handles requests to use an item from the bag. The handler calls Use, which checks the item and
 * its cooldown, lets TakesEffect apply the effect and only then takes one piece away. The client
 * gets an answer in either case, but a fresh status only on success.
 */
using static InventoryUseResponsePacket;
using static ItemElement;

namespace LocalServer;

/// <summary>Lets players drink, eat and use what they carry.</summary>
public sealed class ItemUse : Feature
{
    const int HpOfTheRevived = 50;

    /// <summary>
    /// The Server.Time from which a character may use an item number again, so all piles of that
    /// number share one cooldown. It is held in memory only.
    /// </summary>
    readonly Dictionary<(int character, int item), double> ready = [];

    public ItemUse(Server server) : base(server) => OnPlayer<InventoryUseRequestPacket>((player, request) =>
    {
        var result = Use(player, request);
        player.Session.Send(new InventoryUseResponsePacket { inResult = result, itemUniqueNo = request.outUniqueNo });
        if (result == Result.OK)
            player.ShowStatus();
    });

    Result Use(Player player, InventoryUseRequestPacket request)
    {
        if (player.Bag.Find(request.outUniqueNo) is not { } item || Server.Tables.itemData.Find(item.No) is not { itemKind: NewItemKind.USE } kind)
            return Result.NG_NON;
        var key = (player.Character.No, item.No);
        // The cooldown is tested first because TakesEffect already heals or revives and must not
        // run before the time is up. A missing entry reads as 0.
        if (Server.Time < ready.GetValueOrDefault(key) || !TakesEffect(player, kind))
            return Result.NG;
        ready[key] = Server.Time + kind.cooltime;
        player.Bag.Take(item, 1);
        return Result.OK;
    }

    static bool TakesEffect(Player player, ItemElement kind)
    {
        switch (kind.itemsubKind)
        {
            // One useful part is enough: with full HP, an item that restores both still works if
            // SP is missing. An item that could restore nothing is refused and stays in the bag.
            case NewItemSubKind.RECOVERY when player.IsAlive && player.Field.Rules is { heal_item_use: true }
                && (kind.adjustHP > 0 && player.Hp < player.MaxHp || kind.adjustSP > 0 && player.Sp < player.Status.inMaxSP):
                player.Heal(Math.Max(kind.adjustHP, 0));
                player.SetSp(player.Sp + Math.Max(kind.adjustSP, 0));
                return true;
            case NewItemSubKind.REVIVAL when !player.IsAlive && player.Field.Rules is { is_revive: true }:
                player.Revive(HpOfTheRevived);
                return true;
            case NewItemSubKind.RECOVERY or NewItemSubKind.REVIVAL:
                return false;
            default:
                Log.Warning("server", $"{kind.jpName} ({kind.itemNo}) does nothing yet.");
                return false;
        }
    }
}
