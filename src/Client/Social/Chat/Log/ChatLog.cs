/// <summary>Latest lines of the chat on the main screen.</summary>
public sealed class ChatLog : Component
{
    /// <summary>Scroll position up to which the newest line is still visible, as a fraction of the log's height.</summary>
    const float LeastScroll = 0.001f;

    [Bound] ChatLogCell _templateCell = null!;
    [Bound] ScrollView _scrollView = null!;

    readonly Queue<ChatLogCell> _cellList = [];
    readonly Stack<ChatLogCell> _poolList = [];
    readonly List<ChatElement> _tempAddDatas = [];
    int LogCountMax, removed;
    bool halfUpdateFlg, isRead;

    [field: Bound] public ChatLogDrawerControl logDrawerControl { get; } = null!;
    [field: Bound] public Button detailLogButton { get; } = null!;
    public GameEvent<ChatElement> onClickLog { get; } = new();

    public void OnAddLog(ChatElement line)
    {
        if (line.isDisp)
            _tempAddDatas.Add(line);
    }

    public void OnRemoveLog(ChatElement line)
    {
        if (line.isDisp && !_tempAddDatas.Remove(line))
            removed++;
    }

    public void OnLogChanged(ChatElement[] lines)
    {
        removed = 0;
        halfUpdateFlg = false;
        _tempAddDatas.Clear();
        _tempAddDatas.AddRange(lines);
        while (_cellList.Count > 0)
            ReleaseOldest();
    }

    public void UpdateMessage()
    {
        foreach (var cell in _cellList)
            cell.SetData(cell.chatElement!);
    }

    public void SetCharacterSize(float size)
    {
        if (_templateCell.charSize == size)
            return;
        foreach (var cell in _cellList.Concat(_poolList).Prepend(_templateCell))
            cell.SetSize(size);
    }

    protected override void OnCreate() => LogCountMax = GlobalResources.instance.constData.chatLogMax_Disp;

    // The log is only updated in every second frame, so that the layout runs once for the new lines of two frames.
    protected override void OnUpdate()
    {
        halfUpdateFlg = !halfUpdateFlg;
        if (halfUpdateFlg)
            UpdateLog();
        ReturnToNewest();
    }

    // When the gamepad selection leaves the log, the log scrolls back to the newest line, because the player can no longer scroll it.
    void ReturnToNewest()
    {
        var wasRead = isRead;
        isRead = CanvasManager.instance.isButtonMode && EventSystem.Current?.Selected?.GetAbove<ScrollView>() == _scrollView;
        if (wasRead && !isRead)
            _scrollView.VerticalNormalizedPosition = 0;
    }

    bool isScrolledBack => _scrollView.Content!.Height > _scrollView.View.Height && _scrollView.VerticalNormalizedPosition > LeastScroll;

    void UpdateLog()
    {
        for (; removed > 0; removed--)
        {
            if (_cellList.Count > 0)
                ReleaseOldest();
        }
        if (_tempAddDatas.Count == 0)
            return;
        // New lines appear at the bottom. If the player has scrolled back, the visible lines stay where they are.
        var read = isScrolledBack ? _cellList.LastOrDefault()?.Object.Rect : null;
        var place = read?.LocalPosition ?? default;
        foreach (var line in _tempAddDatas.TakeLast(LogCountMax))
        {
            if (_cellList.Count >= LogCountMax)
                ReleaseOldest();
            var cell = TakeCell();
            cell.SetData(line);
            cell.Object.Active = true;
            _cellList.Enqueue(cell);
        }
        _tempAddDatas.Clear();
        if (read is null)
            return;
        LayoutPass.Run();
        _scrollView.Content!.LocalPosition -= read.LocalPosition - place;
    }

    ChatLogCell TakeCell()
    {
        if (!_poolList.TryPop(out var cell))
        {
            cell = _templateCell.AddCopy(Object);
            cell.onClick.Add(clicked => onClickLog.Raise(clicked.chatElement!));
        }
        cell.Object.SetParent(_scrollView.Content!.Object, keepWorld: false);
        return cell;
    }

    void ReleaseOldest()
    {
        var cell = _cellList.Dequeue();
        cell.Object.Active = false;
        cell.Object.SetParent(Object, keepWorld: false);
        _poolList.Push(cell);
    }
}
