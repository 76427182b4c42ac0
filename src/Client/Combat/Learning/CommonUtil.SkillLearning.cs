/*
 * Learns the skills of a job that cost nothing, as a coroutine that waits for the server at each
 * step. AutoLearnSkillMasterToZeroCost loads the known skills, then walks each node of the job's
 * tree upwards level by level and hands each level to one SkillLearner. The learner collects what
 * the server accepted, and that list then drives the messages, the shortcut bar and the callback.
 * The set of known skills must be loaded first, because the learner uses it to avoid requests for
 * levels that are already covered.
 */
using System.Collections;

namespace Morvik;

public static partial class CommonUtil
{
    /// <summary>
    /// Learns all free skills of a job. The callback receives the highest new level of each skill. It is not called for jobs with a skill
    /// tree, where players choose their skills themselves.
    /// </summary>
    public static IEnumerator AutoLearnSkillMasterToZeroCost(Action<List<SkillItemElement>>? dest, int targetFeatureNo)
    {
        var tables = GlobalResources.instance;
        if (tables.jobData.FindByJobID(targetFeatureNo) is not { isSkillTree: false } job)
            yield break;
        // Stays null if the load gives no reply, which ends the coroutine without calling dest. A
        // reply without a list gives an empty set instead, and learning goes on.
        HashSet<int>? known = null;
        yield return CommonApi.LerningSkillLoadList(reply => known = reply is null ? null : [.. reply.skillitem_noS ?? []], isRequestAll: true, isRequestGage: false);
        if (known is null)
            yield break;

        // One learner serves all nodes, so a skill learned as a requirement of one node is not
        // requested again at its own node.
        var learner = new SkillLearner(known);
        var format = StringTable.GetStringTable(StringTable.TableData.SkillDetailUI77);
        foreach (var node in tables.skillTreeNodeList.Find(job.id))
        {
            var skill = node.skillItem;
            // The node's own skill is passed on even if it is not free, as Learn checks that
            // itself. With levels 1 and 2 free and level 3 not, the walk ends with skill at level
            // 2, and one message names that level.
            for (var next = skill; next is not null; next = Next(next))
            {
                skill = next;
                yield return learner.Learn(skill);
            }
            if (format.Length > 0 && skill is not null && learner.Learned.Contains(skill))
                InformTextWindow.ShowText($"<color=yellow>{string.Format(format, skill.fullName)}</color>");
        }

        // The bar is updated and saved once, after all replacements, and not at all if nothing was
        // learned.
        if (ShortCutManager.m_inst is { } bar && learner.Learned.Count > 0)
        {
            foreach (var skill in learner.Learned)
                yield return bar.ReplaceSameTreeNodeSkill(skill, isLearned: true);
            yield return bar.ShortCutButtonUpdate();
            yield return bar.SaveCurrentShortcut_NormalShortcut();
        }
        dest?.Invoke(HighestOfEach(learner.Learned));

        SkillItemElement? Next(SkillItemElement skill) =>
            tables.skillItemData.FindNextLevelSkill(skill.skill_item_no).FirstOrDefault() is { } higher && SkillLearner.IsFree(higher) ? higher : null;
    }

    /// <summary>
    /// Keeps the order in which the groups first appear: A1, A2, B1 becomes A2, B1.
    /// </summary>
    static List<SkillItemElement> HighestOfEach(List<SkillItemElement> skills)
    {
        var highest = new List<SkillItemElement>();
        foreach (var skill in skills)
        {
            var at = highest.FindIndex(other => GlobalResources.instance.skillItemData.CheckSameGroup(other.skill_item_no, skill.skill_item_no));
            if (at < 0)
                highest.Add(skill);
            else if (skill.skill_level > highest[at].skill_level)
                highest[at] = skill;
        }
        return highest;
    }

    /// <summary>Learns skills, and first the skills that they require. Skills that the server refuses are skipped.</summary>
    sealed class SkillLearner(HashSet<int> known)
    {
        // Skills that were already tried. Faulty tables may contain two skills that require each other, which would cause an endless loop.
        readonly HashSet<int> _tried = [];

        public List<SkillItemElement> Learned { get; } = [];

        public static bool IsFree(SkillItemElement skill) =>
            skill is { costPoint: <= 0, costSkillPoint: < 1 } && PlayerController.inst.playerStatus.level >= skill.limitLv;

        public IEnumerator Learn(SkillItemElement skill)
        {
            var table = GlobalResources.instance.skillItemData;
            // The skill is marked as tried before its requirements are followed, which is what
            // ends a circle. It is also skipped if the same or a higher level is known: with level
            // 3 known, level 2 is not requested.
            if (!_tried.Add(skill.skill_item_no)
                || Array.Exists(table.FindSkillSeriesItems(skill), level => level.skill_level >= skill.skill_level && known.Contains(level.skill_item_no)))
                yield break;
            // Values below 1 are passed over. A requirement that could not be learned does not
            // stop the loop; the server then decides on the skill itself.
            foreach (var no in skill.precondition_skill_item_no)
            {
                if (no >= 1 && table.Find(no) is { } before)
                    yield return Learn(before);
            }
            // Checked after the requirements, so these are learned even when the skill itself is
            // not free.
            if (!IsFree(skill))
                yield break;
            var result = default(ServerApiResult);
            yield return CommonApi.LerningSkillLernStart(answer => result = answer, skill.skill_item_no);
            if (result != ServerApiResult.GAMEAPIRESULT_OK)
                yield break;
            // Later checks in this run rely on this entry, as the list is not loaded again.
            known.Add(skill.skill_item_no);
            Learned.Add(skill);
        }
    }
}
