/*
 * Registers two effects with ItemUse, which takes one item, runs the effect in a transaction, and
 * keeps the item unless the effect returns OK. Recovery items go to Helps, which needs a living
 * player and either runs the item's script through Applies or restores HP and SP from its table
 * row. Revival items need a dead player and a field that permits reviving.
 */
using static InventoryUseResponsePacket;
using static ItemElement;

namespace LocalServer;

/// <summary>Tea, food and other items that restore HP and SP, have the effects in their script, or revive dead players.</summary>
public sealed class Medicine : Feature
{
    const int HpOfTheRevived = 50;

    public Medicine(Server server) : base(server)
    {
        server.Get<ItemUse>().Add(NewItemSubKind.RECOVERY, (player, used) => Helps(player, used.Kind) ? Result.OK : Result.NG);
        server.Get<ItemUse>().Add(NewItemSubKind.REVIVAL, (player, _) =>
        {
            if (player.IsAlive || player.Field.Rules is not { is_revive: true })
                return Result.NG;
            player.Revive(HpOfTheRevived);
            return Result.OK;
        });
    }

    static bool Helps(Player player, ItemElement kind)
    {
        // The pattern does not match null, so a field without rules refuses the item too.
        if (!player.IsAlive || player.Afflictions.IsHelpless || player.Field.Rules is not { heal_item_use: true })
            return false;
        // A script replaces the plain recovery: adjustHP and adjustSP are not read then.
        if (kind.script.Length > 0)
            return Applies(player, kind);
        if (!(kind.adjustHP > 0 && player.Hp < player.MaxHp || kind.adjustSP > 0 && player.Sp < player.Status.inMaxSP))
            return false;
        // Negative values count as 0. Only HP is scaled by Healing, and the cast drops the
        // fraction: 55 * 0.5 gives 27.
        player.Heal((long)(Math.Max(kind.adjustHP, 0) * player.Afflictions.Healing));
        player.SetSp(player.Sp + Math.Max(kind.adjustSP, 0));
        return true;
    }

    // Medicine is not used up if the player has no status effect that it cures.
    static bool Applies(Player player, ItemElement kind)
    {
        var now = player.Session.Server.Time;
        // One useful command is enough to use up the item. The |= operator does not short-circuit,
        // so later commands still run.
        var helps = false;
        foreach (var command in ScriptCommand.Read(kind.script))
        {
            if (command.Word == Afflictions.Remedy)
                helps |= player.Afflictions.Cure(command, now);
            else if (command.Word == "call")
                helps |= player.Call((int)command.Number(0), command.Number(1));
            else if (command.Word == "transform")
            {
                player.TakeShape((int)command.Number(0), now + command.Number(1));
                helps = true;
            }
            else if (!Afflictions.Knows(command.Word))
                Log.Warning("server", $"{kind.jpName} ({kind.itemNo}): the script contains the unknown command {command.Word}.");
            else
            {
                player.Afflictions.Take(command, player, 0, now);
                helps = true;
            }
        }
        return helps;
    }
}
