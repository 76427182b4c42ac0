using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using GELM.EquipExtractAttribute;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Commands for the element of a single item: raise it for a while, or take it out.</summary>
public static class ElementFlows
{
    [ModuleInitializer]
    internal static void Register() =>
        GrowthCommands.Add(EquipUpgradeCommand.ElementStrengthening, ElementUpgradeUI1,
            EquipUpgradeUtil.ElementStrengtheningCommand, BagCommandMenu.Kind.ElementStrengthening);

    extension(EquipUpgradeUtil)
    {
        /// <summary>
        /// Raises the element of an item for a while. The callback receives true if that succeeded; it is not called if that is impossible.
        /// </summary>
        public static IEnumerator ElementStrengtheningCommand(Action<bool> result, Bag target, FrameWindowNavigation? navigation) => IsForbiddenHere
            ? TellForbidden()
            : SlotFlows.Choose((items, equipment) => [.. EquipUpgradeUtil.CanElementStrengtheningUseList(equipment, items).Values], target, ItemBagMenuUI21,
                stones => EquipElementStrengtheningController.Create(result, stones, target, navigation));

        /// <summary>Opens the window that takes elements out of equipment, unless the item belongs to somebody else.</summary>
        public static IEnumerator EquipElementExtract(Action<bool> result, Bag target, FrameWindowNavigation? navigation)
        {
            if (CommonUtil.CheckItemOwner(target))
            {
                yield return OkDialog.Tell(BagBlacksmithError1);
                yield break;
            }
            var window = ExtractAttributeTargetSelectWindowController.Create(isEndClose: true, navigation);
            window.onClose = result;
            yield return Until.Gone(window);
        }
    }

    /// <summary>
    /// Whether elements cannot be raised on the current map, because the map forbids it or because nobody may change their equipment there.
    /// </summary>
    internal static bool IsForbiddenHere => SceneManager.inst is { isStatusRestrictField: true } or { currentFieldStatus.pyroxeneDisabled: true };

    internal static IEnumerator TellForbidden()
    {
        yield return OkDialog.Tell(ItemDetailUI46, AdjustStatusFieldUI10);
    }
}
