// Shows the lines of text one after the other, and removes each of them when its time is over.
public partial class InformTextWindow
{
    const float StartOfJammedLine = CONTENT_LIFE_TIME / 2, EndOfComing = 0.5f, Air = 4;

    sealed class DispContent
    {
        public Element element;
        public LayoutElement plate = null!;
        public Text text = null!;

        // Full height of the line; seconds since it appeared; seconds for which it is shown (0 for a line that stays).
        public float height, passTime, lifeTime;
        /// <summary>
        /// Taken from contentKeyNo; DeletePersistentText finds the line by this number.
        /// </summary>
        public int keyNo;
        public bool delete;
    }

    protected override void OnUpdate()
    {
        // New lines wait while a loading picture covers the screen.
        if (NetManager.inst is { isLoginProgress: true })
            return;
        if (isBelowWindow != NoticeEdge.windowCount > 0)
            MoveToEdge();
        var most = isBelowWindow ? MostBelowWindow : CONTENT_DISP_MAX;
        var mayCome = requestList.Count > 0 && TweenMessageManager.MayLineCome(requestList[0].since);
        var isFull = mayCome && contentList.Count >= most;
        isJam = isFull && !isBelowWindow;
        // Only the oldest line is marked, so this step removes one line per frame: if a window
        // opens over five lines, three frames bring them down to two. Below a window, a full area
        // makes room only once half of the oldest line's time is over.
        if (isJam || contentList.Count > most || isFull && contentList[0].passTime > contentList[0].lifeTime / 2)
            contentList[0].delete = true;
        // Must run before the check for a new line, so that the place of a line marked above is
        // free in the same frame.
        Update(contentList);
        Update(persistentContentList);
        if (mayCome && contentList.Count < most && (Clock.Now >= nextLineAt || requestList.Count > CONTENT_DISP_MAX))
        {
            var time = TimeToRead(requestList[0].rawText);
            // A text counted as 100 gets 100 * 0.06 = 6 seconds, so the next line waits 3. A count
            // of up to 50 gets the minimum of 3 seconds and causes no wait. More than five waiting
            // requests override the wait.
            nextLineAt = time > CONTENT_LIFE_TIME ? Clock.Now + time / 2 : 0;
            contentList.Add(GenerateContents(requestList[0], time));
            requestList.RemoveAt(0);
            // Puts these lines first in their order, so that persistent lines and unused plates
            // from the pool come after them.
            for (var i = 0; i < contentList.Count; i++)
                contentList[i].plate.Object.SiblingIndex = i;
        }
        var count = contentList.Count + persistentContentList.Count;
        if (count == 0 != (allCount == 0))
            this.GroupState.Alpha = count == 0 ? 0 : 1;
        allCount = count;
    }

    void MoveToEdge()
    {
        isBelowWindow = NoticeEdge.windowCount > 0;
        parentTrans.Rect.SizeDelta = parentTrans.Rect.SizeDelta with { X = isBelowWindow ? WidthBelowWindow : widthInField };
        parentTrans.Rect.AnchoredPosition = parentTrans.Rect.AnchoredPosition with { X = isBelowWindow ? 0 : placeInField };
        // Line breaks, width and height all depend on the area that has just changed, so both
        // lists are measured again.
        contentList.ForEach(Fit);
        persistentContentList.ForEach(Fit);
    }

    void Update(List<DispContent> lines)
    {
        if (lines.Count > 0)
            lines.RemoveAll(RemoveCheckOrUpdate);
    }

    /// <summary>
    /// RemoveAll calls this as its predicate, once per line and frame. It also ages the line, so a
    /// second call in the same frame would shorten its life.
    /// </summary>
    bool RemoveCheckOrUpdate(DispContent line)
    {
        if (line.element.count is { } count)
            Count(line, count());
        if (line.delete || line.lifeTime > 0 && line.passTime > line.lifeTime)
        {
            DeleteContents(line);
            return true;
        }
        line.passTime += (float)Clock.Delta;
        // Skips the start of both curves during a jam. For a line of 3 seconds, that is the first
        // sixth.
        if (isJam && !line.element.isPersistent)
            line.passTime = Math.Max(line.passTime, EndOfComing);
        UpdateText(line);
        return false;
    }

    void Count(DispContent line, string? words)
    {
        line.delete |= words is null;
        if (words is null || words == line.element.rawText)
            return;
        // Reached only when the words have changed, because Fit measures the text twice.
        line.element = line.element with { rawText = words };
        Fit(line);
    }

    static float TimeToRead(string text) => Math.Max(CONTENT_LIFE_TIME, EastAsianWidth.GetStringByte(text) * TIME_FOR_LETTER);

    DispContent GenerateContents(Element element, float lifeTime)
    {
        var plate = poolContentQueue.Count > 0 ? poolContentQueue.Dequeue() : originLine.Object.Clone(parentTrans).Get<LayoutElement>()!;
        var text = plate.Object.GetBelow<Text>()!;
        text.Color = element.textColor;
        // In a jam, a line of 3 seconds starts at 1.5 and so has half of its time left.
        var line = new DispContent
        {
            element = element, plate = plate, text = text, keyNo = contentKeyNo++, lifeTime = lifeTime,
            passTime = isJam && !element.isPersistent ? StartOfJammedLine : 0,
        };
        // Fit comes first, because UpdateText multiplies the height that it measures.
        Fit(line);
        UpdateText(line);
        plate.Object.SiblingIndex = parentTrans.Children.Count;
        // Activated last, because a plate from the pool still holds the text of its previous line.
        plate.Object.Active = true;
        return line;
    }

    void Fit(DispContent line)
    {
        var words = isBelowWindow ? line.element.rawText.Replace("\n", "  ") : line.element.rawText;
        // Makes the background a little wider than the text on both sides, also if the text has several lines.
        var sides = -originText.Rect.SizeDelta.X;
        // With sides of 40 and an area of 1500, the text gets at most 1460. Words 300 wide make a
        // plate of 340; words 2000 wide make one of 1500 and wrap.
        var widest = parentTrans.Rect.Width - sides;
        line.text.Value = words;
        line.plate.PreferredWidth = Math.Min(Text.Try(words, originText.Settings, new(float.PositiveInfinity)).Extent.X, widest) + sides;
        // Measured again with limited width, because wrapping adds height.
        line.height = Text.Try(words, originText.Settings, new(widest, float.PositiveInfinity)).Extent.Y + Air;
    }

    void UpdateText(DispContent line)
    {
        var alpha = 1f;
        var height = 1f;
        // Persistent lines skip the curves, which also avoids a division by their lifetime of 0.
        if (!line.element.isPersistent)
        {
            alpha = alphaFadeCurve.At(line.passTime / line.lifeTime);
            height = heightFadeCurve.At(line.passTime / line.lifeTime);
        }
        line.plate.GroupState.Alpha = alpha;
        line.plate.PreferredHeight = line.height * height;
    }

    /// <summary>
    /// Leaves the line in its list. The caller must remove it, or the line would share its plate
    /// with the next user of the pool.
    /// </summary>
    void DeleteContents(DispContent line)
    {
        if (poolContentQueue.Count >= CONTENT_POOL_MAX)
        {
            line.plate.Object.Destroy();
            return;
        }
        line.plate.Object.Active = false;
        poolContentQueue.Enqueue(line.plate);
    }
}
