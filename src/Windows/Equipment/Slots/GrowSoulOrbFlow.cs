using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>The way from an orb, or from equipment with orbs in its slots, into the window in which one of them grows.</summary>
public static class GrowSoulOrbFlow
{
    [ModuleInitializer]
    internal static void Register() =>
        GrowthCommands.Add(EquipUpgradeCommand.GrowSoulOrb, UpgradeUISelectUI6, EquipUpgradeUtil.EquipUpgradeGrowSoulOrb, BagCommandMenu.Kind.GrowSoulOrb);

    extension(EquipUpgradeUtil)
    {
        /// <summary>Lets the player feed an orb. Calls back with whether it grew, unless it cannot.</summary>
        public static IEnumerator EquipUpgradeGrowSoulOrb(Action<bool> result, Bag target, FrameWindowNavigation? navigation) => Start(result, target, navigation);
    }

    /// <summary>Says why the own character may let no orb grow yet; none when it may.</summary>
    internal static string? GetRefusal() => BlacksmithUtil.GetRefusal(rules => rules.growSoulOrbReleaseLevel, BlacksmithFunctionLimitUI2);

    /// <summary>Opens the window for an orb. Of several in the slots of equipment, the player chooses one first.</summary>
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
