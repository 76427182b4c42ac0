using System.Collections;
using static StringTable.TableData;

namespace GELM.Quest;

// Favourite categories, rewards for a number of quests, and links to other windows.
public sealed partial class QuestContentViewController
{
    void OnSelectFavorite(QuestCategory category) => StartTask(OnSelectFavoriteInternal(category));

    IEnumerator OnSelectFavoriteInternal(QuestCategory category)
    {
        const string key = "OnSelectFavorite";
        if (taskBlockGroup.CheckBlock(key))
            yield break;
        using var block = taskBlockGroup.Block(key);
        var first = category.quests[0];
        yield return FavoriteCategories.Toggle(() => UpdateContent(isForce: false), first.isFavorite, questData.favoriteCategoryCount,
            isSure: !META.CheckFavoriteGroup(currentGroupPair.key), done => first.isFavorite
                ? questData.RemoveFavoriteCategoryNos(done, first.element.categoryNo)
                : questData.AddFavoriteCategoryNos(done, first.element.categoryNo));
    }

    void OnSelectQuotaNode(QuestQuotaInfo quota, AchieveQuotaElement element)
    {
        if (!QuotaRewards.IsWaiting(quota, element))
            QuotaRewards.Preview(element, StringTable.GetStringTable(IntegrateQuestTitle2), frameWindowController.frameWindowNavigation);
        else
            StartTask(Guarded(QuotaRewards.Take(() =>
            {
                questData.GainQuotaRewards(element);
                UpdateContent(isForce: false);
            }, element)));
    }

    void OnSelectRewardDetail(QuestInfo questInfo, ItemElement item) =>
        ItemPreviewListController.Create().UpdateContent(FlatName(questInfo), [item.itemNo], frameWindowController.frameWindowNavigation);

    void OnSelectOtherQuestDetail(QuestInfo questInfo)
    {
        targetQuestElement = questInfo.element;
        UpdateContent(isForce: false);
    }
}
