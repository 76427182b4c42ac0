/// <summary>
/// Shows a list of any length with only a few cells. While the list scrolls, the cells are reused for other rows. All rows have the same
/// height.
/// </summary>
[HookOrder(Late = 905)]
public class SmartScrollController : Component
{
    public sealed class OnChangeCellEvent : GameEvent<SceneObject, int>;

    [Bound] ScrollView? _scrollRect;
    [Bound] SceneObject? _cellTemplate;
    [Bound] LayoutElement? _upperSpacer;
    [Bound] LayoutElement? _lowerSpacer;
    LayoutElement? _cellLayout;
    VerticalGroup? _verticalLayoutGroup;
    int _cellViewCount, _contentCount;

    // Row that was selected by mouse and then scrolled out of view, with its former cell. The cell now shows another row.
    (SceneObject cell, int row)? _left;

    public virtual ScrollView scrollRect => _scrollRect.Exists() ? _scrollRect : _scrollRect = ListSpacer.FindView(this);

    public virtual SceneObject? cellTemplate => _cellTemplate;

    // Raised when a cell starts or stops showing a row. The arguments are the cell and the index of the row.
    public virtual OnChangeCellEvent onLoadCellEvent { get; } = new();
    public virtual OnChangeCellEvent onUnloadCellEvent { get; } = new();

    /// <summary>Layout of the cell template. Its preferred height is the height of every row.</summary>
    public virtual LayoutElement cellLayout => _cellLayout.Exists() ? _cellLayout : _cellLayout = cellTemplate?.Get<LayoutElement>()
        ?? throw new InvalidOperationException($"The list '{Object.Name}' needs a cell template with a layout element that says how high a row is.");

    public virtual LayoutElement upperSpacer => _upperSpacer.Exists() ? _upperSpacer : _upperSpacer = ListSpacer.CreateUpper(scrollRect);

    public virtual LayoutElement lowerSpacer => _lowerSpacer.Exists() ? _lowerSpacer : _lowerSpacer = ListSpacer.CreateLower(scrollRect);

    public virtual VerticalGroup verticalLayoutGroup => _verticalLayoutGroup.Exists() ? _verticalLayoutGroup
        : _verticalLayoutGroup = scrollRect.Content?.Object.Get<VerticalGroup>()
        ?? throw new InvalidOperationException($"The content of the list '{Object.Name}' needs a vertical group.");

    /// <summary>
    /// Number of cells to create. It must not be larger than the number of rows. If there is space for more rows, further cells are added
    /// automatically.
    /// </summary>
    public virtual int cellViewCount
    {
        get => _cellViewCount;
        set
        {
            _cellViewCount = value;
            UpdateCellList();
        }
    }

    /// <summary>
    /// Number of rows that fit into the view, including a partly visible last row, if the first row is completely visible.
    /// </summary>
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

    /// <summary>Index of the row that the first cell shows.</summary>
    public virtual int lastIndex { get; set; }

    // Number of required cells. One additional cell is needed because the top and the bottom row may both be partly visible.
    int wantedCellCount => Math.Max(cellViewCount, Math.Min(contentCount, minCellViewCount + 1));

    // Height of a row; 0 as long as no cell template is set, which may happen later than the creation of the list.
    float rowHeight => cellTemplate.Exists() ? cellLayout.PreferredHeight : 0;

    float rowPitch => rowHeight + verticalLayoutGroup.Spacing;

    float viewHeight => scrollRect.View.Height;

    protected override void OnCreate() => scrollRect.OnValueChanged.Add(OnValueChanged);

