using System.Collections;
using SystemExtension.GameNumber;
using static DialogBase.BackgroundType;
using static StringTable.TableData;

namespace GELM.Quest;

// Marks, rewards for many quests, and ways to other windows.
public sealed partial class QuestContentViewController
{
    void OnSelectFavorite(QuestCategory category) => StartTask(OnSelectFavoriteInternal(category));

    IEnumerator OnSelectFavoriteInternal(QuestCategory category)
    {
        const string key = "OnSelectFavorite";
        if (taskBlockGroup.CheckBlock(key))
            yield break;
        using var block = taskBlockGroup.Block(key);
        var (first, most, isDone) = (category.quests[0], GlobalResources.instance.constData.achieveFavoriteMax, false);
        if (first.isFavorite)
        {
            var isSure = !META.CheckFavoriteGroup(currentGroupPair.key);
            if (!isSure)
                yield return YesNoDialog.Create(yes => isSure = yes, StringTable.GetStringTable(AchievementCategoryUI47), Tint);
            if (!isSure)
                yield break;
            yield return questData.RemoveFavoriteCategoryNos(done => isDone = done, first.element.categoryNo);
        }
        else if (questData.favoriteCategoryCount < most)
            yield return questData.AddFavoriteCategoryNos(done => isDone = done, first.element.categoryNo);
        else
        {
            yield return OkDialog.Create(null, "", StringTable.GetStringTable(AchievementCategoryUI51, most));
            yield break;
        }
        InformTextWindow.ShowText(StringTable.GetStringTable(!isDone ? AchievementCategoryUI50 : first.isFavorite ? AchievementCategoryUI48 : AchievementCategoryUI49));
        if (isDone)
            UpdateContent(isForce: false);
    }

    void OnSelectQuotaNode(QuestQuotaInfo quota, AchieveQuotaElement element)
    {
        if (quota.progressInfoList.Exists(progress => progress.quotaElement.id == element.id && progress is { isClear: true, isGained: false }))
            StartTask(Guarded(GainQuotaRewards(element)));
        else
            ItemPreviewListController.Create().UpdateContent(StringTable.GetStringTable(IntegrateQuestTitle2),
                element.rewardItems.Where(item => item.isValid).Select(item => (item.itemElement!, item.count)), dispStack: true, frameWindowController.frameWindowNavigation);
    }

    IEnumerator GainQuotaRewards(AchieveQuotaElement element)
    {
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.AchieveClearCountAddRewardGain(reply => result = reply.result, element.id));
        if (result != ServerApiResult.GAMEAPIRESULT_OK)
        {
            yield return OkDialog.Create(null, "", META.GetErrorText(result));
            yield break;
        }
        questData.GainQuotaRewards(element);
        UpdateContent(isForce: false);
        var items = element.rewardItems.Where(item => item.isValid).Select(item => item.itemElement!.fullName.KeyCountText(item.count));
        yield return OkDialog.Create(null, "", string.Join('\n', [StringTable.GetStringTable(TechBattleMenuUI67), "", .. items]));
    }

    void OnSelectRewardDetail(QuestInfo questInfo, ItemElement item) =>
        ItemPreviewListController.Create().UpdateContent(FlatName(questInfo), [item.itemNo], frameWindowController.frameWindowNavigation);

    void OnSelectOtherQuestDetail(QuestInfo questInfo)
    {
        targetQuestElement = questInfo.element;
        UpdateContent(isForce: false);
    }

    void OnSelectRoomJoin(QuestInfo questInfo, PvpRoomDetailInfo? room) => StartTask(Guarded(InstanceRoomJoin(questInfo, room)));

    /// <summary>Enters a room, or makes one for the quest.</summary>
    static IEnumerator InstanceRoomJoin(QuestInfo questInfo, PvpRoomDetailInfo? room)
    {
        NotOpenYet.Tell($"the field of the quest '{questInfo.element.name}'");
        yield break;
    }
}
