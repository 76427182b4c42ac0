using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists the equipment in use, worn or in a case, that can be awakened.</summary>
public class EquipArousalSelectController : GrowthTargetSelectController
{
    readonly InventoryDataController places = new(InventoryType.BAG);

    public override string frameTitle => StringTable.GetStringTable(EquipArousalUI2);

    protected override EquipUpgradeCommand command => EquipUpgradeCommand.Arousal;

    protected override StringTable.TableData commandText => EquipArousalUI6;

    protected override string? emptyText => StringTable.GetStringTable(EquipArousalUI35);
    protected override StringTable.TableData emptyTitle => EquipArousalUI1;

    protected override InventoryType[] inventories => places.inventories;

    [ModuleInitializer]
    internal static void Register() => UpgradeUISelectMenu.Add(EquipUpgradeCommand.Arousal, EquipArousalUI1, Create);

    public static EquipArousalSelectController Create() => Create<EquipArousalSelectController>(null);

    protected override string? GetRefusal() => BlacksmithUtil.GetRefusal(rules => rules.equipArousalReleaseLevel, BlacksmithFunctionLimitUI8);

    protected override IEnumerator Load(Action<ConsumableEquipChecker> checker)
    {
        checker(places.EquipChecker);
        yield return places.Initialize();
    }

    protected override List<Bag> GetTargets(InventoryType type) =>
        places.Search(item => item.itemElement is { } kind && EquipArousalUtil.IsPossible(kind) && places.EquipChecker.IsUsedEquip(item.itemUniqueNo), type)!;

    // The window closes after one awakening, because the item has to be upgraded again before the next one.
    protected override IEnumerator Improve(Action<bool> result, Bag item) => EquipUpgradeUtil.EquipArousal(isAwake => isOver = isAwake, item, frameWindowNavigation);

    /// <summary>Fetches the player's items again.</summary>
    protected IEnumerator Reload()
    {
        yield return CommonUtilBase.WhileConnecting(places.Load(places.inventories));
    }
}
