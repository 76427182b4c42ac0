/*
 * Collects what a skill demands and explains to the player what is missing. The list methods turn
 * the numbers stored in a skill into table entries, each with the amount owned or whether it is
 * learned, and SkillLevelUpData judges them. ConfirmPreconditionFailedResultTask takes the first
 * failed condition from there, shows a text for it or offers the way to the missing quest, and
 * then reports the verdict.
 */
using System.Collections;
using static InventoryListResponsePacket;
using static SkillLevelUpData;
using static StringTable;
using static StringTable.TableData;

// What a skill asks for, and how the player hears what is missing.
public static partial class SkillMenuMethod
{
    /// <summary>How many of an item a level costs, and how many there are.</summary>
    public readonly record struct ItemPossessionNum(int need, int possession);

    static GlobalResources Tables => GlobalResources.instance;

    public static List<(ItemElement, ItemPossessionNum)> GetItemPossessionNumList(
        SkillItemElement skillItemElement, IReadOnlyList<Bag>? bagItems, IReadOnlyList<Bag>? garageItems)
    {
        var (no, need) = (skillItemElement.costItemID, skillItemElement.costItemNum);
        // The list is empty if the level costs no item or the item is not in the tables, and an
        // empty list counts as paid. With a need of 5, a bag holding 3 free and 4 locked pieces
        // and a garage holding 2, the entry is (5, 5), which is enough. A missing list counts as
        // 0.
        return no == 0 || need < 1 || Tables.itemData.Find(no) is not { } item ? [] : [(item, new(need, Count(bagItems) + Count(garageItems)))];

        // What is locked is not paid with.
        int Count(IReadOnlyList<Bag>? items) => items?.Where(pile => pile.itemNo == no && !pile.locked).Sum(pile => pile.itemCount) ?? 0;
    }

    public static List<(SkillItemElement, bool)> GetPreconditionSkillLearnList(SkillItemElement skillItemElement, LearnSkillDatas learnSkillDatas) =>
        [.. Find(skillItemElement.precondition_skill_item_no, skillItemElement).Select(skill => (skill, learnSkillDatas.GetIsLearn(skill)))];

    public static List<(SkillItemElement, bool)> GetExclusiveSkillLearnList(SkillItemElement skillItemElement, LearnSkillDatas learnSkillDatas) =>
        [.. Find(skillItemElement.banSkillItemNos, skillItemElement).Select(skill => (skill, learnSkillDatas.GetIsLearn(skill)))];

    /// <summary>Calls back with whether nothing is missing.</summary>
    public static IEnumerator ConfirmPreconditionFailedResultTask(Action<bool>? callBack, SkillLevelUpData levelUpData, bool isPreview,
        FrameWindowControllerAbstract? frameWindowController)
    {
        // Asks for the first reason only, because the switch below matches single flags; a
        // combination would end up in its last arm.
        var failed = levelUpData.GetPreconditionFailedResult(false, isPreview);
        // The two Find calls on skills have a match, because their reason is only given if such an
        // entry exists. The last arm handles the quest, and its text is empty if the quest is not
        // in the tables.
        var message = failed switch
        {
            PreconditionFailedResult.None => "",
            PreconditionFailedResult.JobExp => GetStringTable(SkillDetailUI14),
            PreconditionFailedResult.LearnLevel => GetStringTable(SkillDetailUI12),
            PreconditionFailedResult.SkillPoint => GetStringTable(SkillDetailUI29),
            PreconditionFailedResult.ItemPossessionNum => GetStringTable(SkillDetailUI30),
            PreconditionFailedResult.PreconditionSkill =>
                GetStringTable(SkillDetailUI13, levelUpData.preconditionSkillLearnList.Find(before => !before.isLearn).skill.fullName),
            PreconditionFailedResult.ExclusiveSkill => GetStringTable(SkillDetailUI35, levelUpData.exclusiveSkillLearnList.Find(other => other.isLearn).skill.fullName),
            _ => Tables.questData.Find(levelUpData.preconditionQuestNo) is { } quest ? GetStringTable(SkillDetailUI32, quest.name) : "",
        };
        // The offer needs both the quest and someone who gives it. Otherwise the plain text is
        // shown, or nothing if it is empty.
        if (failed == PreconditionFailedResult.PreconditionQuest
            && Tables.questData.Find(levelUpData.preconditionQuestNo) is { } missing && GELM.Quest.META.FindGiver(missing) is { } giver)
            yield return OfferQuest(missing, giver, message, frameWindowController?.frameWindowNavigation);
        else if (message.Length > 0)
            yield return Tell(message);
        // Reports the verdict from the start of the task: a quest done in the meantime does not
        // turn it into true.
        callBack?.Invoke(failed == PreconditionFailedResult.None);
    }

    /// <summary>
    /// Numbers below 1 are skipped. The learning job of the asking skill is part of the lookup, and
    /// OfType drops the numbers that have no entry.
    /// </summary>
    static IEnumerable<SkillItemElement> Find(IEnumerable<int> numbers, SkillItemElement asking) =>
        numbers.Where(no => no > 0).Select(no => Tables.skillItemData.Find(no, asking.representLearnJobNo)).OfType<SkillItemElement>();
}
