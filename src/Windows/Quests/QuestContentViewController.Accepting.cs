using System.Collections;
using SystemExtension.GameNumber;
using static DialogBase.BackgroundType;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM.Quest;

// Taking on quests, and giving them up.
public sealed partial class QuestContentViewController
{
    void OnSelectAcceptQuest(QuestInfo questInfo) => StartTask(Guarded(OnSelectAcceptQuestInternal(questInfo)));

    void OnSelectAbortQuest(QuestInfo questInfo) => StartTask(Guarded(OnSelectAbortQuestInternal(questInfo)));

    /// <summary>Runs a command unless another one is still running. Buttons that are pressed meanwhile have no effect.</summary>
    IEnumerator Guarded(IEnumerator task) => taskBlockGroup.Alone(() => task);

    IEnumerator OnSelectAcceptQuestInternal(QuestInfo questInfo)
    {
        if (META.CheckCanAcceptCondition(questInfo, npcElement) is not META.QuestCondition.None and var obstacle)
        {
            yield return OkDialog.Create(null, "", $"{StringTable.GetStringTable(IntegrateQuestError15)}\n\n{META.GetErrorText(obstacle)}");
            yield break;
        }
        var choice = YesNoCancelDialog.Result.Cancel;
        var isDone = false;
        if (onlyQuest is null && META.CanReport(questInfo, npcElement))
        {
            var dialog = YesNoCancelDialog.Create(answer => choice = answer, "", StringTable.GetStringTable(IntegrateQuestUI10),
                StringTable.GetStringTable(IntegrateQuestButtonText1), StringTable.GetStringTable(IntegrateQuestButtonText3), StringTable.GetStringTable(CancelUI1));
            dialog.firstResult = YesNoCancelDialog.Result.No;
            yield return dialog;
        }
        else
        {
            var place = "";
            if (questInfo.element.isTargetSpDefeat)
                yield return PlaceAtStake.Find(text => place = text);
            yield return ShowAcceptDialog(isSure => choice = isSure ? YesNoCancelDialog.Result.Yes : YesNoCancelDialog.Result.Cancel, questInfo, place);
        }
        if (choice == YesNoCancelDialog.Result.Yes)
            yield return Accept(questInfo, () => isDone = true);
        else if (choice == YesNoCancelDialog.Result.No)
            yield return Report(reported => isDone = reported, isUseForceItem: false, questInfo);
        if (!isDone)
            yield break;
        if (questInfo.element.isTargetSpDefeat && questData.CheckQuestAccept(questInfo.element.questId))
            yield return InstanceRoomJoin(null, questInfo, null);
        GoOn();
    }

