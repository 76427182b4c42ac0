/*
 * Handles the actions of the page that are neither completing achievements nor taking their
 * rewards. Those that wait for an answer or a window run as tasks, and the ones that change
 * favourites or quota rewards hold a block against repeated presses. Changes end in UpdateContent
 * without force, so a cached answer may be used for the refresh.
 */
using System.Collections;
using GELM.Quest;
using SystemExtension.String;
using static StringTable.TableData;

namespace GELM.Achievement;

// Favourite categories, rewards for reaching a number of achievements, and buttons that lead to other windows.
public sealed partial class AchievementContentViewController
{
    void OnSelectFavorite(AchievementCategory category) => StartTask(OnSelectFavoriteInternal(category));

    IEnumerator OnSelectFavoriteInternal(AchievementCategory category)
    {
        const string key = "OnSelectFavorite";
        if (taskBlockGroup.CheckBlock(key))
            yield break;
        using var block = taskBlockGroup.Block(key);
        // Stands for its whole category, which must not be empty: its flag chooses between adding
        // and removing, and its category number is sent.
        var first = category.achievements[0];
        yield return FavoriteCategories.Toggle(() => UpdateContent(isForce: false), first.isFavorite, achieveData.favoriteCategoryCount,
            isSure: !isFavoriteGroup, done => first.isFavorite
                ? achieveData.RemoveFavoriteCategoryNos(done, first.element.categoryNo)
                : achieveData.AddFavoriteCategoryNos(done, first.element.categoryNo));
    }

    void OnSelectQuotaNode(QuestQuotaInfo quota, AchieveQuotaElement element)
    {
        // A reward that is not waiting to be taken is only previewed.
        if (!QuotaRewards.IsWaiting(quota, element))
            QuotaRewards.Preview(element, StringTable.GetStringTable(AchievementCategoryUI53), frameWindowController.frameWindowNavigation);
        else
            StartTask(GainQuotaRewards(element));
    }

    IEnumerator GainQuotaRewards(AchieveQuotaElement element)
    {
        const string key = "GainQuotaRewards";
        if (taskBlockGroup.CheckBlock(key))
            yield break;
        using var block = taskBlockGroup.Block(key);
        yield return QuotaRewards.Take(() =>
        {
            // Records the gain before the refresh, so that the page is rebuilt from the changed
            // data.
            achieveData.GainQuotaRewards(element);
            UpdateContent(isForce: false);
        }, element);
    }

    void OnSelectRewardDetail(AchievementInfo info, ItemElement item) =>
        ItemPreviewListController.Create().UpdateContent(info.element.name.ToFlatText(nonBreak: true), [item.itemNo], frameWindowController.frameWindowNavigation);

    void OnSelectAcceptQuest(NPCElement giver, QuestElement quest) => StartTask(ShowQuest(giver, quest));

    IEnumerator ShowQuest(NPCElement giver, QuestElement quest)
    {
        // Waits until the quest window is gone, because the player may have changed the quest's
        // state there.
        yield return Until.Gone(Quest.META.CreateMainWindow(giver, quest.questId, frameWindowController.frameWindowNavigation));
        UpdateContent(isForce: false);
    }

    void OnSelectOtherAchieveDetail(AchievementInfo info)
    {
        // Must be set before the update, where it takes precedence over the current selection. It
        // also makes SetContent look in the achievement's own group, even if the player came from
        // the favourites. If it is not among the loaded achievements, the selection stays as it
        // is.
        targetAchieveElement = info.element;
        UpdateContent(isForce: false);
    }
}
