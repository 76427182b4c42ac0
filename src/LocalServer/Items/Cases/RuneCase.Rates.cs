/*
 * Reads the script commands of the gems in one rune and adds their gains to a message (AddRates),
 * whose totals can then be added to the sum of a character's bonuses (AddRatesTo).
 */
namespace LocalServer;

// What the beads in runes give besides the base values. Percents stand in their scripts.
public partial class RuneCase
{
    static void AddRates(InventoryListResponsePacket.Bag rune, CrystalCaseGetAddStatusResponse sum)
    {
        var rate = SortFilterUtil.GemRate(rune);
        foreach (var command in SortFilterUtil.CountingGems(rune).SelectMany(gem => ScriptCommand.Read(gem.script)))
        {
            // A command with the number 4 at a rate of 0.5 gives 2, which the percentage cases
            // below store as 0.02. Words without a case are ignored.
            var gain = command.Number(0) * rate;
            switch (command.Word)
            {
                case "upAtkrate_player": sum.soulgem_add_gem_dmg_player_rate += gain / 100; break;
                case "upAtkrate_mob": sum.soulgem_add_gem_dmg_mob_rate += gain / 100; break;
                case Change.Speed: sum.soulgem_add_move_speed_rate += gain / 100; break;
                case "upCoolSpeedRate": sum.soulgem_add_cool_speed_rate += gain / 100; break;
                // A weight, not a percentage, so it is not divided. The cast drops the fraction of
                // each command by itself: two gains of 1.5 add 2 in all, not 3.
                case "upBagWeight": sum.soulgem_add_bag_weight_limit += (int)gain; break;
                case "upExpRate": sum.soulgem_add_exp_rate += gain / 100; break;
                case "upJobExpRate": sum.soulgem_add_jexp_rate += gain / 100; break;
                case "upItemDropRate": sum.soulgem_add_drop_rate += gain / 100; break;
            }
        }
    }

    static void AddRatesTo(BuffAffectInfo sum, CrystalCaseGetAddStatusResponse gain)
    {
        sum.addPlayerAtkRate += gain.soulgem_add_gem_dmg_player_rate;
        sum.addMobAtkRate += gain.soulgem_add_gem_dmg_mob_rate;
        sum.addMoveSpeedRate += gain.soulgem_add_move_speed_rate;
        sum.addCoolTimeSpeedRate += gain.soulgem_add_cool_speed_rate;
        sum.addBagWeight += gain.soulgem_add_bag_weight_limit;
        sum.addExpRate += gain.soulgem_add_exp_rate;
        sum.addJobExpRate += gain.soulgem_add_jexp_rate;
        sum.addItemDropRate += gain.soulgem_add_drop_rate;
    }
}
