using System.Collections;
using System.Runtime.CompilerServices;

/// <summary>
/// Queues notices until a quiet moment and shows one at a time. They take turns with the short lines of text that report recent events.
/// </summary>
public sealed class TweenMessageManager : Component
{
    const string
        APPLY_UI_PATH = "GELM/TweenMessage/ApplyMessage", ACHIEVE_UI_PATH = "GELM/TweenMessage/AchieveMessage",
        INSPECTION_UI_PATH = "GELM/TweenMessage/InspectionMessage", POPUP_UI_PATH = "GELM/TweenMessage/PopupMessage";

    /// <summary>
    /// Seconds for which new lines of text may still join the visible ones while a notice waits, so that lines that belong together are
    /// read together.
    /// </summary>
    const double Patience = 3;

    /// <summary>For this many seconds after a notice, waiting lines of text are shown before the next notice.</summary>
    const double TurnOfLines = 10;

    static TweenMessageManager? instance;

    readonly Queue<Func<SceneObject?>> bannerQueue = [], urgentBannerQueue = [];
    readonly Queue<ApplyMessage.Info> messageQueue = [], helpQueue = [];
    readonly Queue<AchieveMessage.Info> achieveMessageQueue = [];
    readonly Queue<InspectionMessage.Info> inspInfoQueue = [];
    readonly Queue<PopupMessage.Info> popupMessageQueue = [];
    float inspMessageDispTime;
    bool isWaiting;
    double waitsSince, seenUntil;

    // Whether a notice was shown last, and not a line of text.
    bool wasLast;

    // The visible notice and, if it is about a request or an arrival, its content.
    SceneObject? nowMessage;
    ApplyMessage.Info? nowDispMessage;

    // Whether the visible notice is a banner that closes when a window opens.
    bool isForField;

    // The news shown now. If a window covers them before they are read, they are shown again later.
    PopupMessage.Info? nowNews;

    public static TweenMessageManager Instance =>
        instance.Exists() ? instance : instance = new SceneObject(nameof(TweenMessageManager)).Add<TweenMessageManager>();

