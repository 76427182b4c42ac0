/// <summary>Shows any number of rows of one height with a few cells, which move on and show other rows while the list scrolls.</summary>
public partial class SmartScrollController : Component
{
    public sealed class OnChangeCellEvent : GameEvent<SceneObject, int>;

    [Bound] ScrollView? _scrollRect;
    [Bound] SceneObject? _cellTemplate;
    [Bound] LayoutElement? _upperSpacer;
    [Bound] LayoutElement? _lowerSpacer;
    LayoutElement? _cellLayout;
    VerticalGroup? _verticalLayoutGroup;
    int _cellViewCount, _contentCount;

    public virtual ScrollView scrollRect => _scrollRect.Exists() ? _scrollRect : _scrollRect = ListSpacer.FindView(this);

    public virtual SceneObject? cellTemplate => _cellTemplate;

    // Told the cell and the row that it shows from now on, or shows no longer.
    public virtual OnChangeCellEvent onLoadCellEvent { get; } = new();
    public virtual OnChangeCellEvent onUnloadCellEvent { get; } = new();

    /// <summary>Its preferred height is that of every row.</summary>
    public virtual LayoutElement cellLayout => _cellLayout.Exists() ? _cellLayout : _cellLayout = cellTemplate?.Get<LayoutElement>()
        ?? throw new InvalidOperationException($"The list '{Object.Name}' needs a cell template with a layout element that says how high a row is.");

    public virtual LayoutElement upperSpacer => _upperSpacer.Exists() ? _upperSpacer : _upperSpacer = ListSpacer.CreateUpper(scrollRect);

    public virtual LayoutElement lowerSpacer => _lowerSpacer.Exists() ? _lowerSpacer : _lowerSpacer = ListSpacer.CreateLower(scrollRect);

    public virtual VerticalGroup verticalLayoutGroup => _verticalLayoutGroup.Exists() ? _verticalLayoutGroup
        : _verticalLayoutGroup = scrollRect.Content?.Object.Get<VerticalGroup>()
        ?? throw new InvalidOperationException($"The content of the list '{Object.Name}' needs a vertical group.");

    /// <summary>Callers keep it within the number of rows. A view in which more rows can be seen gets more cells by itself.</summary>
    public virtual int cellViewCount
    {
        get => _cellViewCount;
        set
        {
            _cellViewCount = value;
            UpdateCellList();
        }
    }

    /// <summary>So many cells can be seen at once.</summary>
    public virtual int minCellViewCount => (int)(viewHeight / rowPitch) + 1;

    public virtual LinkedList<SceneObject> cellViewList { get; } = [];

    public virtual int contentCount
    {
        get => _contentCount;
        set
        {
            _contentCount = value;
            UpdateContentSize();
        }
    }

    public virtual float contentHeight { get; set; }

    public virtual float showCellHeight { get; set; }

    /// <summary>The row that the first cell shows.</summary>
    public virtual int lastIndex { get; set; }

    // The highest and the lowest row in sight may both be cut.
    int wantedCellCount => Math.Max(cellViewCount, Math.Min(contentCount, minCellViewCount + 1));

    // A list may get its template later.
    float rowHeight => cellTemplate.Exists() ? cellLayout.PreferredHeight : 0;

    float rowPitch => rowHeight + verticalLayoutGroup.Spacing;

    float viewHeight => scrollRect.View.Height;

    protected override void OnCreate() => scrollRect.OnValueChanged.Add(OnValueChanged);

    public virtual void UpdateContentSize()
    {
        var padding = verticalLayoutGroup.Padding;
        contentHeight = HeightOf(contentCount) + padding.Top + padding.Bottom;
        scrollRect.Content!.SetSizeDeltaY(contentHeight);
    }

    public virtual void UpdateCellList()
    {
        if (cellViewList.Count == cellViewCount || cellViewCount > 0 && cellViewList.Count == wantedCellCount)
            return;
        foreach (var cell in cellViewList)
            cell.Destroy();
        cellViewList.Clear();
        lastIndex = 0;
        for (var i = 0; i < cellViewCount; i++)
            onLoadCellEvent.Raise(AddCell(), i);
        showCellHeight = HeightOf(cellViewCount);
        PlaceSpacers();
    }

    public virtual void ClearCellList()
    {
        var row = lastIndex;
        foreach (var cell in cellViewList)
        {
            onUnloadCellEvent.Raise(cell, row++);
            cell.Destroy();
        }
        cellViewList.Clear();
        UpdateContentSize();
        scrollRect.NormalizedPosition = new(0, 1);
        lastIndex = 0;
    }

    public virtual void ChangeTemplate(SceneObject newTemplate)
    {
        ClearCellList();
        (_cellTemplate, _cellLayout) = (newTemplate, null);
        UpdateContentSize();
    }

    public SceneObject? CellByIndex(int index)
    {
        if (index < lastIndex || index - lastIndex >= cellViewList.Count)
            return null;
        var node = cellViewList.First;
        for (var i = lastIndex; i < index; i++)
            node = node!.Next;
        return node!.Value;
    }

    SceneObject AddCell()
    {
        var cell = cellTemplate!.Clone(scrollRect.Content!.Object);
        cell.Name = $"{cellTemplate.Name}_{cellViewList.Count}";
        // The group would squeeze the rows where the spacers need a spacing too many.
        cell.Get<LayoutElement>()!.MinHeight = rowHeight;
        cellViewList.AddLast(cell);
        return cell;
    }

    // As many as can be seen, and none without a row.
    void MatchCells()
    {
        while (cellViewList.Count < wantedCellCount)
            AddCell();
        while (cellViewList.Count > Math.Max(cellViewCount, contentCount))
        {
            var cell = cellViewList.Last!.Value;
            onUnloadCellEvent.Raise(cell, lastIndex + cellViewList.Count - 1);
            cellViewList.RemoveLast();
            cell.Destroy();
        }
        showCellHeight = HeightOf(cellViewList.Count);
    }

    float HeightOf(int rows) => rowHeight * rows + verticalLayoutGroup.Spacing * (rows - 1);

    void PlaceSpacers()
    {
        ListSpacer.MoveTo(upperSpacer.Object, 0);
        ListSpacer.MoveTo(lowerSpacer.Object, scrollRect.Content!.Object.Children.Count - 1);
    }
}