    // Continues the selection from the row that was selected last, when the player switches from mouse to keys or pad.
    protected override void OnLateUpdate()
    {
        if (_left is not var (cell, row))
            return;
        var isTakenOver = CanvasManager.instance.isButtonMode;
        if (!isTakenOver && IsSelected(cell))
            return;
        _left = null;
        if (!isTakenOver || row >= contentCount)
            return;
        if (CellByIndex(row) is null)
            SetPosition(row);
        CellByIndex(row)?.GetBelow<Selectable>()?.Select();
    }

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
        _cellTemplate = newTemplate;
        _cellLayout = null;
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
        // Sets a minimum height, because the layout group would otherwise make the rows smaller: each spacer adds one spacing too many.
        cell.Get<LayoutElement>()!.MinHeight = rowHeight;
        cellViewList.AddLast(cell);
        return cell;
    }

    // Adapts the number of cells to the size of the view. There are never more cells than rows.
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

    /// <summary>Refreshes the content of every cell. This must be called after rows have changed.</summary>
    public virtual void Reload()
    {
        _left = null;
        var before = lastIndex;
        var shown = cellViewList.Count;
        if (shown > 0)
            MatchCells();
        lastIndex = FirstRow();
        if (lastIndex != before)
            TellUnloaded(before, shown);
        var row = lastIndex;
        foreach (var cell in cellViewList)
            onLoadCellEvent.Raise(cell, row++);
    }

    /// <summary>Sets the number of rows and scrolls to the top.</summary>
    public void Show(int rows, int mostCells)
    {
        contentCount = rows;
        cellViewCount = Math.Min(rows, mostCells);
        SetPosition(0);
    }

    /// <summary>Scrolls a row to the top of the view, or as near to it as the end of the list allows.</summary>
    public virtual void SetPosition(int index)
    {
        var hidden = contentHeight - viewHeight;
        scrollRect.NormalizedPosition = new(0, hidden > 0 ? Math.Clamp(1 - rowPitch * index / hidden, 0, 1) : 1);
        Reload();
    }

    /// <summary>Scrolls just far enough to make a row completely visible.</summary>
    /// <param name="index">Index of the row.</param>
    /// <param name="isOnlyIfNear">Whether to leave the list where it is if no part of the row is visible yet.</param>
    public void Reveal(int index, bool isOnlyIfNear = false)
    {
        var hidden = contentHeight - viewHeight;
        if (hidden <= 0)
            return;
        var top = verticalLayoutGroup.Padding.Top + rowPitch * index;
        var now = (1 - scrollRect.VerticalNormalizedPosition) * hidden;
        var wanted = Math.Clamp(now, Math.Min(top + rowHeight - viewHeight, top), top);
        if (wanted == now || isOnlyIfNear && Math.Abs(wanted - now) >= rowHeight)
            return;
        scrollRect.VerticalNormalizedPosition = Math.Clamp(1 - wanted / hidden, 0, 1);
        UpdateLayout();
    }

    public virtual void UpdateLayout()
    {
        // Adds cells if the window has become larger.
        if (cellViewList.Count > 0 && cellViewList.Count < wantedCellCount)
            Reload();
        var first = FirstRow();
        var down = first - lastIndex;
        if (Math.Abs(down) >= cellViewList.Count)
            JumpTo(first);
        else
        {
            for (var i = 0; i < down; i++)
                MoveFirstCellDown(lastIndex + i);
            for (var i = 0; i < -down; i++)
                MoveLastCellUp(lastIndex - 1 - i);
        }
        // Makes the spacer's height one spacing less than that of the rows that it replaces, because the layout group adds a spacing after
        // the spacer.
        upperSpacer.MinHeight = rowPitch * first - verticalLayoutGroup.Spacing;
        upperSpacer.Object.Active = first > 0;
        PlaceSpacers();
        lastIndex = first;
    }

    void TellUnloaded(int first, int count)
    {
        var row = first;
        foreach (var cell in cellViewList)
        {
            if (row < first + count)
                onUnloadCellEvent.Raise(cell, row++);
        }
    }

    protected virtual void OnValueChanged(Vector2 position) => UpdateLayout();

    // Index of the row for the first cell. The cells are kept centred around the visible area, within the ends of the list.
    int FirstRow()
    {
        var fromTop = Math.Clamp(1 - scrollRect.VerticalNormalizedPosition, 0, 1);
        var top = (contentHeight - viewHeight) * fromTop + (viewHeight - showCellHeight) * 0.5f;
        return Math.Max(0, Math.Min((int)(top / rowPitch), contentCount - cellViewList.Count));
    }

    static bool IsSelected(SceneObject cell)
    {
        var thing = EventSystem.Current?.Selected;
        while (thing is not null && thing != cell)
            thing = thing.Parent;
        return thing is not null;
    }

    void Unload(SceneObject cell, int row)
    {
        // Counts scrolling with the wheel as mouse use, even if the player used keys just before.
        if (_left is null && IsSelected(cell) && (CanvasManager.instance.isTouchMode || Input.Scroll != Vector2.Zero))
            _left = (cell, row);
        onUnloadCellEvent.Raise(cell, row);
    }

    void JumpTo(int first)
    {
        var row = 0;
        foreach (var cell in cellViewList)
        {
            Unload(cell, lastIndex + row);
            onLoadCellEvent.Raise(cell, first + row++);
        }
    }

    void MoveFirstCellDown(int row)
    {
        var node = cellViewList.First!;
        cellViewList.RemoveFirst();
        cellViewList.AddLast(node);
        node.Value.SiblingIndex = scrollRect.Content!.Object.Children.Count - 1;
        Unload(node.Value, row);
        onLoadCellEvent.Raise(node.Value, row + cellViewList.Count);
    }

    void MoveLastCellUp(int row)
    {
        var node = cellViewList.Last!;
        cellViewList.RemoveLast();
        cellViewList.AddFirst(node);
        node.Value.SiblingIndex = 0;
        Unload(node.Value, row + cellViewList.Count);
        onLoadCellEvent.Raise(node.Value, row);
    }
}
