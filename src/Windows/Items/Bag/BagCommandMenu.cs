using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>
/// What can be done with an item of the bag. Features add their commands beside their code, in a module initialiser; the kinds stand in the order
/// in which the buttons do.
/// </summary>
public sealed class BagCommandMenu(params BagCommandMenu.Kind[] order)
{
    /// <summary>What cannot be taken back is red, and the lock against it amber.</summary>
    static readonly Dictionary<Kind, Color> Colors = new()
    {
        [Kind.Sell] = Color.Rgb(0xAD2C24), [Kind.Destroy] = Color.Rgb(0xAD2C24), [Kind.Lock] = Color.Rgb(0x8A5A00),
    };

    readonly Dictionary<Kind, Command> commands = [];

    /// <summary>The gaps keep their group apart from what stands above.</summary>
    public enum Kind
    {
        Lock, Sell, Destroy, PutOn, TakeOff, Use, UseAll, BoxContent, Convert, Upgrade, Evolution, Arousal, ElementStrengthening, LevelLimit, Other,
        GrowSoulOrb, SlotUnlock, SlotAttach, SlotDetach, UseGap, UpgradeGap, SlotGap,
    }

    /// <summary>The menu of a bag in which equipment is only looked after.</summary>
    public static BagCommandMenu V1 { get; } = new(
        Kind.UseAll, Kind.SlotUnlock, Kind.SlotAttach, Kind.SlotDetach, Kind.ElementStrengthening, Kind.LevelLimit,
        Kind.BoxContent, Kind.Lock, Kind.Destroy, Kind.Use, Kind.PutOn, Kind.TakeOff);

    /// <summary>The menu of a bag that is also shop and smithy.</summary>
    public static BagCommandMenu V2 { get; } = new(
        Kind.Lock, Kind.Sell, Kind.Destroy, Kind.UseGap, Kind.Use, Kind.UseAll, Kind.BoxContent, Kind.Convert,
        Kind.UpgradeGap, Kind.Upgrade, Kind.Evolution, Kind.Arousal, Kind.ElementStrengthening, Kind.LevelLimit, Kind.Other,
        Kind.SlotGap, Kind.GrowSoulOrb, Kind.SlotUnlock, Kind.SlotAttach, Kind.SlotDetach, Kind.PutOn, Kind.TakeOff);

    public delegate bool Condition(ItemBagController window, Bag item);

    public delegate IEnumerator? Task(ItemBagController window, Bag item);

    sealed record Command(Func<Bag, string> Text, Condition? IsShown, Task Run, Condition? IsActive);

    /// <param name="kind">Its place among the others.</param>
    /// <param name="text">What the button says.</param>
    /// <param name="run">What happens with the item; a task of the window.</param>
    /// <param name="isShown">For which items there is a button; without it, for all.</param>
    /// <param name="isActive">When it is not grey; without it, always.</param>
    public void Add(Kind kind, StringTable.TableData text, Task run, Condition? isShown = null, Condition? isActive = null) =>
        Add(kind, _ => StringTable.GetStringTable(text), run, isShown, isActive);

    public void Add(Kind kind, Func<Bag, string> text, Task run, Condition? isShown = null, Condition? isActive = null) =>
        commands.Add(kind, new(text, isShown, run, isActive));

    /// <summary>Adds the buttons for an item to the window.</summary>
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
                // The element alone makes no group.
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
            else if (named.Interactable)
                other ??= named;
        }
        // All others ask before they do anything. Keys that are pressed twice by mistake should not lock.
        if (window.RowButton(item) is { } row && row.Navigation.Right == lockButton && other is not null)
            row.Navigation.Right = other;
        window.LeadTo(upgradeButton, wearButton);
    }

    static bool IsGap(Kind kind) => kind >= Kind.UseGap;

    static void Start(ItemBagController window, IEnumerator? task)
    {
        if (task is not null)
            window.StartTask(task);
    }
}
