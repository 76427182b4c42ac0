namespace GELM.PickupEvent;

/// <summary>Some days side by side, and a bar for each event across those on which it runs.</summary>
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

/// <summary>The head of a day.</summary>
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

/// <summary>A column or a row.</summary>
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
