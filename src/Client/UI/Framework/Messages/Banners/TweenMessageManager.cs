using System.Collections;
using System.Runtime.CompilerServices;

/// <summary>
/// Queues notices and shows them one at a time, when the player is not busy. Notices alternate with the short lines of text that report
/// recent events.
/// </summary>
public sealed partial class TweenMessageManager : Component
{
    const string
        APPLY_UI_PATH = "GELM/TweenMessage/ApplyMessage", ACHIEVE_UI_PATH = "GELM/TweenMessage/AchieveMessage",
        INSPECTION_UI_PATH = "GELM/TweenMessage/InspectionMessage", POPUP_UI_PATH = "GELM/TweenMessage/PopupMessage";

    static TweenMessageManager? instance;

    readonly Queue<Func<SceneObject?>> bannerQueue = [], urgentBannerQueue = [];
    readonly List<ApplyMessage.Info> messageQueue = [], helpQueue = [];
    readonly Queue<AchieveMessage.Info> achieveMessageQueue = [];
    readonly Queue<InspectionMessage.Info> inspInfoQueue = [];
    readonly Queue<PopupMessage.Info> popupMessageQueue = [];
    float inspMessageDispTime;

    // The visible notice. If it is about a request or new mail, the second field contains its data.
    SceneObject? nowMessage;
    ApplyMessage.Info? nowDispMessage;

    // Whether the visible notice is a banner that closes when a window or dialog opens.
    bool isForField;

    // The news that is visible now. If a window covers it, it is shown again later.
    PopupMessage.Info? nowNews;

    public static TweenMessageManager Instance =>
        instance.Exists() ? instance : instance = new SceneObject(nameof(TweenMessageManager)).Add<TweenMessageManager>();

    /// <summary>Drops all waiting notices when the player logs out, because they belong to the character.</summary>
    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() =>
    {
        if (instance.Exists())
            instance.Object.Destroy();
        instance = null;
    });

    // Whether a window or dialog is open, whose title a banner could cover.
    static bool isTitleShown => NoticeEdge.windowCount > 0 || CanvasManager.instance.focusedUIPanel is DialogBase;

    // Banners to show next; null if there are none. While a window, a dialog or a conversation is open, only urgent banners are shown,
    // because the others would cover its text.
    Queue<Func<SceneObject?>>? nextBanners =>
        urgentBannerQueue.Count > 0 ? urgentBannerQueue
        : bannerQueue.Count > 0 && !isTitleShown && UIManager.MainUIVisible && NetManager.inst is not { isLoginProgress: true } ? bannerQueue
        : null;

    /// <summary>
    /// Queues a banner. The function creates it when its turn comes, or returns null if the banner is outdated by then. A banner waits for
    /// the end of conversations, windows and lines of text. Urgent banners do not wait, because they have a separate position on the
    /// screen.
    /// </summary>
    public void AddBannerQueue(Func<SceneObject?> show, bool isUrgent = false) => (isUrgent ? urgentBannerQueue : bannerQueue).Enqueue(show);

    /// <summary>
    /// Queues a notice about a request or new mail. It replaces the same notice if that is still waiting, and is dropped if one of its kind
    /// is visible. Notices about new help pages are shown last, because there are many of them.
    /// </summary>
    public void AddMessageQueue(ApplyMessage.Info info)
    {
        var queue = info.type == ApplyMessage.TYPE.HELP ? helpQueue : messageQueue;
        // Two different notices about mail may follow each other directly, for example about a new letter and about a full mailbox. For
        // other kinds, a second notice is dropped while one is visible.
        var isOfItsKind = nowDispMessage is { } seen && seen.type == info.type && (info.type != ApplyMessage.TYPE.MAIL || seen.message == info.message);
        if (isOfItsKind)
            return;
        // Players can take back a request and repeat it any number of times. Then the waiting notice is about one that is over.
        queue.RemoveAll(waiting => waiting with { isOver = null } == info with { isOver = null });
        queue.Add(info);
    }

    public void AddAchieveQueue(AchieveMessage.Info info) => achieveMessageQueue.Enqueue(info);

    public void AddInspectionQueue(int oldIndex, int newIndex)
    {
        if (oldIndex != newIndex && SceneManager.inst.Exists() && SceneManager.inst.InspectionChangeNotifyEnable)
            inspInfoQueue.Enqueue(new(oldIndex, newIndex));
    }

    public void AddPopupMessageQueue(PopupMessage.Info info) => popupMessageQueue.Enqueue(info);

    /// <summary>
    /// Drops waiting news and notices about changed combat power when the player leaves a map, because the next map has other news and may
    /// calculate combat power differently. All other notices are shown on the next map.
    /// </summary>
    public void LeaveField()
    {
        popupMessageQueue.Clear();
        nowNews = null;
        inspInfoQueue.Clear();
    }

    /// <summary>Waits until a notice has disappeared. The notice is removed early if the player logs out.</summary>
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
        // Keeps this object when the scene changes, because achievements from a battle or a dungeon are reported after the player has left
        // it.
        Object.KeepAcrossScenes();
        inspMessageDispTime = GlobalResources.instance.constData.inspectionMessageDispTime;
    }

    protected override void OnUpdate()
    {
        if (isForField && isTitleShown && nowMessage.Exists())
            nowMessage.Destroy();
        if (nowNews is { } news && NoticeEdge.windowCount > 0 && nowMessage.Exists())
        {
            nowMessage.Destroy();
            popupMessageQueue.Enqueue(news);
            nowNews = null;
        }
        if (nowMessage.Exists())
        {
            lastSeen = Clock.Now;
            return;
        }
        nowNews = null;
        nowDispMessage = null;
        isForField = false;
        var next = Next();
        if (TakesTurn(next is not null))
            next!.Invoke();
    }

    Action? Next()
    {
        // Looks up the queue again inside the lambda, because capturing it would allocate memory in each frame, even if there is nothing to
        // show.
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
        while (messageQueue is [{ isOver: { } isOver }, ..] && isOver())
            messageQueue.RemoveAt(0);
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

    void ShowNext(List<ApplyMessage.Info> messages)
    {
        var next = messages[0];
        messages.RemoveAt(0);
        nowDispMessage = next;
        Show<ApplyMessage>(APPLY_UI_PATH, banner => banner.SetMessage(next), CanvasManager.Layer.Notify);
    }

    // Shows a notice below buttons and windows. Only requests that the player has to answer are shown above them.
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
