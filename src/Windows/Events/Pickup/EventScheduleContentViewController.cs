/*
 * Draws the event calendar by copying template cells into a header area and a scrolling content
 * area. UpdateContent starts a coroutine that clears old cells, groups the events, sizes the
 * content, and then places the day columns and, below each category line, one row per event.
 * Banners arrive later through ShowBanner and adjust their bar. A click goes through OnSelectEvent
 * to a web page or a detail window, and onLeave is called if the player left for an NPC.
 */
using System.Collections;
using static StringTable;

namespace GELM.PickupEvent;

/// <summary>Fills the calendar of events and opens the chosen event.</summary>
public sealed class EventScheduleContentViewController : FrameContentViewControllerAbstract
{
    const string SelectKey = "SelectEvent";

    /// <summary>
    /// Indexed by the number of DayOfWeek, which starts with Sunday as 0, so the order must stay as
    /// it is.
    /// </summary>
    static readonly TableData[] Weekdays =
    [
        TableData.WeekName_Sunday, TableData.WeekName_Monday, TableData.WeekName_Tuesday, TableData.WeekName_Wednesday,
        TableData.WeekName_Thursday, TableData.WeekName_Friday, TableData.WeekName_Saturday,
    ];

    readonly Color barColorLight = Constants.pickupEventScheduleBarColorLight, barColorDark = Constants.pickupEventScheduleBarColorDark;
    readonly Color todayBarColor = Constants.pickupEventScheduleTodayBarColor, todayTextColor = Constants.pickupEventScheduleTodayTextColor;

    /// <summary>Called when the player travels to an NPC, so that the calendar closes even if the NPC is on the same map.</summary>
    public Action? onLeave { get; set; }

    public EventScheduleContentView contentView => Get<EventScheduleContentView>()!;

    /// <summary>
    /// Empty until the first update has run; each update replaces the whole list.
    /// </summary>
    public List<(string? categoryName, List<PickupEventElement> events)> categorizedEventList { get; private set; } = [];

    static ConstData Constants => GlobalResources.instance.constData;

    public static EventScheduleContentViewController Create() =>
        UIUtil.CreateUI<EventScheduleContentView>(EventScheduleContentView.Path).Object.GetOrAdd<EventScheduleContentViewController>();

    public void UpdateContent() => StartTask(UpdateContentInternal());

    IEnumerator UpdateContentInternal()
    {
        Clear(contentView._headerContentArea.Object);
        Clear(contentView._contentArea.Object);
        // UpdateContent may be called right after the view is created, so sizes are read and new
        // cells added only once a frame has passed since the clearing.
        yield return null;
        categorizedEventList = META.Convert(PickupEventListExec.AdjustEventList(GlobalResources.instance.pickupEventData.elements));

        var view = contentView._viewport.Size;
        var days = Constants.pickupEventScheduleDays;
        var offset = Constants.pickupEventScheduleOffsetDays;
        // Rounded down so that columns begin at whole units: a width of 1000 over 7 days gives
        // 142, and the content becomes 994 wide.
        var dayWidth = MathF.Floor(view.X / days);
        var rowHeight = HeightOf(contentView._eventBar);
        var categoryHeight = HeightOf(contentView._categoryLine);
        // Half of what the row is higher than the bar's visible background. A row of 60 with a
        // background of 50 gives 5, which keeps the space above the first line equal to the gap
        // around a bar.
        var topMargin = (rowHeight - contentView._eventBar._background.Rect.Height) * 0.5f;
        // At least the height of the viewport, so the day columns reach the bottom even with few
        // or no events.
        var height = Math.Max(view.Y, rowHeight * META.EventItemCount(categorizedEventList) + categoryHeight * META.EventCategoryCount(categorizedEventList) + topMargin);
        contentView._contentArea.SizeDelta = new(days * dayWidth, height);

        // The calendar starts offset days before today, which puts today in the column with index
        // offset. With an offset of 2, columns 0 and 1 are past days.
        var firstDay = SceneManager.serverTimeManager.EmulationTime.Date.AddDays(-offset);
        for (var i = 0; i < days; i++)
            AddDay(firstDay.AddDays(i), i, isToday: i == offset, dayWidth, height);

        var y = topMargin;
        // Carried over from one category to the next, so that up and down run through the bars of
        // all categories as one chain.
        var last = default(Button);
        foreach (var (name, events) in categorizedEventList)
        {
            var line = Place(contentView._categoryLine, contentView._contentArea, 0, y, view.X, categoryHeight);
            line._text.Value = name ?? "";
            // Groups made by META.Convert are never empty, and their first event is the one with
            // the highest priority, so it gives the line its color.
            line._background.Color = events[0].categoryColor;
            y += categoryHeight;
            foreach (var row in events)
            {
                Place(contentView._rowBand, contentView._contentArea, 0, y, view.X, rowHeight);
                var button = AddBar(row, firstDay, days, dayWidth, y, rowHeight);
                // Otherwise, keys and gamepad would skip a short event that is far beside the others.
                button.Navigation.Up = last;
                last?.Navigation.Down = button;
                last = button;
                y += rowHeight;
            }
        }
    }

