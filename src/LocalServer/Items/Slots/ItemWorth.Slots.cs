/*
 * Sums the bonuses of beads in worn gear. AddSlots adds each bead's bonuses from the item table
 * through the Add method for items, and then its growth, entry by entry, through the Add method
 * below.
 */
using static GrowSoulOrbElement;

namespace LocalServer;

// Bonuses of beads in the slots of gear.
static partial class ItemWorth
{
    /// <summary>Adds the effects of all beads in worn gear. Some kinds of beads count only once, even if several are worn.</summary>
    public static void AddSlots(IEnumerable<Item> worn, BuffAffectInfo sum, Server server)
    {
        // IDs of the effects that count once. If two beads share such an effect, the second is
        // skipped entirely, including its growth.
        var effects = new HashSet<int>();
        foreach (var content in worn.SelectMany(item => item.Slots).OfType<SlotContent>())
        {
            if (server.Tables.itemData.Find(content.No) is not { } kind
                || server.Tables.slotBuffData.Find(kind.generalValue1) is { isOverlap: false } single && !effects.Add(single.slot_buff_id))
                continue;
            // The temporary item has only a number, so the bead counts with its values from the
            // tables.
            Add(new Item { No = content.No }, sum, server);
            foreach (var growth in Equip.GrowSoulOrbUtil.GetEffectInfo(kind, content.OrbLevel, content.OrbExp).growInfoS ?? [])
                Add((GrowType)growth.growType, growth.growValue, growth.optionValue, sum);
        }
    }

    static void Add(GrowType type, float value, int race, BuffAffectInfo sum)
    {
        // Status values lose their fraction per entry: 1.5 and 1.5 add 2, not 3. Rates keep it.
        // Other types add nothing.
        switch (type)
        {
            case GrowType.GrowType_STR: sum.addStr += (int)value; break;
            case GrowType.GrowType_INT: sum.addInt += (int)value; break;
            case GrowType.GrowType_VIT: sum.addVit += (int)value; break;
            case GrowType.GrowType_MEN: sum.addMen += (int)value; break;
            case GrowType.GrowType_DEX: sum.addDex += (int)value; break;
            case GrowType.GrowType_MOVE_SPEED_RATE: sum.addMoveSpeedRate += value; break;
            case GrowType.GrowType_ATK_SPEED_RATE: sum.addAttackSpeedRate += value; break;
            case GrowType.GrowType_RACE_DAMAGE_RATE: Races.DamageTo(race, sum) += value; break;
            case GrowType.GrowType_RACE_RESIST_RATE: Races.ProtectionFrom(race, sum) += value; break;
        }
    }
}
