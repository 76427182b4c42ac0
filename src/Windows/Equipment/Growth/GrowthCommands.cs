using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>
/// The ways to make an item better, each with what it opens. Features add theirs beside their code, in a module initialiser. The bag and
/// all other windows with items then offer those that fit.
/// </summary>
public static class GrowthCommands
{
    static readonly Dictionary<EquipUpgradeCommand, Entry> entries = [];

    /// <summary>Does it with an item, on some windows. Calls back with true when the item changed; one that stops early never calls.</summary>
    public delegate IEnumerator Flow(Action<bool> result, Bag item, FrameWindowNavigation? navigation);

    public sealed record Entry(EquipUpgradeCommand Command, StringTable.TableData Text, Flow Run, BagCommandMenu.Kind Place);

    /// <param name="command">When it is offered: see <see cref="EquipUpgradeUtil.CreateEquipArmorCommand"/>.</param>
    /// <param name="text">What its button says.</param>
    /// <param name="run">What happens then.</param>
    /// <param name="place">Where the bag shows it. All that share a place stand behind one button there.</param>
    public static void Add(EquipUpgradeCommand command, StringTable.TableData text, Flow run, BagCommandMenu.Kind place = BagCommandMenu.Kind.Other) =>
        entries.Add(command, new(command, text, run, place));

    /// <summary>What can be done with an item now.</summary>
    public static Entry[] For(Bag item, ConsumableEquipChecker checker) =>
        [.. EquipUpgradeUtil.CreateEquipArmorCommand(item, checker).Select(entries.GetValueOrDefault).OfType<Entry>()];
}