    void AddDay(DateTime day, int column, bool isToday, float width, float height)
    {
        var head = Place(contentView._dayHeader, contentView._headerContentArea, column * width, 0, width, contentView._headerContentArea.Height);
        head._text.Value = $"{Morvik.DateUtil.DayText(day, isShort: true)}\n{GetStringTable(Weekdays[(int)day.DayOfWeek])}";
        head._text.Color = isToday ? todayTextColor : Color.White;
        Place(contentView._dayColumn, contentView._contentArea, column * width, 0, width, height)._background.Color =
            isToday ? todayBarColor : column % 2 == 0 ? barColorLight : barColorDark;
    }

    Button AddBar(PickupEventElement row, DateTime firstDay, int days, float dayWidth, float y, float height)
    {
        // Columns are limited to the calendar, and a missing start date counts as column 0. An
        // event that began 3 days before the first column would give -3 and is drawn from 0.
        var start = Math.Max(DayOf(row.startDate, firstDay, 0), 0);
        var end = Math.Min(DayOf(row.endDate, firstDay, days), days);
        // The last day is included: columns 2 to 4 give 4 - 2 + 1 = 3 days of width. An event that
        // ended at column -3 gives -3 - 0 + 1 = -2, which becomes a width of 0 instead of a
        // negative one.
        var bar = Place(contentView._eventBar, contentView._contentArea, start * dayWidth, y, Math.Max(dayWidth * (end - start + 1), 0), height);
        bar._text.Value = row.title;
        bar._background.Color = row.scheduleColor;
        bar._button.OnClick.Add(() => OnSelectEvent(row));
        // The bar shows its title alone until the picture has arrived, and keeps it if there is
        // none.
        bar._banner.Object.Active = false;
        if (row.bannerImageURL.Length > 0)
            StartTask(ShowBanner(bar, PickupEventPictures.AddressOf(row)));
        return bar._button;
    }

    static IEnumerator ShowBanner(EventLineCell bar, string url)
    {
        Texture? picture = null;
        yield return Services.httpTextureService.SendGetRequest((Texture? texture) => picture = texture, url);
        // The download may outlast the bar, since another update destroys the cells, so the bar is
        // checked before it is touched.
        if (picture is null || !bar.Exists())
            yield break;
        var padding = bar._layoutGroup.Padding;
        var height = bar._layoutGroup.Rect.Height - padding.Top - padding.Bottom;
        // Keeps the picture's proportions at the height left inside the padding: a picture of 300
        // by 100 at a height of 40 becomes 120 wide.
        var width = height * picture.Width / picture.Height;
        bar._banner.Texture = picture;
        bar._layoutElement.MinWidth = width;
        bar._layoutElement.PreferredWidth = width;
        bar._layoutElement.MinHeight = height;
        bar._layoutElement.PreferredHeight = height;
        bar._banner.Object.Active = true;
        // A banner wider than the bar's background takes the place of the title; otherwise both
        // are shown.
        bar._text.Object.Active = width <= bar._background.Rect.Width;
    }

    // This window may be hidden while the player travels. Hidden windows run no coroutines, so a shared object runs this one.
    public void OnSelectEvent(PickupEventElement row) => CoroutineManager.Shared.StartTask(OnSelectEventInteranal(row));

    IEnumerator OnSelectEventInteranal(PickupEventElement row)
    {
        // A second click while an event is still open ends here. The block below is held until the
        // page or detail window has finished, and the using statement releases it.
        if (taskBlockGroup.CheckBlock(SelectKey))
            yield break;
        // Set by the callback of either way below, and stays false if neither reports that the
        // player left.
        var isGone = false;
        using (taskBlockGroup.Block(SelectKey))
            yield return row.detailsWebURL.Length > 0 ? PickupEventWays.ShowPage(row, this, isLeaving => isGone = isLeaving) : ShowDetail(row, isLeaving => isGone = isLeaving);
        // If the event leads to the shop, this window stays open below it.
        if (isGone && row.npcNo > 0 && this.Exists())
            onLeave?.Invoke();
    }

    static IEnumerator ShowDetail(PickupEventElement row, Action<bool> onEnd)
    {
        PickupEventWindow detail = null!;
        detail = PickupEventWindow.Create(result =>
        {
            detail.Object.Destroy();
            // Any result but Cancel counts as leaving.
            onEnd(result != PickupEventWindow.ResultActionType.Cancel);
        });
        detail.SetEventInfo(row);
        yield return Until.Gone(detail);
    }

    // Event days begin at four in the morning, so an event that ends before then belongs to the day before.
    static int DayOf(DateTime? date, DateTime firstDay, int open) => date is { } day ? EventDay.Of(day).DayNumber - DateOnly.FromDateTime(firstDay).DayNumber : open;

    static float HeightOf(Component template) => ((LayoutRect)template.Transform).Height;

    /// <summary>
    /// Copies a template into an area and fixes its position and size: 0 selects the edge for x and
    /// width, 1 the one for y and height. Values are in the units of the area's layout.
    /// </summary>
    static T Place<T>(T template, LayoutRect area, float x, float y, float width, float height) where T : Component
    {
        var cell = template.AddCopy(area.Object);
        var rect = (LayoutRect)cell.Transform;
        rect.SetFromEdge(0, x, width);
        rect.SetFromEdge(1, y, height);
        return cell;
    }

    static void Clear(SceneObject area)
    {
        // Inactive children stay, so a template kept inactive in the area survives. The array is
        // made first because destroying cells may change the children while they are being listed.
        foreach (var cell in area.Children.Where(cell => cell.Active).ToArray())
            cell.Destroy();
    }
}
