using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

// Gives an item an element, or makes it strong against a race of monsters.
public static partial class SmithyFlows
{
    extension(EquipUpgradeUtil)
    {
        /// <summary>
        /// Lets the player give an item an element. The callback receives true if they did; it is not called if the smith refuses.
        /// </summary>
        public static IEnumerator EquipElementAssign(Action<bool> result, Bag item, FrameWindowNavigation? navigation)
        {
            var data = new AssignAttributeDataController { onlyTarget = item };
            var refusal = GetRefusal(item, rules => rules.equipAssignAttributeReleaseLevel, BlacksmithFunctionLimitUI7);
            if (refusal is null)
            {
                yield return CommonUtilBase.WhileConnecting(data.Initialize());
                refusal = data.hasStones ? null : data.whyNoStone;
            }
            yield return refusal is null ? WaitFor(AssignAttributeController.Create(data, isEndClose: true, navigation), result) : Tell(refusal);
        }

        /// <summary>
        /// Lets the player make an item strong against a race of monsters. The callback receives true if they did; it is not called if the
        /// smith refuses.
        /// </summary>
        public static IEnumerator EquipTypeAssign(Action<bool> result, Bag item, FrameWindowNavigation? navigation)
        {
            var refusal = GetRefusal(item, rules => rules.equipAssignRaceTypeReleaseLevel, BlacksmithFunctionLimitUI6)
                ?? (item.monster_type != 0 ? Text(BagBlacksmithError11) : null);
            return refusal is null
                ? WaitFor(EquipAssignRaceTypeWindowController.Create(new() { onlyTarget = item }, isEndClose: true, navigation), result)
                : Tell(refusal);
        }
    }

    static IEnumerator WaitFor(AssignWindowController window, Action<bool> result)
    {
        var isChanged = false;
        window.onClose = changed => isChanged = changed;
        yield return Until.Gone(window);
        result(isChanged);
    }
}
