/*
 * Connects the general picker for growth targets with soul orbs, while GrowSoulOrbFlow does the
 * checks and opens the window that follows.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists the soul orbs that can still gain levels, and the equipment that has such orbs in its slots.</summary>
public sealed class GrowSoulOrbTargetSelectWindowController : GrowthPickerController<GrowSoulOrbDataController>
{
    public override string frameTitle => StringTable.GetStringTable(GrowSoulOrbUI2);

    protected override StringTable.TableData commandText => GrowSoulOrbUI5;

    protected override string? emptyText => StringTable.NoBeadGrows;

    /// <summary>
    /// Runs when the module is loaded, so the menu entry needs no explicit call.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => UpgradeUISelectMenu.Add(EquipUpgradeCommand.GrowSoulOrb, UpgradeUISelectUI6, () => Create(null));

    public static GrowSoulOrbTargetSelectWindowController Create(FrameWindowNavigation? navi) => Create<GrowSoulOrbTargetSelectWindowController>(navi);

    protected override string? GetRefusal() => GrowSoulOrbFlow.GetRefusal();

    /// <summary>
    /// Goes straight to Feed, which takes the data this window already holds instead of fetching
    /// its own, and asks for one orb if the item is equipment with several.
    /// </summary>
    protected override IEnumerator Improve(Action<bool> result, Bag item) => GrowSoulOrbFlow.Feed(result, item, dataController, frameWindowNavigation);
}
