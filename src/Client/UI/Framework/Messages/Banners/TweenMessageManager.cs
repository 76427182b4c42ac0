using System.Collections;

/// <summary>Lets notices wait until there is a quiet moment, and shows one at a time.</summary>
public sealed class TweenMessageManager : Component
{
    const string
        APPLY_UI_PATH = "GELM/TweenMessage/ApplyMessage", ACHIEVE_UI_PATH = "GELM/TweenMessage/AchieveMessage",
        INSPECTION_UI_PATH = "GELM/TweenMessage/InspectionMessage", POPUP_UI_PATH = "GELM/TweenMessage/PopupMessage",
        CONST_INSPECTION_MESSAGE_DISPTIME = "InspectionMessageDispTime";

    static TweenMessageManager? instance;

    readonly Queue<ApplyMessage.Info> messageQueue = [];
    readonly Queue<AchieveMessage.Info> achieveMessageQueue = [];
    readonly Queue<InspectionMessage.Info> inspInfoQueue = [];
    readonly Queue<PopupMessage.Info> popupMessageQueue = [];
    float inspMessageDispTime;

    // The notice that is seen now; for an application also what it says.
    SceneObject? nowMessage;
    ApplyMessage.Info? nowDispMessage;

    public static TweenMessageManager Instance =>
        instance.Exists() ? instance : instance = new SceneObject(nameof(TweenMessageManager)).Add<TweenMessageManager>();

    /// <summary>While an application is seen, others of its kind are no news, nor is what waits already.</summary>
    public void AddMessageQueue(ApplyMessage.Info info)
    {
        if (nowDispMessage is null || nowDispMessage.Value.type != info.type && !messageQueue.Contains(info))
            messageQueue.Enqueue(info);
    }

    public void AddAchieveQueue(AchieveMessage.Info info) => achieveMessageQueue.Enqueue(info);

    public void AddInspectionQueue(int oldIndex, int newIndex)
    {
        if (oldIndex != newIndex && SceneManager.inst.Exists() && SceneManager.inst.InspectionChangeNotifyEnable)
            inspInfoQueue.Enqueue(new(oldIndex, newIndex));
    }

    public void AddPopupMessageQueue(PopupMessage.Info info) => popupMessageQueue.Enqueue(info);

    /// <summary>Nobody reads notices of a game that is left.</summary>
    public IEnumerator WaitUntilMessageDestroy(SceneObject messageObj)
    {
        while (messageObj.Exists())
        {
            if (NetManager.inst.Exists() && !NetManager.inst.isLogin)
                messageObj.Destroy();
            yield return null;
        }
    }

    protected override void OnCreate() =>
        inspMessageDispTime = GlobalResources.instance.constData.GetValue(CONST_INSPECTION_MESSAGE_DISPTIME, 3f);

    protected override void OnUpdate()
    {
        if (nowMessage is not null)
            return;
        if (popupMessageQueue.Count > 0 && PopupMessage.IsPermit())
            Show<PopupMessage>(POPUP_UI_PATH, banner => banner.SetMessage(popupMessageQueue.Dequeue()));
        else if (messageQueue.Count > 0 && ApplyMessage.IsPermit())
        {
            nowDispMessage = messageQueue.Dequeue();
            Show<ApplyMessage>(APPLY_UI_PATH, banner => banner.SetMessage(nowDispMessage.Value));
        }
        else if (inspInfoQueue.Count > 0 && InspectionMessage.IsPermit())
            Show<InspectionMessage>(INSPECTION_UI_PATH, banner => banner.SetMessage(inspInfoQueue.Dequeue(), inspMessageDispTime));
        else if (achieveMessageQueue.Count > 0 && AchieveMessage.IsPermit())
            Show<AchieveMessage>(ACHIEVE_UI_PATH, banner => banner.SetMessage(achieveMessageQueue.Dequeue()));
    }

    void Show<T>(string template, Action<T> fill) where T : TweenMessageBase
    {
        var banner = UIUtil.CreateUI<T>(template, CanvasManager.Layer.Notify);
        nowMessage = banner.Object;
        fill(banner);
        StartTask(ShowTask(banner.Object));
    }

    IEnumerator ShowTask(SceneObject banner)
    {
        yield return WaitUntilMessageDestroy(banner);
        (nowMessage, nowDispMessage) = (null, null);
    }
}
