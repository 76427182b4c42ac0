// How the lines come, age and go.
public partial class InformTextWindow
{
    const float StartOfJammedLine = CONTENT_LIFE_TIME / 2, EndOfComing = 0.5f, Air = 8;

    sealed class DispContent
    {
        public Element element;
        public Text text = null!;

        // How high it is when it is whole, and how long it has been there. Without a life time it stays.
        public float height, passTime, lifeTime;
        public int keyNo;
        public bool delete;
    }

    protected override void OnUpdate()
    {
        var hasNews = requestList.Count > 0 && !TweenMessageManager.IsBusy;
        isJam = hasNews && contentList.Count == CONTENT_DISP_MAX;
        if (isJam)
            contentList[0].delete = true;
        contentList.RemoveAll(RemoveCheckOrUpdate);
        persistentContentList.RemoveAll(RemoveCheckOrUpdate);
        if (hasNews && contentList.Count < CONTENT_DISP_MAX)
        {
            contentList.Add(GenerateContents(requestList[0], TimeToRead(requestList[0].rawText)));
            requestList.RemoveAt(0);
            for (var i = 0; i < contentList.Count; i++)
                contentList[i].text.Object.SiblingIndex = i;
        }
        var count = contentList.Count + persistentContentList.Count;
        if (count == 0 != (allCount == 0))
            this.GroupState.Alpha = count == 0 ? 0 : 1;
        allCount = count;
    }

    bool RemoveCheckOrUpdate(DispContent line)
    {
        if (line.delete || line.lifeTime > 0 && line.passTime > line.lifeTime)
        {
            DeleteContents(line);
            return true;
        }
        line.passTime += (float)Clock.Delta;
        if (isJam && !line.element.isPersistent)
            line.passTime = Math.Max(line.passTime, EndOfComing);
        UpdateText(line);
        return false;
    }

    static float TimeToRead(string text) => Math.Max(CONTENT_LIFE_TIME, EastAsianWidth.GetStringByte(text) * TIME_FOR_LETTER);

    DispContent GenerateContents(Element element, float lifeTime)
    {
        var text = poolContentQueue.Count > 0 ? poolContentQueue.Dequeue() : originText.Object.Clone(parentTrans).Get<Text>()!;
        (text.Value, text.Color) = (element.rawText, element.textColor);
        var line = new DispContent
        {
            element = element, text = text, keyNo = contentKeyNo++, lifeTime = lifeTime,
            height = Text.Try(element.rawText, originText.Settings, new(parentTrans.Rect.Width, float.PositiveInfinity)).Extent.Y + Air,
            passTime = isJam && !element.isPersistent ? StartOfJammedLine : 0,
        };
        UpdateText(line);
        text.Object.SiblingIndex = parentTrans.Children.Count;
        text.Object.Active = true;
        return line;
    }

    void UpdateText(DispContent line)
    {
        var (alpha, height) = (1f, 1f);
        if (!line.element.isPersistent)
            (alpha, height) = (alphaFadeCurve.At(line.passTime / line.lifeTime), heightFadeCurve.At(line.passTime / line.lifeTime));
        line.text.GroupState.Alpha = alpha;
        line.text.Get<LayoutElement>()!.PreferredHeight = line.height * height;
    }

    void DeleteContents(DispContent line)
    {
        if (poolContentQueue.Count >= CONTENT_POOL_MAX)
        {
            line.text.Object.Destroy();
            return;
        }
        line.text.Object.Active = false;
        poolContentQueue.Enqueue(line.text);
    }
}
