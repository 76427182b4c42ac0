using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists the equipment that can be awakened several times in a row, with the upgrades that are needed in between.</summary>
public sealed class EquipMultiArousalSelectController : EquipArousalSelectController
{
    protected override StringTable.TableData notice => EquipArousalUI81;

    [ModuleInitializer]
    internal static new void Register() => UpgradeUISelectMenu.Add(EquipUpgradeCommand.MultiArousal, EquipArousalUI80, Create);

    public static new EquipMultiArousalSelectController Create() => Create<EquipMultiArousalSelectController>(null);

    protected override IEnumerator Improve(Action<bool> result, Bag item)
    {
        var isChanged = false;
        yield return EquipUpgradeUtil.EquipMultiArousal(changed => isChanged = changed, item, equipChecker);
        if (!isChanged)
            yield break;
        yield return Reload();
        result(true);
    }
}
