using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Opens the window in which a soul orb gains levels, for a loose orb or for one in a slot of equipment.</summary>
public static class GrowSoulOrbFlow
{
    [ModuleInitializer]
    internal static void Register() =>
        GrowthCommands.Add(EquipUpgradeCommand.GrowSoulOrb, UpgradeUISelectUI6, EquipUpgradeUtil.EquipUpgradeGrowSoulOrb, BagCommandMenu.Kind.GrowSoulOrb);

    extension(EquipUpgradeUtil)
    {
        /// <summary>
        /// Lets the player upgrade a soul orb. The callback receives true if the orb gained anything; it is not called if upgrading is
        /// refused.
        /// </summary>
        public static IEnumerator EquipUpgradeGrowSoulOrb(Action<bool> result, Bag target, FrameWindowNavigation? navigation) => Start(result, target, navigation);
    }

    /// <summary>Reason why the player's character may not upgrade soul orbs yet; null if it may.</summary>
    internal static string? GetRefusal() => BlacksmithUtil.GetRefusal(rules => rules.growSoulOrbReleaseLevel, BlacksmithFunctionLimitUI2);

    /// <summary>Opens the window for a soul orb. If equipment has several in its slots, the player chooses one first.</summary>
    internal static IEnumerator Feed(Action<bool> result, Bag target, GrowSoulOrbDataController data, FrameWindowNavigation? navigation)
    {
        Bag? parent = null;
        if (target.itemElement is { isEquipUniqueInfo: true })
        {
            var orbs = new List<Bag>();
            yield return CommonUtilBase.WhileConnecting(SlotAction.GetSlottedSoulOrbs(found => orbs = found.FindAll(orb => GrowSoulOrbUtil.CheckUpgradeTarget(orb,
                orb.itemElement!)), target));
            if (orbs.Count == 0)
            {
                yield return OkDialog.Tell(GrowSoulOrbUI24);
                yield break;
            }
            var chosen = orbs.Count == 1 ? orbs[0] : default(Bag?);
            if (chosen is null)
            {
                var picker = TargetItemSelectController.Create(orb => chosen = orb, [.. orbs], StringTable.GetStringTable(GrowSoulOrbUI1));
                navigation?.PushFrameWindow(picker, false);
                yield return picker;
            }
            if (chosen is not { } orb)
                yield break;
            parent = target;
            target = orb;
        }
        if (!GrowSoulOrbUtil.CheckUpgradeTarget(target, target.itemElement!))
        {
            yield return OkDialog.Tell(EquipUogradeSelectUI10);
            yield break;
        }
        var window = GrowSoulOrbWindowController.Create(data, target, parent, navigation);
        window.onClose += result;
        yield return Until.Gone(window);
    }

    static IEnumerator Start(Action<bool> result, Bag target, FrameWindowNavigation? navigation)
    {
        if (GetRefusal() is { } refusal)
        {
            yield return OkDialog.Create(null, "", refusal);
            yield break;
        }
        using var data = new GrowSoulOrbDataController();
        yield return CommonUtilBase.WhileConnecting(data.Initialize());
        yield return Feed(result, target, data, navigation);
    }
}
