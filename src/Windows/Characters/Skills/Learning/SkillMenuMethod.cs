using System.Collections;
using static ServerApiResult;
using static SkillMenuListData;
using static SkillTreeRegistData;
using static StringTable;
using static StringTable.TableData;

/// <summary>Tells the server what the player has planned for its skills.</summary>
public static partial class SkillMenuMethod
{
    /// <param name="isSuccess">Whether everything was learned.</param>
    /// <param name="isUpdate">Whether the server was asked at all, so that its word has to be heard anew.</param>
    public readonly record struct AllLearnResult(bool isSuccess, bool isUpdate);

    /// <summary>Learns all that is planned in a job, after a reset of its skills where the plan gives something up.</summary>
    public static IEnumerator StartAllLearn(Action<AllLearnResult>? callBack, SkillTreeRegistData skillTreeRegistData, FrameWindowNavigation? frameWindowNavigation)
    {
        var isReset = skillTreeRegistData.IsUseSkillReset();
        if (skillTreeRegistData.GetRegistInfoCount() == 0)
        {
            yield return Tell(SkillDetailUI47);
            callBack?.Invoke(default);
            yield break;
        }
        var (isReady, resetItem) = (!isReset, 0L);
        if (isReset)
            yield return PrepareReset((ready, item) => (isReady, resetItem) = (ready, item), skillTreeRegistData, frameWindowNavigation);
        if (isReady)
            yield return YesNoDialog.Create(yes => isReady = yes, GetStringTable(SkillDetailUI15), GetStringTable(SkillDetailUI42));
        if (!isReady)
        {
            callBack?.Invoke(default);
            yield break;
        }
        var isSuccess = !isReset;
        if (isReset)
            yield return CommonUtilBase.WhileConnecting(Reset(done => isSuccess = done, skillTreeRegistData.targetJobNo, resetItem));
        if (isSuccess)
            yield return LearnTask(done => isSuccess = done, skillTreeRegistData.targetJobNo, skillTreeRegistData.GetRegistSkillItemElements());
        else
            yield return OkDialog.Tell(Common_Error_Title, SkillDetailUI43);
        callBack?.Invoke(new(isSuccess, isUpdate: true));
    }

    /// <summary>Tells the server everything that is pending. Calls back with whether anything may have changed, unless there was nothing to do.</summary>
    public static IEnumerator ApplyRegistDataTask(Action<bool>? onChanged, RegistData registData, FrameWindowNavigation? frameWindowNavigation)
    {
        var (type, count) = registData.GetProcessState();
        if (count == 0)
        {
            yield return Tell(SkillDetailUI47);
            yield break;
        }
        var changed = (type & ~ProcessState.Type.SkillLearn) != 0;
        if (type.HasFlag(ProcessState.Type.SkillLearn))
            yield return StartAllLearn(result => changed |= result.isUpdate, registData.skillRegistData, frameWindowNavigation);
        if (type.HasFlag(ProcessState.Type.SkillBoost))
            yield return registData.skillBoostContents!.current switch
            {
                SKILLBOOST_STATE.NONE => SkillBoostExec.CancelSkillBoostExec(null),
                SKILLBOOST_STATE.VALID => SkillBoostExec.UseSkillBoostExec(null),
                _ => null,
            };
        if (type.HasFlag(ProcessState.Type.UsePlanning))
            yield return CommonUtilBase.WhileConnecting(SwitchPlanned(registData.planningContentsList.FindAll(change => change.isChange)));
        onChanged?.Invoke(changed);
    }

    /// <summary>Asks what shall become of the plan before it is left. Calls back with the answer and whether anything may have changed.</summary>
    public static IEnumerator ChangingConfirmationTask(
        Action<YesNoCancelDialog.Result, bool>? callBack, RegistData registData, FrameWindowNavigation? frameWindowNavigation)
    {
        var (answer, changed) = (YesNoCancelDialog.Result.Yes, false);
        if (registData.GetProcessState().count > 0)
        {
            yield return YesNoCancelDialog.Create(result => answer = result, GetStringTable(SkillDetailUI69));
            if (answer == YesNoCancelDialog.Result.Yes)
                yield return ApplyRegistDataTask(isChanged => changed = isChanged, registData, frameWindowNavigation);
        }
        callBack?.Invoke(answer, changed);
    }

    static IEnumerator SwitchPlanned(List<PlanningContents> changes)
    {
        foreach (var change in changes)
            yield return CommonApi.LerningSkillUseStart(_ => { }, change.skillItemNo, change.current);
    }

    /// <summary>Tells what a reset costs, and lets the player choose the thing that pays for it.</summary>
    static IEnumerator PrepareReset(Action<bool, long> callBack, SkillTreeRegistData plan, FrameWindowNavigation? navigation)
    {
        if (plan.skillResetType == SkillResetType.CanNot)
        {
            callBack(false, 0);
            yield break;
        }
        var price = plan.skillResetType == SkillResetType.Free ? SkillDetailUI58 : SkillDetailUI59;
        yield return OkDialog.Create(null, "", $"{GetStringTable(SkillDetailUI57)}\n{GetStringTable(price)}", GetStringTable(TableData.OkUI1));
        if (plan.skillResetType == SkillResetType.Free)
        {
            callBack(true, 0);
            yield break;
        }
        InventoryListResponsePacket.Bag? chosen = null;
        var picker = TargetItemSelectController.Create(item => chosen = item, [.. plan.skillResetItemList], GetStringTable(SkillDetailUI39), new(false, false, -1));
        navigation?.PushFrameWindow(picker, false);
        yield return picker;
        callBack(chosen is not null, chosen?.itemUniqueNo ?? 0);
    }

    static TaskHandle Reset(Action<bool> callBack, int jobNo, long item) => item == 0
        ? CommonApi.LerningSkillResetStart(result => callBack(result == GAMEAPIRESULT_OK), jobNo)
        : CommonApi.InventoryUseStart(result => callBack(result == InventoryUseResponsePacket.Result.OK), item, option: jobNo);

    static OkDialog Tell(TableData message) => Tell(GetStringTable(message));

    static OkDialog Tell(string message) => OkDialog.Create(null, GetStringTable(SkillDetailUI15), message);
}
