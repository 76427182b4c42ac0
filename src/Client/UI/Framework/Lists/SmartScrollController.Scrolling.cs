public partial class SmartScrollController
{
    /// <summary>Shows in every cell the row that belongs there, also when the rows are others now.</summary>
    public virtual void Reload()
    {
        var (before, shown) = (lastIndex, cellViewList.Count);
        if (shown > 0)
            MatchCells();
        lastIndex = FirstRow();
        if (lastIndex != before)
            TellUnloaded(before, shown);
        var row = lastIndex;
        foreach (var cell in cellViewList)
            onLoadCellEvent.Raise(cell, row++);
    }

    /// <summary>Begins anew from the top with other rows.</summary>
    public void Show(int rows, int mostCells)
    {
        contentCount = rows;
        cellViewCount = Math.Min(rows, mostCells);
        SetPosition(0);
    }

    /// <summary>Scrolls as far as it can towards a row at the top.</summary>
    public virtual void SetPosition(int index)
    {
        var hidden = contentHeight - viewHeight;
        scrollRect.NormalizedPosition = new(0, hidden > 0 ? Math.Clamp(1 - rowPitch * index / hidden, 0, 1) : 1);
        Reload();
    }

    public virtual void UpdateLayout()
    {
        // The window has grown.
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
        // The group puts one spacing below the spacer, which is therefore lower than the rows it stands for.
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

    // The cells lie around the middle of the view, but never beyond the ends of the list.
    int FirstRow()
    {
        var fromTop = Math.Clamp(1 - scrollRect.VerticalNormalizedPosition, 0, 1);
        var top = (contentHeight - viewHeight) * fromTop + (viewHeight - showCellHeight) * 0.5f;
        return Math.Max(0, Math.Min((int)(top / rowPitch), contentCount - cellViewList.Count));
    }

    void JumpTo(int first)
    {
        var row = 0;
        foreach (var cell in cellViewList)
        {
            onUnloadCellEvent.Raise(cell, lastIndex + row);
            onLoadCellEvent.Raise(cell, first + row++);
        }
    }

    void MoveFirstCellDown(int row)
    {
        var node = cellViewList.First!;
        cellViewList.RemoveFirst();
        cellViewList.AddLast(node);
        node.Value.SiblingIndex = scrollRect.Content!.Object.Children.Count - 1;
        onUnloadCellEvent.Raise(node.Value, row);
        onLoadCellEvent.Raise(node.Value, row + cellViewList.Count);
    }

    void MoveLastCellUp(int row)
    {
        var node = cellViewList.Last!;
        cellViewList.RemoveLast();
        cellViewList.AddFirst(node);
        node.Value.SiblingIndex = 0;
        onUnloadCellEvent.Raise(node.Value, row + cellViewList.Count);
        onLoadCellEvent.Raise(node.Value, row);
    }
}
