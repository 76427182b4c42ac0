using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>
/// All ways to improve an item, each with the coroutine that opens its window. Features add their own beside their code, in a module
/// initialiser. The bag and all other windows with items then offer those that fit.
/// </summary>
public static class GrowthCommands
{
    static readonly Dictionary<EquipUpgradeCommand, Entry> entries = [];

    /// <summary>
    /// Lets the player improve an item in one way. The callback receives true if the item changed; it is not called if the coroutine ends
    /// early.
    /// </summary>
    public delegate IEnumerator Flow(Action<bool> result, Bag item, FrameWindowNavigation? navigation);

    public sealed record Entry(EquipUpgradeCommand Command, StringTable.TableData Text, Flow Run, BagCommandMenu.Kind Place);

    /// <param name="command">Kind of improvement. <see cref="EquipUpgradeUtil.CreateEquipArmorCommand"/> decides for which items it is
    /// offered.</param>
    /// <param name="text">Text of the button.</param>
    /// <param name="run">Coroutine that the button starts.</param>
    /// <param name="place">Position of the button in the bag. Several improvements with the same position share one button there.</param>
    public static void Add(EquipUpgradeCommand command, StringTable.TableData text, Flow run, BagCommandMenu.Kind place = BagCommandMenu.Kind.Other) =>
        entries.Add(command, new(command, text, run, place));

    /// <summary>Ways in which an item can be improved now.</summary>
    public static Entry[] For(Bag item, ConsumableEquipChecker checker) =>
        [.. EquipUpgradeUtil.CreateEquipArmorCommand(item, checker).Select(entries.GetValueOrDefault).OfType<Entry>()];
}