    /// <summary>Drops all waiting notices when the player leaves the character, to whom they belong.</summary>
    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() =>
    {
        if (instance.Exists())
            instance.Object.Destroy();
        instance = null;
    });

    // Most banners would cover the text of a window or a talk, so only urgent ones appear then.
    Queue<Func<SceneObject?>>? nextBanners =>
        urgentBannerQueue.Count > 0 ? urgentBannerQueue
        : bannerQueue.Count > 0 && NoticeEdge.windowCount == 0 && UIManager.MainUIVisible && NetManager.inst is not { isLoginProgress: true } ? bannerQueue
        : null;

    /// <summary>Whether a notice is visible.</summary>
    public static bool IsShowing => instance.Exists() && instance.nowMessage.Exists();

    /// <summary>Whether a notice is visible, or will appear as soon as the lines of text have gone.</summary>
    public static bool IsBusy => instance.Exists() && (instance.nowMessage.Exists()
        || (instance.isWaiting || instance.nextBanners is not null && !instance.wasLast) && !(InformTextWindow.isTelling && Clock.Now < instance.waitsSince + Patience));

    /// <summary>
    /// Queues a banner, which is created when its turn comes; the function returns null if the banner is outdated by then. It waits for the
    /// end of talks, windows and lines of text, unless it is urgent: urgent banners have their own place on the screen.
    /// </summary>
    public void AddBannerQueue(Func<SceneObject?> show, bool isUrgent = false) => (isUrgent ? urgentBannerQueue : bannerQueue).Enqueue(show);

    /// <summary>
    /// Queues a notice about a request or an arrival, unless it is already waiting or one of its kind is visible. Notices about new help
    /// pages come in large numbers, so all others are shown before them.
    /// </summary>
    public void AddMessageQueue(ApplyMessage.Info info)
    {
        var queue = info.type == ApplyMessage.TYPE.HELP ? helpQueue : messageQueue;
        // Letters are an exception: the notice that the letter box is full may follow directly on that of a new letter.
        var isOfItsKind = nowDispMessage is { } seen && seen.type == info.type && (info.type != ApplyMessage.TYPE.MAIL || seen.message == info.message);
        if (!isOfItsKind && !queue.Contains(info))
            queue.Enqueue(info);
    }

    public void AddAchieveQueue(AchieveMessage.Info info) => achieveMessageQueue.Enqueue(info);

    public void AddInspectionQueue(int oldIndex, int newIndex)
    {
        if (oldIndex != newIndex && SceneManager.inst.Exists() && SceneManager.inst.InspectionChangeNotifyEnable)
            inspInfoQueue.Enqueue(new(oldIndex, newIndex));
    }

    public void AddPopupMessageQueue(PopupMessage.Info info) => popupMessageQueue.Enqueue(info);

    /// <summary>
    /// Drops news and notices of changed power, since the next field has its own news and may calculate power differently. All other
    /// notices are shown there.
    /// </summary>
    public void LeaveField()
    {
        popupMessageQueue.Clear();
        nowNews = null;
        inspInfoQueue.Clear();
    }

    /// <summary>Waits until a notice has gone. It is removed early if the player leaves the game.</summary>
    public IEnumerator WaitUntilMessageDestroy(SceneObject messageObj)
    {
        while (messageObj.Exists())
        {
            if (NetManager.inst.Exists() && !NetManager.inst.isLogin)
                messageObj.Destroy();
            yield return null;
        }
    }

    protected override void OnCreate()
    {
        // Deeds done in a battle or a dungeon are reported after the player has left it, so this object must survive the change of scenes.
        Object.KeepAcrossScenes();
        inspMessageDispTime = GlobalResources.instance.constData.inspectionMessageDispTime;
    }

    protected override void OnUpdate()
    {
        if (isForField && NoticeEdge.windowCount > 0 && nowMessage.Exists())
            nowMessage.Destroy();
        if (nowNews is { } news && NoticeEdge.windowCount > 0 && nowMessage.Exists())
        {
            nowMessage.Destroy();
            popupMessageQueue.Enqueue(news);
            nowNews = null;
        }
        if (nowMessage.Exists())
        {
            seenUntil = Clock.Now;
            return;
        }
        nowNews = null;
        nowDispMessage = null;
        isForField = false;
        var next = Next();
        // Lines of text and notices take turns, so that neither has to wait for a long queue of the other.
        wasLast &= !InformTextWindow.isTelling || InformTextWindow.hasNews && Clock.Now < seenUntil + TurnOfLines;
        var wasWaiting = isWaiting;
        var isUrgent = urgentBannerQueue.Count > 0;
        isWaiting = next is not null && (isUrgent || !(wasLast && InformTextWindow.hasNews));
        if (isWaiting && !wasWaiting)
            waitsSince = Clock.Now;
        if (!isWaiting || InformTextWindow.isTelling && !isUrgent)
            return;
        next!.Invoke();
        wasLast = true;
    }

    Action? Next()
    {
        // The queue is looked up again inside the lambda; capturing it would allocate memory in each frame, even with nothing to show.
        if (nextBanners is not null)
            return () =>
            {
                isForField = nextBanners == bannerQueue;
                nowMessage = nextBanners.Dequeue()();
            };
        if (popupMessageQueue.Count > 0 && PopupMessage.IsPermit())
            return () =>
            {
                var news = popupMessageQueue.Dequeue();
                Show<PopupMessage>(POPUP_UI_PATH, banner => banner.SetMessage(news));
                nowNews = news;
            };
        if (messageQueue.Count > 0 && ApplyMessage.IsPermit())
            return () => ShowNext(messageQueue);
        if (inspInfoQueue.Count > 0 && InspectionMessage.IsPermit())
            return () => Show<InspectionMessage>(INSPECTION_UI_PATH, banner => banner.SetMessage(inspInfoQueue.Dequeue(), inspMessageDispTime));
        if (achieveMessageQueue.Count > 0 && AchieveMessage.IsPermit())
            return () => Show<AchieveMessage>(ACHIEVE_UI_PATH, banner => banner.SetMessage(achieveMessageQueue.Dequeue()));
        if (helpQueue.Count > 0 && ApplyMessage.IsPermit())
            return () => ShowNext(helpQueue);
        return null;
    }

    void ShowNext(Queue<ApplyMessage.Info> messages)
    {
        var next = messages.Dequeue();
        nowDispMessage = next;
        Show<ApplyMessage>(APPLY_UI_PATH, banner => banner.SetMessage(next), CanvasManager.Layer.Notify);
    }

    // Notices lie below buttons and windows, except for requests that the player has to answer.
    void Show<T>(string template, Action<T> fill, CanvasManager.Layer layer = CanvasManager.Layer.MainUI) where T : TweenMessageBase
    {
        var banner = UIUtil.CreateUI<T>(template, layer);
        nowMessage = banner.Object;
        if (layer == CanvasManager.Layer.MainUI)
            banner.Object.SiblingIndex = 0;
        fill(banner);
        StartTask(WaitUntilMessageDestroy(banner.Object));
    }
}
