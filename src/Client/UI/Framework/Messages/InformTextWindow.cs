/// <summary>
/// Shows short lines of text about recent events. The window is created automatically on first use, because many parts of the game use it.
/// </summary>
public partial class InformTextWindow : Component
{
    const string UI_PATH = "GELM/InformTextWindow/InformTextWindow";
    const float CONTENT_LIFE_TIME = 3, TIME_FOR_LETTER = 0.06f;
    const int CONTENT_DISP_MAX = 5, CONTENT_POOL_MAX = 5;

    static InformTextWindow? _instance;

    [Bound] SceneObject parentTrans = null!;
    [Bound] LayoutElement originLine = null!;
    [Bound] Text originText = null!;
    [Bound] Curve alphaFadeCurve = Curve.Linear;
    [Bound] Curve heightFadeCurve = Curve.Linear;
    readonly List<DispContent> contentList = new(CONTENT_DISP_MAX);
    readonly List<DispContent> persistentContentList = [];
    readonly Queue<LayoutElement> poolContentQueue = new(CONTENT_POOL_MAX);
    readonly List<Element> requestList = [];
    int contentKeyNo, allCount;

    // Time before which no further line appears, so that the player can read a long line first.
    double nextLineAt;

    // Whether more lines are waiting than can be shown. If so, the oldest line disappears early, and new lines are shown for a shorter
    // time.
    bool isJam;

    // Maximum number of lines, and width of their area in canvas units, while a window is open. The area is then less high, but wider.
    const int MostBelowWindow = 2;
    const float WidthBelowWindow = 1500;

    bool isBelowWindow;
    float widthInField, placeInField;

    /// <param name="rawText">Text of the line.</param>
    /// <param name="textColor">Colour of the text.</param>
    /// <param name="isPersistent">Whether the line stays until it is deleted.</param>
    /// <param name="count">For a line that changes, such as a countdown: returns the current text, or null when the line must
    /// disappear.</param>
    public readonly record struct Element(string rawText, Color textColor, bool isPersistent, Func<string?>? count = null)
    {
        public double since { get; } = Clock.Now;
    }

    public static InformTextWindow instance => _instance.Exists() ? _instance : _instance = Create();

    /// <summary>Whether any lines are visible, apart from those that stay until they are deleted.</summary>
    public static bool isTelling => _instance.Exists() && _instance.contentList.Count > 0;

    /// <summary>Whether lines are waiting to be shown.</summary>
    public static bool hasNews => _instance.Exists() && _instance.requestList.Count > 0;

    /// <summary>Whether as many lines are waiting as fit on the screen.</summary>
    public static bool isCrowded => _instance.Exists() && _instance.requestList.Count >= CONTENT_DISP_MAX;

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

    /// <summary>Shows a line with a running countdown. It disappears when the function returns null.</summary>
    public static void ShowCount(Func<string?> count)
    {
        if (count() is { } message)
            instance.requestList.Add(new(message, Color.White, false, count));
    }

    /// <summary>Shows a line until its time is over, or until it is deleted with the returned key.</summary>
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
        originLine.Object.Active = false;
        widthInField = parentTrans.Rect.SizeDelta.X;
        placeInField = parentTrans.Rect.AnchoredPosition.X;
        this.GroupState.Alpha = 0;
        this.GroupState.BlocksInput = false;
    }
}
