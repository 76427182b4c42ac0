/*
 * Learns skills with one request each, in the order of the array, and keeps the skill bar and the
 * stored master skill in step. LearnTask stops the player's fighting, chooses the progress display
 * and tells the result, while LearnAll sends the requests and gives up at the first failure. After
 * each success KeepMaster and the bar are brought up to date. Skills learned before a failure are
 * not taken back, although the whole call then reports false.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

public static partial class SkillMenuMethod
{
    /// <summary>Learns skills one after the other and brings the bar in line. Calls back with whether all were learned.</summary>
    public static IEnumerator LearnTask(Action<bool>? callBack, int jobNo, SkillItemElement[] elements)
    {
        var result = GAMEAPIRESULT_OK;
        // Holds until the result dialog is closed; the finally block lifts it even if something in
        // between throws.
        SceneManager.invalidGamePlay = true;
        try
        {
            var player = PlayerController.inst;
            player.StopSkill(false);
            // Learning begins only once a running attack has ended.
            yield return new Until(() => !player.skillContoroler.isAttacking());
            // A single skill gets the plain connecting display; from two on, a dialog counts them.
            if (elements.Length < 2)
                yield return CommonUtilBase.WhileConnecting(LearnAll(last => result = last, jobNo, elements, null));
            else
            {
                var progress = WindowDialog.Create("", "");
                try
                {
                    yield return LearnAll(last => result = last, jobNo, elements, progress);
                }
                finally
                {
                    progress.Object.Destroy();
                }
            }
            var isSuccess = result == GAMEAPIRESULT_OK;
            if (isSuccess)
                UISoundManager.PlaySound(UISoundManager.SoundType.SkillLearn);
            yield return OkDialog.Create(null, GetStringTable(SkillDetailUI15),
                isSuccess ? GetStringTable(SkillDetailUI18) + WhereOnTheBar(elements) : GetStringTable(SkillDetailUI19));
        }
        finally
        {
            SceneManager.invalidGamePlay = false;
        }
        // Called after the lock on gameplay is lifted, so the callback can rely on that.
        callBack?.Invoke(result == GAMEAPIRESULT_OK);
    }

    /// <summary>Tells where to find what does not lie on the first page of the bar.</summary>
    static string WhereOnTheBar(SkillItemElement[] learned)
    {
        var places = ShortCutManager.m_inst?.currentShortcuts?.GetIndexs_NodeSkillItemElementList(learned);
        // Looks only at the first place found. Pages count from 0, so page 0 gives no text and
        // page 1 is told as 2. Without a bar or a place the pattern does not match, and the text
        // is empty too.
        return places is [{ page: > 0 and var page }, ..] ? $"\n\n{TutorialUtil.ForDevice(string.Format(StringTable.SkillLiesOnPage, page + 1))}" : "";
    }

    static IEnumerator LearnAll(Action<ServerApiResult> callBack, int jobNo, SkillItemElement[] elements, WindowDialog? progress)
    {
        // Negative infinity makes the first message appear at once; later ones follow at least a
        // second apart. With an empty array the loop does not run, and the result is OK.
        var (result, told) = (GAMEAPIRESULT_OK, double.NegativeInfinity);
        for (var i = 0; i < elements.Length && result == GAMEAPIRESULT_OK; i++)
        {
            if (progress is not null && Clock.Now - told >= 1)
            {
                // Shows how many are already done, so the first of 3 skills starts at 0/3.
                progress.SetMessage($"{GetStringTable(SkillDetailUI44)}\n{i}/{elements.Length}");
                told = Clock.Now;
            }
            // Replaces the OK of the previous skill, so that a missing answer ends the loop as a
            // failure.
            result = GAMEAPIRESULT_FAIL;
            yield return CommonApi.LerningSkillLernStart(answer => result = answer, elements[i].skill_item_no);
            if (result != GAMEAPIRESULT_OK)
                break;
            yield return KeepMaster(jobNo, elements[i]);
            if (ShortCutManager.m_inst is { } slots)
                yield return slots.ReplaceSameTreeNodeSkill(elements[i], isLearned: true);
        }
        // Also done after a failure, because earlier skills may have changed the bar. Saving comes
        // last so that it follows these changes.
        if (ShortCutManager.m_inst is { } bar)
        {
            yield return bar.ShortcutSkillLearningCheck();
            yield return bar.SaveCurrentShortcut_NormalShortcut();
        }
        callBack(result);
    }

    /// <summary>Whoever has mastered the level below masters the new one.</summary>
    static IEnumerator KeepMaster(int jobNo, SkillItemElement learned)
    {
        // For a skill without a lower level this finds nothing, and no request is sent.
        var lower = Tables.skillItemData.FindTargetLevelSkill(learned, learned.skill_level - 1);
        if (lower.Count == 0)
            yield break;
        JobStrageRespons.JobStrageInfo[] jobs = [];
        yield return CommonApi.GetJobStrageList(list => jobs = list);
        // Only a master skill of this job that is exactly one level lower is replaced: with level
        // 2 stored, learning level 3 stores level 3. Any other master skill stays, as it does if
        // no list arrives.
        if (Array.Exists(jobs, job => job.job_no == jobNo && lower.Exists(skill => skill.skill_item_no == job.master_skillitem_no)))
            yield return CommonApi.ModifyJobStrageInfo(_ => { }, jobNo, learned.skill_item_no);
    }
}
