using static StringTable.TableData;

/// <summary>Short lines that tell what has just happened. Many call it from everywhere, so that it comes when it is first needed.</summary>
public class InformTextWindow : Component
{
    const string UI_PATH = "GELM/InformTextWindow/InformTextWindow";
    const float CONTENT_LIFE_TIME = 3, TIME_FOR_LETTER = 0.06f;
    const int CONTENT_DISP_MAX = 5, CONTENT_POOL_MAX = 5;

    static InformTextWindow? _instance;

    [Bound] SceneObject parentTrans = null!;
    [Bound] Text originText = null!;
    [Bound] Curve alphaFadeCurve = Curve.Linear;
    [Bound] Curve heightFadeCurve = Curve.Linear;
    readonly List<DispContent> contentList = new(CONTENT_DISP_MAX);
    readonly List<DispContent> persistentContentList = [];
    readonly Queue<Text> poolContentQueue = new(CONTENT_POOL_MAX);
    readonly List<Element> requestList = [];
    int contentKeyNo, allCount;

    // A line that takes long to read has the player for itself at first.
    double nextLineAt;

    // Lines wait although as many are seen as may be: the oldest goes early, and new ones stay shorter.
    bool isJam;

    // Below a window there is room for two lines, but wide ones.
    const int MostBelowWindow = 2;
    const float WidthBelowWindow = 1500;

    bool isBelowWindow;
    float widthInField;

    public readonly record struct Element(string rawText, Color textColor, bool isPersistent);

    public static InformTextWindow instance => _instance.Exists() ? _instance : _instance = Create();

    /// <summary>Lines are seen that will soon go.</summary>
    public static bool isTelling => _instance.Exists() && _instance.contentList.Count > 0;

    /// <summary>Lines wait for their turn.</summary>
    public static bool hasNews => _instance.Exists() && _instance.requestList.Count > 0;

    public static InformTextWindow Create() => UIUtil.CreateUI<InformTextWindow>(UI_PATH, CanvasManager.Layer.Notify);

    public static void ShowText(string? message, bool isDuplicationCheck = false) => ShowText(message, isDuplicationCheck, 1, 1, 1, 1);

    public static void ShowText(string? message, bool isDuplicationCheck, float r, float g, float b, float a)
    {
        if (string.IsNullOrEmpty(message))
            return;
        var window = instance;
        if (!isDuplicationCheck || !window.contentList.Exists(line => line.element.rawText == message) && !window.requestList.Exists(line => line.rawText == message))
            window.requestList.Add(new(message, new(r, g, b, a), false));
    }

    /// <summary>A line that stays until it is deleted by the key that this answers, or until its time is over.</summary>
    public static int ShowPersistentText(string message, bool isDuplicationCheck, float r, float g, float b, float a, float dispTime)
    {
        var window = instance;
        if (isDuplicationCheck && window.persistentContentList.Find(line => line.element.rawText == message && !line.delete) is { } shown)
            return shown.keyNo;
        var line = window.GenerateContents(new(message, new(r, g, b, a), true), dispTime);
        window.persistentContentList.Add(line);
        return line.keyNo;
    }

    public static void DeletePersistentText(int keyIndex)
    {
        foreach (var line in instance.persistentContentList)
            line.delete |= line.keyNo == keyIndex;
    }

    public static int GetPersistentTextKey(string message) =>
        instance.persistentContentList.Find(line => line.element.rawText == message && !line.delete)?.keyNo ?? -1;

    public static void ClearAllText()
    {
        if (!_instance.Exists())
            return;
        foreach (var line in _instance.contentList.Concat(_instance.persistentContentList))
            line.delete = true;
        _instance.requestList.Clear();
    }

    protected override void OnCreate()
    {
        originText.Object.Active = false;
        widthInField = parentTrans.Rect.SizeDelta.X;
        this.GroupState.Alpha = 0;
        this.GroupState.BlocksInput = false;
    }

    // What the player got, found or made.

    static readonly Color RareColor = new(1, 0.92156863f, 0.015686275f);

