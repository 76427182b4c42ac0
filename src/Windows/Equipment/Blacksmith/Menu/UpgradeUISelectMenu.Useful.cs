using System.Collections;
using Equip;
using static Equip.EquipUpgradeCommand;

namespace GELM;

// What a smith can do for what is worn stands out; all else is written in a low voice.
public sealed partial class UpgradeUISelectMenu
{
    static IEnumerator FindUseful(HashSet<EquipUpgradeCommand> useful)
    {
        using var things = new InventoryDataController(InventoryType.BAG);
        yield return CommonUtilBase.WhileConnecting(things.Initialize());
        var worn = things.Search(item => things.EquipChecker.IsUsedEquip(item.itemUniqueNo));
        useful.UnionWith(worn.SelectMany(item => EquipUpgradeUtil.CreateEquipArmorCommand(item, things.EquipChecker)));
    }

    // Where a smith offers to do it once, doing it many times comes second.
    static bool StandsOut(EquipUpgradeCommand command, List<EquipUpgradeCommand> offered, HashSet<EquipUpgradeCommand> useful) =>
        SingleOf(command) is var single && useful.Contains(single) && (single == command || !offered.Contains(single));

    static EquipUpgradeCommand SingleOf(EquipUpgradeCommand command) => command switch
    {
        BulkUpgrade => Upgrade,
        BulkEvolution or MultiEvolution => Evolution,
        MultiArousal => Arousal,
        MultiItemRefine => ItemRefine,
        _ => command,
    };
}