    static IEnumerator Accept(QuestInfo questInfo, Action onAccept)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(questData.QuestAccept(answer => result = answer, questInfo.element.questId, isServerCashUpdate: true));
        if (result != GAMEAPIRESULT_OK)
        {
            yield return OkDialog.Create(null, "", META.GetErrorText(result));
            yield break;
        }
        // A quest that repeats daily or weekly is only followed if the player follows no other quest.
        if (questInfo.element.repeatType == QuestElement.RepeatType.Normal || questData.trackingQuestInfo is null)
            questData.SetTrackingQuest(questInfo);
        UISoundManager.PlaySound(UISoundManager.SoundType.QuestOrder);
        Tell(IntegrateQuestUI2, questInfo);
        NoteAccepted();
        onAccept();
    }

    // For a quest with its own room, the player is taken there at once. Warns players who would lose their place in another room by that.
    IEnumerator ShowAcceptDialog(Action<bool> dest, QuestInfo questInfo, string place = "")
    {
        var quest = questInfo.element;
        List<string> lines = [];
        if (quest.isTargetSpDefeat)
        {
            lines.Add("");
            if (quest.transferDP > 0)
                lines.Add($"{StringTable.GetStringTable(Common_DpCostLabel)}: {quest.transferDP.DpText()}");
            lines.Add(StringTable.GetStringTable(IntegrateQuestLabel10));
            // Players are led to the room of their party. They find those of others in a list.
            var groups = spDefeatGroupedInfoList.FindAll(info => info.questInfo == questInfo);
            if (groups.FindAll(info => PartyManager.inst!.IsIn(info.roomDetailInfo)) is [var companions, ..])
                lines.Add(RoomEntry.CompanionsIn(companions.roomDetailInfo));
            else if (groups.Count > 0)
                lines.Add(StringTable.GroupIsGathering);
            if (place.Length > 0)
                lines.AddRange(["", place]);
        }
        lines.AddRange(HandedIn(quest));
        lines.AddRange(KeyItem(quest));
        lines.AddRange(["", StringTable.GetStringTable(IntegrateQuestUI1)]);
        var message = string.Join('\n', lines).TrimStart('\n');
        yield return TutorialTaskAbstract.SetFocus(TutorialTaskAbstract.Running<QuestAcceptTutorialTask>(),
            YesNoDialog.Create(dest, FlatName(questInfo), message, Tint), isYes: true, null);
    }

    /// <summary>Text with the items that the player has to hand in; empty if there are none.</summary>
    static List<string> HandedIn(QuestElement quest)
    {
        var items = quest.targetItems.Where(item => quest.isTargetCollect && item.isValid).Select(item => $"{item}").ToArray();
        return items.Length == 0 ? [] : ["", StringTable.GetStringTable(IntegrateQuestUI11), .. items, StringTable.GetStringTable(IntegrateQuestLabel11)];
    }

    static List<string> KeyItem(QuestElement quest) =>
        quest.keyItemInfo.isValid ? ["", StringTable.GetStringTable(IntegrateQuestLabel1), $"{quest.keyItemInfo}"] : [];

    IEnumerator OnSelectAbortQuestInternal(QuestInfo questInfo)
    {
        if (questInfo.element.isTargetSpDefeat && QuestMapController.instance is not null)
        {
            yield return OkDialog.Tell(IntegrateQuestError8);
            yield break;
        }
        var isSure = false;
        yield return YesNoDialog.Create(yes => isSure = yes, FlatName(questInfo), StringTable.GetStringTable(IntegrateQuestUI3), Tint).ForGood();
        if (!isSure)
            yield break;
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(questData.QuestAbort(answer => result = answer, questInfo.element.questId, isServerCashUpdate: true));
        if (result != GAMEAPIRESULT_OK)
        {
            yield return OkDialog.Tell(IntegrateQuestError6);
            yield break;
        }
        Tell(IntegrateQuestUI4, questInfo);
        UpdateContent(isForce: false);
    }

    /// <summary>Gives up quests whose time is over, and tells the player.</summary>
    IEnumerator AutoAbortQuest(Action onAbort)
    {
        List<QuestInfo> aborted = [], failed = [];
        foreach (var quest in META.AutoAbortQuestList(questData.questInfoList, SceneManager.serverTimeManager.EmulationTime))
            yield return CommonUtilBase.WhileConnecting(questData.QuestAbort(
                result => (result == GAMEAPIRESULT_OK ? aborted : failed).Add(quest), quest.element.questId, isServerCashUpdate: true));
        foreach (var (quests, text) in new[] { (aborted, IntegrateQuestUI7), (failed, IntegrateQuestUI8) })
        {
            if (quests.Count == 0)
                continue;
            var message = string.Join('\n', quests.Select(FlatName).Prepend(StringTable.GetStringTable(text)));
            // During auto-play a short notice replaces the dialog, because nobody may be there to close it.
            if (PlayerController.isAutoGuideing)
                InformTextWindow.ShowText(message);
            else
                yield return OkDialog.Create(null, "", message);
        }
        if (aborted.Count == 0)
            yield break;
        // Fills the lists again, because they still contain the quests that were given up.
        SortIn(questData.questInfoList);
        onAbort();
    }

    static string FlatName(QuestInfo questInfo) => META.FlatName(questInfo.element);

    static void Tell(StringTable.TableData text, QuestInfo questInfo) => InformTextWindow.ShowText(StringTable.GetStringTable(text, FlatName(questInfo)));
}
