/*
 * Completes either one achievement or those of the current category that allow it, paid for with
 * items. Both handlers run ForceClearAndReload, which holds a block while ForceClear asks, obtains
 * the items and hands over to ClearAll for the server calls. Results come back through callbacks
 * and lists that the caller supplies, because iterators cannot have out parameters. The page is
 * reloaded only if something was completed.
 */
using System.Collections;
using SystemExtension.String;
using static DialogBase.BackgroundType;
using static StringTable.TableData;

namespace GELM.Achievement;

// Completes achievements in exchange for items.
public sealed partial class AchievementContentViewController
{
    void OnSelectCategoryForceClear() => StartTask(ForceClearAndReload(isForce: false, [.. currentAchieveInfoList.Where(info => info.canForceClearWithOrder)]));

    void OnSelectForceClear(AchievementInfo info) => StartTask(ForceClearAndReload(isForce: true, info));

    /// <summary>
    /// The block lasts until this iterator ends, so a second press does nothing meanwhile. It also
    /// keeps FollowProgress from replacing the lists, since that skips its check while tasks are
    /// blocking.
    /// </summary>
    IEnumerator ForceClearAndReload(bool isForce, params AchievementInfo[] infos)
    {
        const string key = "ForceClear";
        if (taskBlockGroup.CheckBlock(key))
            yield break;
        using var block = taskBlockGroup.Block(key);
        // Stays false if ForceClear ends early without calling back, and then nothing is reloaded.
        var hasCleared = false;
        yield return ForceClear(isDone => hasCleared = isDone, infos);
        if (hasCleared)
            UpdateContent(isForce);
    }

    /// <summary>
    /// Asks for confirmation, lets the player buy missing items, and completes the achievements one by one. If more than one was completed,
    /// also takes their rewards.
    /// </summary>
    /// <param name="dest">Called with true if at least one was completed; not called if the player declines or lacks the items.</param>
    /// <param name="forceClearAhieveInfos">Achievements to complete.</param>
    IEnumerator ForceClear(Action<bool> dest, AchievementInfo[] forceClearAhieveInfos)
    {
        // Achievements without a valid price add nothing to the question or to the items needed,
        // but ClearAll still receives them.
        var prices = forceClearAhieveInfos.Select(info => (info, price: new ItemCountPair(info.element.forceClearItemNo, info.forceClearItemCount)))
            .Where(pair => pair.price.isValid).ToArray();
        var isSure = false;
        yield return YesNoDialog.Create(yes => isSure = yes, StringTable.GetStringTable(AchievementMenuUI27)
            + string.Concat(prices.Select(pair => $"\n\n{Flat(pair.info)}\n{StringTable.GetStringTable(AchievementMenuUI31)}: {pair.price}")), Tint);
        if (!isSure)
            yield break;
        var hasItems = false;
        // Adds up prices by item, because a dictionary takes each key once: two achievements
        // costing 2 and 3 of the same item become one entry of 5.
        yield return WebItemBuyAndReceiveControl.Create(items => hasItems = items.Length > 0, ProductSituationCodeType.quest_open,
            prices.GroupBy(pair => pair.price.itemElement!, pair => pair.price.count).ToDictionary(counts => counts.Key, counts => counts.Sum()),
            StringTable.GetStringTable(AchievementMenuUI26), withGarage: true);
        if (!hasItems)
            yield break;

        List<AchievementInfo> cleared = [], failed = [];
        yield return ClearAll(forceClearAhieveInfos, cleared, failed);
        if (cleared.Count > 0)
            yield return OkDialog.Create(null, StringTable.GetStringTable(AchievementCategoryUI18), Names(AchievementMenuUI28, cleared));
        if (failed.Count > 0)
            yield return OkDialog.Create(null, "", Names(AchievementMenuUI29, failed));
        // GainRewards blocks under its own key, not the one held here. Its answer is ignored,
        // because completion alone decides about the reload.
        if (cleared.Count > 1)
            yield return GainRewards(_ => { }, [.. cleared]);
        dest(cleared.Count > 0);
    }

    IEnumerator ClearAll(AchievementInfo[] infos, List<AchievementInfo> cleared, List<AchievementInfo> failed)
    {
        var progress = WindowDialog.Create("", ProgressText(0), Tint);
        // The progress window is closed even if the loop ends with an exception.
        try
        {
            foreach (var (index, info) in infos.Index())
            {
                progress.SetMessage(ProgressText(index + 1));
                // Starts as a failure, so a call that ends without an answer is not counted as
                // completed.
                var result = ServerApiResult.GAMEAPIRESULT_FAIL;
                yield return CommonApi.AchieveClearOpenItemStart(answer => result = answer, info.element.achive_no);
                if (result != ServerApiResult.GAMEAPIRESULT_OK)
                {
                    // A refusal does not stop the rest; ForceClear lists the refused ones
                    // afterwards.
                    failed.Add(info);
                    continue;
                }
                cleared.Add(info);
                achieveData.AchieveClear(info.element.achive_no);
                InformTextWindow.ShowText($"<color=yellow>{Flat(info)}</color>");
            }
        }
        finally
        {
            progress.Close();
        }

        // Counts the achievement in progress: with three of them, the text runs from 0 / 3 before
        // the loop to 3 / 3 during the last call.
        string ProgressText(int index) => $"{StringTable.GetStringTable(AchievementMenuUI25)}\n{index} / {infos.Length}";
    }

    static string Names(StringTable.TableData text, IEnumerable<AchievementInfo> infos) => $"{StringTable.GetStringTable(text)}\n\n{string.Join('\n', infos.Select(Flat))}";

    static string Flat(AchievementInfo info) => info.element.name.ToFlatText(nonBreak: true);
}
