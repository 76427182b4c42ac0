namespace GELM.PickupEvent;

/// <summary>Calendar of events: a column for each day, and a bar for each event across the days on which it runs.</summary>
public sealed class EventScheduleContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/PickupEvent/EventScheduleContentView";

    [field: Bound] public LayoutRect _headerContentArea { get; } = null!;
    [field: Bound] public ScrollView _scrollRect { get; } = null!;
    [field: Bound] public TimeLineCell _dayHeader { get; } = null!;
    [field: Bound] public EventLineCell _eventBar { get; } = null!;
    [field: Bound] public CategoryLineCell _categoryLine { get; } = null!;
    [field: Bound] public LineCell _dayColumn { get; } = null!;
    [field: Bound] public LineCell _rowBand { get; } = null!;

    public LayoutRect _contentArea => _scrollRect.Content!;
    public LayoutRect _viewport => _scrollRect.View;
}

/// <summary>Heading of a day's column.</summary>
public sealed class TimeLineCell : Component
{
    [field: Bound] public Image _background { get; } = null!;
    [field: Bound] public Text _text { get; } = null!;
}

public sealed class CategoryLineCell : Component
{
    [field: Bound] public Image _background { get; } = null!;
    [field: Bound] public Text _text { get; } = null!;
}

/// <summary>Background of a day's column or of an event's row in the calendar.</summary>
public sealed class LineCell : Component
{
    [field: Bound] public Image _background { get; } = null!;
}

public sealed class EventLineCell : Component
{
    [field: Bound] public Button _button { get; } = null!;
    [field: Bound] public Image _background { get; } = null!;
    [field: Bound] public Text _text { get; } = null!;
    [field: Bound] public RawImage _banner { get; } = null!;
    [field: Bound] public HorizontalGroup _layoutGroup { get; } = null!;
    [field: Bound] public LayoutElement _layoutElement { get; } = null!;
}
