/// <summary>Disables the rows of a list that are outside the visible area. The rows may differ in height.</summary>
public class CompactShowScrollController : Component
{
    [Bound] ScrollView? _scrollRect;
    [Bound] LayoutElement? _upperSpacer;
    [Bound] LayoutElement? _lowerSpacer;
    VerticalGroup? _verticalLayoutGroup;

    public virtual ScrollView scrollRect => _scrollRect.Exists() ? _scrollRect : _scrollRect = ListSpacer.FindView(this);

    public virtual LayoutElement upperSpacer => _upperSpacer.Exists() ? _upperSpacer : _upperSpacer = ListSpacer.CreateUpper(scrollRect);

    public virtual LayoutElement lowerSpacer => _lowerSpacer.Exists() ? _lowerSpacer : _lowerSpacer = ListSpacer.CreateLower(scrollRect);

    public virtual VerticalGroup? verticalLayoutGroup =>
        _verticalLayoutGroup.Exists() ? _verticalLayoutGroup : _verticalLayoutGroup = scrollRect.Content?.Object.Get<VerticalGroup>();

    /// <summary>Children of the list that this component never enables or disables.</summary>
    public virtual List<SceneObject> ignoreCellList { get; } = [];

    // Ignores children that are hidden from the start, because they are templates and similar parts that must stay hidden.
    protected override void OnCreate()
    {
        ignoreCellList.AddRange(scrollRect.Content!.Object.Children.Where(static child => !child.Active));
        scrollRect.OnValueChanged.Add(OnValueChanged);
    }

    /// <summary>
    /// Enables the visible rows and disables all others. This must be called after rows were added or removed; it happens automatically
    /// when the list scrolls.
    /// </summary>
    public virtual void CalculateShowContent()
    {
        var upper = upperSpacer.Object;
        var lower = lowerSpacer.Object;
        var content = scrollRect.Content!;
        ListSpacer.MoveTo(upper, 0);
        ListSpacer.MoveTo(lower, content.Object.Children.Count - 1);
        var viewHeight = scrollRect.View.Height;
        var top = (content.Height - viewHeight) * (1 - Math.Clamp(scrollRect.VerticalNormalizedPosition, 0, 1));
        var above = 0f;
        var below = 0f;
        var sum = 0f;
        for (var i = 0; i < content.Object.Children.Count; i++)
        {
            var row = content.Object.Children[i];
            if (row == upper || row == lower || row.IsDying || ignoreCellList.Contains(row))
                continue;
            var height = row.Rect.Height;
            var isAbove = sum + height < top;
            var isBelow = sum >= top + viewHeight;
            if (isAbove)
                above += height;
            else if (isBelow)
                below += height;
            row.Active = !isAbove && !isBelow;
            sum += height;
        }
        upperSpacer.MinHeight = above;
        lowerSpacer.MinHeight = below;
    }

    protected virtual void OnValueChanged(Vector2 position) => CalculateShowContent();
}
