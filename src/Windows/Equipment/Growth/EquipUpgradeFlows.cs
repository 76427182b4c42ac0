using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>Opens the window in which a single item or job ring is upgraded.</summary>
public static class EquipUpgradeFlows
{
    [ModuleInitializer]
    internal static void Register()
    {
        GrowthCommands.Add(EquipUpgradeCommand.Upgrade, UpgradeUISelectUI2, EquipUpgradeUtil.EquipUpgrade, BagCommandMenu.Kind.Upgrade);
        GrowthCommands.Add(EquipUpgradeCommand.JobRingUpgrade, UpgradeUISelectUI2, EquipUpgradeUtil.EquipUpgradeFeatureRing, BagCommandMenu.Kind.Upgrade);
    }

    extension(EquipUpgradeUtil)
    {
        /// <summary>
        /// Lets the player upgrade an item with materials. The callback receives true if the item gained anything; it is not called if
        /// upgrading is refused.
        /// </summary>
        public static IEnumerator EquipUpgrade(Action<bool> result, Bag target, FrameWindowNavigation? navigation) => Feed(result, target, navigation, new());

        public static IEnumerator EquipUpgradeFeatureRing(Action<bool> result, Bag target, FrameWindowNavigation? navigation) =>
            Feed(result, target, navigation, new FeatureRingUpgradeDataController());
    }

    /// <summary>Reason why the player's character may not upgrade anything now; null if it may.</summary>
    public static string? GetUpgradeRefusal() => BlacksmithUtil.GetRefusal(rules => rules.equipUpgradeReleaseLevel, BlacksmithFunctionLimitUI1)
        ?? (SceneManager.inst.hasUpgradePenaltyItem ? StringTable.GetStringTable(PenaltyUpgradeUI9) : null);

    static IEnumerator Feed(Action<bool> result, Bag target, FrameWindowNavigation? navigation, EquipUpgradeDataController data)
    {
        var refusal = GetUpgradeRefusal()
            ?? (target.upgrade_count >= target.itemElement?.upgMaxLv ? StringTable.GetStringTable(EquipUogradeSelectUI10)
            : CommonUtil.CheckItemOwner(target) ? StringTable.GetStringTable(BagBlacksmithError1)
            : null);
        if (refusal is not null)
        {
            yield return OkDialog.Create(null, "", refusal);
            yield break;
        }
        using (data)
        {
            yield return CommonUtilBase.WhileConnecting(data.Initialize());
            var isUpgraded = false;
            var window = EquipUpgradeWindowController.Create(data, target, navigation);
            window.onClose += changed => isUpgraded = changed;
            yield return Until.Gone(window);
            result(isUpgraded);
        }
    }
}
