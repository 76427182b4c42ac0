namespace GELM.PickupEvent;

/// <summary>Opens the calendar of events, and groups events for it.</summary>
public static class META
{
    /// <param name="onLeave">Called when the player has travelled to an event's NPC. The window then closes by itself.</param>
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

    /// <summary>Groups events by category. Events are sorted by priority, and categories by their most important event.</summary>
    public static List<(string? categoryName, List<PickupEventElement> events)> Convert(IEnumerable<PickupEventElement> rows) =>
        [.. rows.GroupBy(row => row.categoryName)
            .Select(group => (group.Key, events: group.OrderByDescending(row => row.sortPriority).ToList()))
            .OrderByDescending(group => group.events[0].sortPriority)];

    public static int EventCategoryCount(List<(string? categoryName, List<PickupEventElement> events)> grouped) => grouped.Count;

    public static int EventItemCount(List<(string? categoryName, List<PickupEventElement> events)> grouped) => grouped.Sum(group => group.events.Count);
}