    /// <summary>Something that was dropped. Ordinary things are told only to those who want that; the chat remembers all.</summary>
    public static void ShowGainItemWindow(ItemElement? element, int itemCnt, bool isGarage)
    {
        if (element is null)
            return;
        var text = Count(StringTable.GetStringTable(isGarage ? ItemGainUI2 : ItemGainUI1, element.fullName), itemCnt);
        if (element.IsRareDrop)
            ShowText(text, false, RareColor.R, RareColor.G, RareColor.B, RareColor.A);
        else if (SceneManager.inst.Exists() && SceneManager.inst.notifyConfig.rareAllDropNotify)
            ShowText(text);
        Chat.AddSystemMessage(text);
    }

    /// <summary>Something that was made; without an item the work has failed.</summary>
    public static void ShowGainItemWindow(ItemElement? element, int itemCnt)
    {
        if (element is null)
        {
            ShowText(StringTable.GetStringTable(ItemCreateSkillUI3));
            return;
        }
        ShowText(Count(StringTable.GetStringTable(ItemCreateSkillUI2, element.fullName), itemCnt));
        if (GameSystem.inst.Exists())
            GameSystem.inst.questData.UpdateCollectDiff(element.itemNo, itemCnt);
    }

    static string Count(string text, int count) => count > 1 ? $"{text} x {count}" : text;

    // How the lines come, age and go.

    const float StartOfJammedLine = CONTENT_LIFE_TIME / 2, EndOfComing = 0.5f, Air = 4, Side = 26;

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
        if (isBelowWindow != NoticeEdge.windowCount > 0)
            MoveToEdge();
        var most = isBelowWindow ? MostBelowWindow : CONTENT_DISP_MAX;
        var hasNews = requestList.Count > 0 && !TweenMessageManager.IsBusy;
        var isFull = hasNews && contentList.Count >= most;
        isJam = isFull && !isBelowWindow;
        if (isJam || contentList.Count > most || isFull && contentList[0].passTime > contentList[0].lifeTime / 2)
            contentList[0].delete = true;
        Update(contentList);
        Update(persistentContentList);
        if (hasNews && contentList.Count < most && (Clock.Now >= nextLineAt || requestList.Count > CONTENT_DISP_MAX))
        {
            var time = TimeToRead(requestList[0].rawText);
            nextLineAt = time > CONTENT_LIFE_TIME ? Clock.Now + time / 2 : 0;
            contentList.Add(GenerateContents(requestList[0], time));
            requestList.RemoveAt(0);
            for (var i = 0; i < contentList.Count; i++)
                contentList[i].text.Object.SiblingIndex = i;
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
        contentList.ForEach(Fit);
        persistentContentList.ForEach(Fit);
    }

    void Update(List<DispContent> lines)
    {
        if (lines.Count > 0)
            lines.RemoveAll(RemoveCheckOrUpdate);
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
        text.Color = element.textColor;
        var line = new DispContent
        {
            element = element, text = text, keyNo = contentKeyNo++, lifeTime = lifeTime,
            passTime = isJam && !element.isPersistent ? StartOfJammedLine : 0,
        };
        Fit(line);
        UpdateText(line);
        text.Object.SiblingIndex = parentTrans.Children.Count;
        text.Object.Active = true;
        return line;
    }

    void Fit(DispContent line)
    {
        var words = isBelowWindow ? line.element.rawText.Replace("\n", "  ") : line.element.rawText;
        var widest = parentTrans.Rect.Width;
        line.text.Value = words;
        line.text.Get<LayoutElement>()!.PreferredWidth = Math.Min(Text.Try(words, originText.Settings, new(float.PositiveInfinity)).Extent.X + 2 * Side, widest);
        line.height = Text.Try(words, originText.Settings, new(widest, float.PositiveInfinity)).Extent.Y + Air;
    }

    void UpdateText(DispContent line)
    {
        var alpha = 1f;
        var height = 1f;
        if (!line.element.isPersistent)
        {
            alpha = alphaFadeCurve.At(line.passTime / line.lifeTime);
            height = heightFadeCurve.At(line.passTime / line.lifeTime);
        }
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
