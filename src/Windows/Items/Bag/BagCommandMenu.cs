using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>
/// Buttons for an item of the bag. Features add their commands beside their code, in a module initialiser. The buttons appear in the order
/// of their kinds.
/// </summary>
public sealed class BagCommandMenu(params BagCommandMenu.Kind[] order)
{
    /// <summary>Selling and destroying cannot be undone and are red; the lock that protects from both is amber.</summary>
    static readonly Dictionary<Kind, Color> Colors = new()
    {
        [Kind.Sell] = Color.Rgb(0xAD2C24), [Kind.Destroy] = Color.Rgb(0xAD2C24), [Kind.Lock] = Color.Rgb(0x8A5A00),
    };

    readonly Dictionary<Kind, Command> commands = [];

    /// <summary>Positions of the commands in the menu. Those that end in "Gap" leave a space above the next group.</summary>
    public enum Kind
    {
        Lock, Sell, Destroy, PutOn, TakeOff, Use, UseAll, BoxContent, Convert, Upgrade, Evolution, Arousal, ElementStrengthening, LevelLimit, Other,
        GrowSoulOrb, SlotUnlock, SlotAttach, SlotDetach, UseGap, UpgradeGap, SlotGap,
    }

    /// <summary>Menu of a bag that neither sells nor upgrades.</summary>
    public static BagCommandMenu V1 { get; } = new(
        Kind.UseAll, Kind.SlotUnlock, Kind.SlotAttach, Kind.SlotDetach, Kind.ElementStrengthening, Kind.LevelLimit,
        Kind.BoxContent, Kind.Lock, Kind.Destroy, Kind.Use, Kind.PutOn, Kind.TakeOff);

    /// <summary>Menu of a bag in which items can also be sold and upgraded.</summary>
    public static BagCommandMenu V2 { get; } = new(
        Kind.Lock, Kind.Sell, Kind.Destroy, Kind.UseGap, Kind.Use, Kind.UseAll, Kind.BoxContent, Kind.Convert,
        Kind.UpgradeGap, Kind.Upgrade, Kind.Evolution, Kind.Arousal, Kind.ElementStrengthening, Kind.LevelLimit, Kind.Other,
        Kind.SlotGap, Kind.GrowSoulOrb, Kind.SlotUnlock, Kind.SlotAttach, Kind.SlotDetach, Kind.PutOn, Kind.TakeOff);

    public delegate bool Condition(ItemBagController window, Bag item);

    public delegate IEnumerator? Task(ItemBagController window, Bag item);

    sealed record Command(Func<Bag, string> Text, Condition? IsShown, Task Run, Condition? IsActive);

    /// <param name="kind">Position in the menu.</param>
    /// <param name="text">Text of the button.</param>
    /// <param name="run">Coroutine that the button starts.</param>
    /// <param name="isShown">Whether an item has this button; null for all items.</param>
    /// <param name="isActive">Whether the button can be pressed; null for always.</param>
    public void Add(Kind kind, StringTable.TableData text, Task run, Condition? isShown = null, Condition? isActive = null) =>
        Add(kind, _ => StringTable.GetStringTable(text), run, isShown, isActive);

    public void Add(Kind kind, Func<Bag, string> text, Task run, Condition? isShown = null, Condition? isActive = null) =>
        commands.Add(kind, new(text, isShown, run, isActive));

    /// <summary>Adds the buttons for an item to the window of the bag.</summary>
    internal void Show(ItemBagController window, Bag item)
    {
        var growth = window.GrowthOf(item);
        Kind[] shown = [.. order.Where(kind => IsGap(kind) || growth.Contains(kind)
            || commands.TryGetValue(kind, out var command) && (command.IsShown?.Invoke(window, item) ?? true))];
        Button? lockButton = null, other = null, upgradeButton = null, wearButton = null;
        for (var i = 0; i < shown.Length; i++)
        {
            if (IsGap(shown[i]))
            {
                // Leaves out the space above a group that contains only the command for elements.
                if (shown.Skip(i + 1).TakeWhile(kind => !IsGap(kind)).Any(kind => kind != Kind.ElementStrengthening))
                    window.AddCommandBlank();
                continue;
            }
            if (growth[shown[i]].ToArray() is { Length: > 0 } ways)
            {
                var text = shown[i] == Kind.Other && ways.Length > 1 ? StringTable.TableData.BagBlacksmithUI1 : ways[0].Text;
                var button = window.AddButton(StringTable.GetStringTable(text), item, chosen => Start(window, window.ExecuteUpgradeCommand(ways, chosen)));
                BlacksmithUtil.Announce(button, ways[0].Command);
                other ??= button;
                if (shown[i] == Kind.Upgrade)
                    upgradeButton = button;
                continue;
            }
            var command = commands[shown[i]];
            var named = window.AddButton(command.Text(item), item, chosen => Start(window, command.Run(window, chosen)),
                command.IsActive?.Invoke(window, item) ?? true, isMain: shown[i] is Kind.PutOn or Kind.Use);
            if (Colors.TryGetValue(shown[i], out var color))
                named.Object.GetBelow<Text>()!.Color = color;
            if (shown[i] == Kind.PutOn)
                wearButton = named;
            if (shown[i] == Kind.Lock)
                lockButton = named;
            else if (named.Interactable && shown[i] is not (Kind.Sell or Kind.Destroy))
                other ??= named;
        }
        // Moving right from an item's row with keys or gamepad selects the lock button only if the item can do nothing else. It acts without
        // asking, so a key pressed twice would lock the item. Selling is never selected, because a few more presses would sell the item.
        if (window.RowButton(item) is { } row && row.Navigation.Right == lockButton && other is not null)
            row.Navigation.Right = other;
        window.LeadTo(upgradeButton, wearButton);
    }

    static bool IsGap(Kind kind) => kind is Kind.UseGap or Kind.UpgradeGap or Kind.SlotGap;

    static void Start(ItemBagController window, IEnumerator? task)
    {
        if (task is not null)
            window.StartTask(task);
    }
}
