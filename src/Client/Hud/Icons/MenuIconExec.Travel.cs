/*
 * Moves the character to its home map or to a transport target after a cancellable countdown. The
 * home icon leads through AskReturnHome, ReturnHomeCountDown and ReturnHomeExec, with callbacks.
 * Transports run as nested coroutines instead: TargetFieldTransportCountDown waits for
 * TransportCountDownDialog and then asks the server.
 */
using System.Collections;
using SystemExtension.String;
using static StringTable.TableData;

// Whoever goes elsewhere without walking has some seconds to think again.
public static partial class MenuIconExec
{
    static int UsualWait => GlobalResources.instance.constData.GetValue("HomeReturnWaitSec", 5);

    /// <summary>Goes home after some seconds. The callback follows whether the player has stayed or not.</summary>
    public static void ReturnHomeCountDown(Action? onFinish, int? waitSec = null)
    {
        var seconds = waitSec ?? UsualWait;
        // A wait of 0 or less skips the dialog, so the map change and onFinish happen before this
        // method returns.
        if (seconds <= 0)
        {
            End(isLeaving: true);
            return;
        }
        // A null left means that the time ran out and the character goes; any value, such as 3,
        // means staying.
        CountDownOkDialog.Create(left => End(left is null), StringTable.GetStringTable(RandomDungeonMainUI16), StringTable.GetStringTable(ReturnHomeUI1),
            StringTable.GetStringTable(QuestDetailUI27), seconds, DialogBase.BackgroundType.None);

        void End(bool isLeaving)
        {
            if (isLeaving)
                ReturnHomeExec();
            else
                StopAutoGuide();
            onFinish?.Invoke();
        }
    }

    public static void ReturnHomeExec() => CommonApi.MapChange(NetManager.inst.homeFieldNo, NetManager.inst.homeEntranceNo);

    /// <summary>Calls back with whether the time ran out without a word of the player.</summary>
    public static IEnumerator TransportCountDownDialog(Action<bool>? onFinish, string messsage, int? waitSec = null)
    {
        var seconds = waitSec ?? UsualWait;
        // Keeps this value when the wait is 0 or less, because no dialog is created that could
        // change it.
        var isLeaving = true;
        if (seconds > 0)
        {
            var dialog = CountDownOkDialog.Create(left => isLeaving = left is null, "", messsage,
                StringTable.GetStringTable(QuestDetailUI27), seconds, DialogBase.BackgroundType.None);
            try
            {
                yield return dialog;
            }
            finally
            {
                // Whoever is stopped meanwhile stays.
                if (dialog.Exists())
                    dialog.Object.Destroy();
            }
        }
        // Not reached if the enumerator is disposed during the wait, so the caller then gets no
        // callback.
        onFinish?.Invoke(isLeaving);
    }

    /// <summary>Has the character carried to another field. Calls back with whether it is on its way.</summary>
    public static IEnumerator TargetFieldTransportCountDown(Action<bool>? onFinish, MainTowerTransportElement transportElement, long itemUid, int? waitSec = null)
    {
        var field = GlobalResources.instance.fieldData.Find(transportElement.mapId);
        var isLeaving = false;
        yield return TransportCountDownDialog(isRunOut => isLeaving = isRunOut,
            StringTable.GetStringTable(TransporterUI7, field?.field_jname.ToFlatText(nonBreak: true)), waitSec);
        // Without an answer nobody has left.
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        // The countdown's callback has set isLeaving by now. After a cancel no request is sent,
        // and the preset failure makes onFinish receive false.
        if (isLeaving)
            yield return Morvik.ServerAPI.Transport(reply => result = reply.result, transportElement.transportId, itemUid);
        onFinish?.Invoke(result == ServerApiResult.GAMEAPIRESULT_OK);
    }

    static void AskReturnHome()
    {
        var fields = GlobalResources.instance.fieldData;
        // The record found here only supplies the name in the question; ReturnHomeExec takes the
        // destination from NetManager. If neither lookup finds a record, no dialog appears.
        if ((fields.Find(NetManager.inst.homeFieldNo) ?? fields.Find(GlobalResources.instance.constData.homeFieldNo)) is not { } home)
            return;
        YesNoDialog.Create(isLeaving =>
        {
            if (!isLeaving)
            {
                ShowMainScreen();
                return;
            }
            // Auto-guide stops before the countdown begins, not only when the player cancels it.
            StopAutoGuide();
            ReturnHomeCountDown(ShowMainScreen);
        }, StringTable.GetStringTable(RandomDungeonMainUI16), StringTable.GetStringTable(QuestConfirmUI14, home.field_jname),
            StringTable.GetStringTable(TransporterNpcMenuUI2), StringTable.GetStringTable(CancelUI1), DialogBase.BackgroundType.None);
        // The main UI stays hidden until ShowMainScreen runs: at once after a refusal, otherwise
        // as onFinish when the countdown ends either way.
        UIManager.MainUIVisible = false;
        UIManager.stickActive = true;
    }

    static void StopAutoGuide()
    {
        if (PlayerController.isAutoPlaying)
            PlayerController.inst.autoGuideController.StopNodeOnError(StringTable.GetStringTable(AutoGuideUI1));
    }

    static void ShowMainScreen() => UIManager.MainUIVisible = true;
}
