/*
 * Carries out a confirmed plan: OnOkButtonTask asks the questions, then hands over to
 * ApplyStatusTask for the server calls. A plan that lowers any stat needs a reset first, so its
 * request goes out before the one that adds points. The chosen item's number travels from
 * OpenItemSelectWindow through ApplyStatusTask to ResetStatus, where null stands for the free
 * reset. Results come back through callbacks that set local variables, since iterators cannot
 * return values. taskBlockKey stays blocked from the first dialog to the last message.
 */
using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static StringTable.TableData;
using static StringTable;
using Bag = InventoryListResponsePacket.Bag;
using StatusResetType = StatusUpData.StatusResetType;
using StatusType = StatusUpData.StatusType;

// From the confirmation to the server's answer.
public partial class StatusUpContentController
{
    IEnumerator OnOkButtonTask()
    {
        // Nothing yields between this check and the Block call below, so a second press cannot
        // start another run in between.
        if (taskBlockGroup.CheckBlock(taskBlockKey) || !data.IsAllocated())
            yield break;
        var isStatusUpdate = false;
        using (taskBlockGroup.Block(taskBlockKey))
        {
            long? statusResetItemUniqueNo = null;
            if (data.IsUseStatusReset())
            {
                var isFree = data.statusResetType == StatusResetType.Free;
                if (data.statusResetType == StatusResetType.CanNot)
                    yield break;
                yield return OkDialog.Create(null, "",
                    $"{GetStringTable(StatusUpUI13)}\n{GetStringTable(isFree ? StatusUpUI14 : StatusUpUI15)}", GetStringTable(TableData.OkUI1));
                if (!isFree)
                {
                    yield return OpenItemSelectWindow(item => statusResetItemUniqueNo = item?.itemUniqueNo, GetStringTable(StatusUpUI16), data.statusResetItemList);
                    // Going back must end the task here: a null number passed on would make
                    // ResetStatus ask for the free reset instead.
                    if (statusResetItemUniqueNo is null)
                        yield break;
                }
            }
            var isYes = false;
            yield return TutorialTaskAbstract.SetFocus(tutorialTask, YesNoDialog.Create(answer => isYes = answer, GetStringTable(StatusUpUI17)), isYes: true, null);
            if (!isYes)
                yield break;
            GameSystem.inst.tutorialFlowManager.MarkLearned(TutorialActionElement.ActionType.StatusUp);
            tutorialTask?.SetStep(StatusUpTutorialTask.Step.ToClose);
            // The flag stays false unless ApplyStatusTask calls back, and resultAction then passes
            // it to the window.
            yield return ApplyStatusTask(() => isStatusUpdate = true, statusResetItemUniqueNo);
        }
        resultAction?.Invoke(isStatusUpdate);
    }

    /// <summary>Calls back with the chosen item, or with none.</summary>
    IEnumerator OpenItemSelectWindow(Action<Bag?> callBack, string title, List<Bag> itemList)
    {
        Bag? chosen = null;
        var picker = TargetItemSelectController.Create(item => chosen = item, [.. itemList], title, new(isViewSort: false, isViewFilter: false, firstSelectUniqueNo: -1));
        frameWindowController.frameWindowNavigation.PushFrameWindow(picker, isOverlay: false);
        yield return picker;
        callBack(chosen);
    }

    IEnumerator ApplyStatusTask(Action onUpdate, long? statusResetItemUniqueNo)
    {
        // Neither request alters the plan, so PointsToSend still sees the lowered stat after the
        // reset and counts from 1. A stat planned at 8 sends 7, and an untouched one at 20 sends
        // 19.
        var isReset = data.IsUseStatusReset();
        if (isReset)
        {
            var isDone = false;
            yield return CommonUtilBase.WhileConnecting(ResetStatus(done => isDone = done, statusResetItemUniqueNo));
            if (!isDone)
            {
                yield return TellFailure();
                yield break;
            }
        }
        // Starts as FAILED, so that a request that ends without a reply is treated like a refusal.
        var result = StatusApplyResponsepPacket.Result.FAILED;
        yield return CommonUtilBase.WhileConnecting(CommonApi.ApplyStatusStart(reply => result = reply.inResult,
            data.PointsToSend(StatusType.DEX), data.PointsToSend(StatusType.STR), data.PointsToSend(StatusType.INT),
            data.PointsToSend(StatusType.MEN), data.PointsToSend(StatusType.VIT)));
        var isApplied = result == StatusApplyResponsepPacket.Result.OK;
        if (isApplied)
        {
            UISoundManager.PlaySound(UISoundManager.SoundType.SatusUp);
            yield return OkDialog.Tell(StatusMainUI7, StatusMainUI8);
        }
        else
            yield return TellFailure();
        // A reset alone has changed the character, too.
        if (isReset || isApplied)
            onUpdate();
    }

    /// <summary>
    /// The two requests answer with different result types; both are reduced to a bool so that
    /// ApplyStatusTask needs no distinction.
    /// </summary>
    static TaskHandle ResetStatus(Action<bool> callBack, long? itemUniqueNo) => itemUniqueNo is { } item
        ? CommonApi.InventoryUseStart(result => callBack(result == InventoryUseResponsePacket.Result.OK), item)
        : CommonApi.BeginnerStatusResetStart(result => callBack(result == ServerApiResult.GAMEAPIRESULT_OK));

    static OkDialog TellFailure() => OkDialog.Tell(StatusMainUI9, StatusMainUI10);
}
