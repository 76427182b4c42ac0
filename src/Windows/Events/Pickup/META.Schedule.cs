namespace GELM.PickupEvent;

/// <summary>Opens the schedule of events, and puts them in order for it.</summary>
public static class META
{
    /// <param name="onLeave">Told when the player has gone to somebody who knows more. The window closes by itself then.</param>
    public static FrameWindowController ShowWindow(Action? onLeave = null)
    {
        var schedule = EventScheduleContentViewController.Create();
        var window = FrameWindowSingleView.Create(StringTable.GetStringTable(StringTable.TableData.PickupEventUI12), schedule.contentView, helpBookElement: null);
        window.frameWindowNavigation.PushFrameWindow(window, isOverlay: false);
        schedule.onLeave = () =>
        {
            onLeave?.Invoke();
            window.Close();
        };
        schedule.UpdateContent();
        return window;
    }

    /// <summary>Groups events by their category; the most important ones come first, within a group and among groups.</summary>
    public static List<(string? categoryName, List<PickupEventElement> events)> Convert(IEnumerable<PickupEventElement> rows) =>
        [.. rows.GroupBy(row => row.categoryName)
            .Select(group => (group.Key, events: group.OrderByDescending(row => row.sortPriority).ToList()))
            .OrderByDescending(group => group.events[0].sortPriority)];

    public static int EventCategoryCount(List<(string? categoryName, List<PickupEventElement> events)> grouped) => grouped.Count;

    public static int EventItemCount(List<(string? categoryName, List<PickupEventElement> events)> grouped) => grouped.Sum(group => group.events.Count);
}
