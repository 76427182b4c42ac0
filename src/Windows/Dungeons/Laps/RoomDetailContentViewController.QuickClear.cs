/*
 * Carries a quick clear from the click to the closing notice. OnClickDirectClearInternal checks
 * the conditions and asks for the number of rounds, then ClearQuickly sends one request per round,
 * one after the other. The first round that fails ends the loop, and the number of successes
 * decides between the reward text and the failure text. Afterwards the player's status is loaded
 * again and the page is redrawn.
 */
using System.Collections;
using static ChallengeDungeonQuickClearResponsePacket;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM.Dungeon;

// Quick clear: players who have cleared a dungeon before can get its rewards without playing it.
public abstract partial class RoomDetailContentViewController
{
    public sealed partial class CreateController
    {
        void OnClickDirectClear()
        {
            // A click during a running quick clear is dropped, because the coroutine holds a block
            // of this group until it ends.
            if (!taskBlockGroup.isBlocking)
                StartTask(OnClickDirectClearInternal());
        }

        IEnumerator OnClickDirectClearInternal()
        {
            using var block = taskBlockGroup.Block();
            lesson?.SetStep(TutorialTaskAbstract.BaseStep.ToClose);
            // Stays null if the check gives no answer. Then neither a refusal nor the count dialog
            // appears.
            ConditionResult? lack = null;
            yield return CommonUtilBase.WhileConnecting(dungeonData.CheckCondition(found => lack = found, dungeonElement, null, JoinMode.Skip));
            // Does not refuse players because of missing DP (adventure points), because the next dialog also counts items that restore DP.
            if (lack is { } obstacle && (obstacle & ~ConditionResult.NotEnoughDp) != ConditionResult.None)
                yield return Tell(RefusalText(obstacle));
            else if (lack is not null)
            {
                // Stays 0 unless the dialog reports a choice, and then no round is started.
                var count = 0;
                yield return RePlayCountSelect(chosen => count = chosen, Constants.dungeonSkipReplayMax, JoinMode.Skip, dungeonElement.directClearRewardInfos);
                if (count > 0)
                    yield return ClearQuickly(count);
            }
            PointAtTheWayOut();
        }

        IEnumerator ClearQuickly(int count)
        {
            GameSystem.inst.tutorialFlowManager.MarkLearned(TutorialActionElement.ActionType.DungeonSkip);
            GameSystem.inst.tutorialFlowManager.MarkKnown(TutorialMessage21);
            var successes = 0;
            // Counts as failed until a reply says otherwise, so a stop before the first request is
            // also reported as a failure.
            var result = GAMEAPIRESULT_FAIL;
            var rewards = new List<GetItemInfo>();
            var progress = WindowDialog.Create("", ProgressText(0, count), DialogBase.BackgroundType.Tint);
            try
            {
                var isReady = true;
                while (isReady && successes < count)
                {
                    yield return CheckValidAndAbort(isValid => isReady = isValid, JoinMode.Create);
                    // Leaves the whole method, so no notice and no reload follow. The finally
                    // block still removes the progress dialog.
                    if (!isReady)
                        yield break;
                    // Forgets the OK of the round before. Otherwise a stop while restoring DP, or
                    // a request without a reply, would reach FailureText with a successful result.
                    result = GAMEAPIRESULT_FAIL;
                    // Restores DP (adventure points) before each round, because players cannot hold enough DP for all rounds.
                    yield return DpRemedies.RestoreForOne(isRestored => isReady = isRestored, dungeonData, dungeonElement, JoinMode.Skip);
                    if (!isReady)
                        break;
                    yield return NetManager.inst.ExchangePacket<ChallengeDungeonQuickClearResponsePacket>(reply =>
                    {
                        result = reply.result;
                        if (result == GAMEAPIRESULT_OK)
                            rewards.AddRange(reply.get_item_infoS!);
                    }, new ChallengeDungeeonQuickClearPacket(dungeonElement.id));
                    isReady = result == GAMEAPIRESULT_OK;
                    // Counts the round before the text is built, so the first success of three
                    // shows 1/3.
                    if (isReady)
                        progress.SetMessage(ProgressText(++successes, count));
                }
            }
            finally
            {
                // Runs on every way out of the loop, including the early exit, so the progress
                // dialog does not stay open.
                progress.Object.Destroy();
            }
            yield return Tell(successes == count ? RewardText(rewards) : FailureText(result, successes, count));
            yield return CommonUtilBase.WhileConnecting(dungeonData.CharStatus(null, isForce: true));
            UpdateContent(dungeonData, dungeonElement);
        }

        /// <summary>
        /// Passes on the full set of obstacles, including missing DP, although missing DP alone
        /// does not lead here. TrimEnd drops the line break that an empty last text would leave.
        /// </summary>
        string RefusalText(ConditionResult obstacle) => string.Join('\n',
            [GetStringTable(IntegrateRoomHeader2), .. META.CostTexts(dungeonElement.directClearCost, campaignElement), "",
                GetStringTable(ConditionError_Body), META.ConditionResultText(obstacle)]).TrimEnd();

        string RewardText(List<GetItemInfo> rewards)
        {
            // Rewards flagged for the garage get a heading of their own, and that part is left out
            // when there are none.
            var bag = Names(rewards.Where(reward => !reward.garage_flg));
            var garage = Names(rewards.Where(reward => reward.garage_flg));
            if (bag.Length + garage.Length == 0)
                return GetStringTable(TechBattleMenuUI66);
            List<string> lines = [META.FlatName(dungeonElement), "", GetStringTable(TechBattleMenuUI67), .. bag];
            if (garage.Length > 0)
                lines.AddRange(["", GetStringTable(QuestFinishUI10), .. garage]);
            return string.Join('\n', lines);
        }

        static string ProgressText(int successes, int count) => $"{GetStringTable(TechBattleMenuUI69)}\n{successes}/{count}";

        string FailureText(ServerApiResult result, int successes, int count)
        {
            // Takes the first furniture among the possible rewards, or null if there is none, so
            // that the reason for missing room can take it into account. A result for which
            // NoRoomText has no reason gets the general text.
            var furniture = dungeonElement.directClearRewardInfos.Select(reward => reward.itemElement).FirstOrDefault(item => item is { isFurniture: true });
            if (NoRoomText.Of(result, furniture, orStorage: true) is not { } reason)
                return GetStringTable(TechBattleMenuUI64);
            // Names the rounds that were not done: if the third of five fails, successes is 2 and
            // the line shows 3/5. Without any success the line is left out.
            var rest = successes > 0 ? $"{GetStringTable(TechBattleMenuUI68)}: {count - successes}/{count}\n\n" : "";
            return $"{rest}{GetStringTable(TechBattleMenuUI65)}\n{GetStringTable(reason)}";
        }

        // Equal rewards of several rounds are added up in one line.
        static string[] Names(IEnumerable<GetItemInfo> rewards) => [.. rewards.GroupBy(reward => reward.item_no)
            .Select(same => new ItemCountPair(same.Key, same.Sum(reward => reward.item_amount))).Where(item => item.isValid).Select(item => $"{item.itemElement!.fullName} x {item.count}")];
    }
}
