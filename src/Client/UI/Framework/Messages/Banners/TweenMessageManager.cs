using System.Collections;
using System.Runtime.CompilerServices;

/// <summary>Lets notices wait until there is a quiet moment, and shows one at a time. Lines of text take turns with them.</summary>
public sealed class TweenMessageManager : Component
{
    const string
        APPLY_UI_PATH = "GELM/TweenMessage/ApplyMessage", ACHIEVE_UI_PATH = "GELM/TweenMessage/AchieveMessage",
        INSPECTION_UI_PATH = "GELM/TweenMessage/InspectionMessage", POPUP_UI_PATH = "GELM/TweenMessage/PopupMessage";

    /// <summary>For this many seconds lines of text may join those that are seen although a notice waits: what belongs together is read together.</summary>
    const double Patience = 3;

    /// <summary>For this many seconds after a notice, all lines that wait come before the next one.</summary>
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

    // The last thing that was seen was a notice, and no line of text.
    bool wasLast;

    // The notice that is seen now; for an application also what it says.
    SceneObject? nowMessage;
    ApplyMessage.Info? nowDispMessage;

    // It is a banner that a window takes the place of.
    bool isForField;

    // News of the day, which begin anew when they were covered before they could be read.
    PopupMessage.Info? nowNews;

    public static TweenMessageManager Instance =>
        instance.Exists() ? instance : instance = new SceneObject(nameof(TweenMessageManager)).Add<TweenMessageManager>();

    /// <summary>All waiting messages were for the character that is left.</summary>
    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() =>
    {
        if (instance.Exists())
            instance.Object.Destroy();
        instance = null;
    });

    // Most would hide what the player reads in a window, or hears in a talk.
    Queue<Func<SceneObject?>>? nextBanners =>
        urgentBannerQueue.Count > 0 ? urgentBannerQueue
        : bannerQueue.Count > 0 && NoticeEdge.windowCount == 0 && UIManager.MainUIVisible && NetManager.inst is not { isLoginProgress: true } ? bannerQueue
        : null;

    /// <summary>A notice is seen.</summary>
    public static bool IsShowing => instance.Exists() && instance.nowMessage.Exists();

    /// <summary>A notice is seen, or comes as soon as the lines of text are gone.</summary>
    public static bool IsBusy => instance.Exists() && (instance.nowMessage.Exists()
        || (instance.isWaiting || instance.nextBanners is not null && !instance.wasLast) && !(InformTextWindow.isTelling && Clock.Now < instance.waitsSince + Patience));

    /// <summary>
    /// A banner that goes by itself, made when its turn comes; none if it is no news by then. It waits for the end of talks, open windows and lines of
    /// text, unless it is urgent: such banners have a place of their own on the screen.
    /// </summary>
    public void AddBannerQueue(Func<SceneObject?> show, bool isUrgent = false) => (isUrgent ? urgentBannerQueue : bannerQueue).Enqueue(show);

    /// <summary>
    /// While an application is seen, others of its kind are no news, nor is what waits already. New pages of help come in rows, and let all else pass.
    /// </summary>
    public void AddMessageQueue(ApplyMessage.Info info)
    {
        var queue = info.type == ApplyMessage.TYPE.HELP ? helpQueue : messageQueue;
        // A letter box may be full as soon as a letter has come.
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

    /// <summary>The next field has news of its own, and may weigh strength in another way. All else waits until it is read there.</summary>
    public void LeaveField()
    {
        popupMessageQueue.Clear();
        nowNews = null;
        inspInfoQueue.Clear();
    }

    /// <summary>Notices of a game that is left are dropped.</summary>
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
        // Deeds of a battle or a dungeon are told when the player is carried out.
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
        // What is told in lines must not wait for a whole row of notices, nor those for an endless row of lines.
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
        // It is looked up once more, since keeping it for later would cost memory in each frame, also when there is nothing to show.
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

    // Buttons and windows cover it, unless it is about something that the player has to answer.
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
