/// <summary>Short lines that tell what has just happened. Many call it from everywhere, so that it comes when it is first needed.</summary>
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

    // A line that takes long to read has the player for itself at first.
    double nextLineAt;

    // Lines wait although as many are seen as may be: the oldest goes early, and new ones stay shorter.
    bool isJam;

    // Below a window there is room for two lines, but wide ones.
    const int MostBelowWindow = 2;
    const float WidthBelowWindow = 1500;

    // So long a line leaves a notice to itself. Then it comes beside it, alone: there is room for one.
    const double Patience = 3;

    bool isBelowWindow;
    float widthInField, placeInField;

    /// <param name="rawText">What is read.</param>
    /// <param name="textColor">Its colour.</param>
    /// <param name="isPersistent">It stays until somebody deletes it.</param>
    /// <param name="count">What is read from one moment to the next, if that changes; nothing once it is over.</param>
    public readonly record struct Element(string rawText, Color textColor, bool isPersistent, Func<string?>? count = null)
    {
        public double since { get; } = Clock.Now;
    }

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

    /// <summary>A line with a time that goes on while it is seen. It goes as soon as there is nothing more to count.</summary>
    public static void ShowCount(Func<string?> count)
    {
        if (count() is { } message)
            instance.requestList.Add(new(message, Color.White, false, count));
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
        originLine.Object.Active = false;
        widthInField = parentTrans.Rect.SizeDelta.X;
        placeInField = parentTrans.Rect.AnchoredPosition.X;
        this.GroupState.Alpha = 0;
        this.GroupState.BlocksInput = false;
    }
}
