/*
 * Turns the data of one skill level into a page. OnCreate has to run first, because it fetches the
 * view, hides the template labels and creates the skill row. SetData then calls one setter per
 * condition: those for numbers and the quest go through SetCondition, those for lists of names
 * through SetNames. A setter shows or hides its own row and returns whether it is shown, from
 * which SetData decides about the whole block.
 */
using static SkillMenuMethod;
using static StringTable;
using static StringTable.TableData;

/// <summary>Fills the rows with the conditions of a skill level, and marks those that are not met.</summary>
public sealed class SkillLevelUpDetailViewController : Component
{
    /// <summary>
    /// Labels made by SetNames, kept for reuse between calls.
    /// </summary>
    readonly List<Text> itemNameInstanceList = [], preconditionSkillNameInstanceList = [], exclusiveSkillNameInstanceList = [];

    public SkillLevelUpDetailView view { get; private set; } = null!;
    public SkillMenuBar skillMenuBar { get; private set; } = null!;

    protected override void OnCreate()
    {
        view = Get<SkillLevelUpDetailView>()!;
        // These labels only serve as templates that SetNames copies, so they stay hidden.
        foreach (var names in (LabelTextPair[])[view.itemTextPair, view.preconditionSkillTextPair, view.exclusiveSkillTextPair])
            names.text!.Object.Active = false;
        skillMenuBar = SkillMenuBar.CreateDetail(view.skillBarRoot.Object);
        foreach (var (row, label) in ((LabelTextPair, TableData)[])
        [
            (view.jexpLabelTextPair, SkillDetailUI25), (view.levelLabelTextPair, SkillDetailUI26), (view.skillPointLabelTextPair, SkillDetailUI27),
            (view.itemTextPair, SkillDetailUI28), (view.preconditionSkillTextPair, SkillDetailUI7),
            (view.questClearTextPair, SkillDetailUI33), (view.exclusiveSkillTextPair, SkillDetailUI34),
        ])
            row.label!.Value = Compose(() => GetStringTable(label) + ":");
        view.okButtonText?.Value = GetStringTable(SkillDetailUI2);
    }

    public void SetData(Action? onClickOk, SkillLevelUpData levelUpData)
    {
        skillMenuBar.SetElement_Detail(levelUpData.selectSkill);
        view.descriptionText.Value = Compose(new SkillDescription(levelUpData.selectSkill).GetDescriptionText);
        view.descriptionScrollView.VerticalNormalizedPosition = 1;
        // The array makes all seven setters run. Joined with ||, they would stop at the first
        // visible row and leave the others with the content of the previous skill.
        bool[] rows =
        [
            SetJexpCondition(levelUpData.currentJobExp, levelUpData.costJobExp),
            SetLevelCondition(levelUpData.currentPlayerLevel, levelUpData.limitPlayerLevel),
            SetSkillPointCondition(levelUpData.currentSkillPoint, levelUpData.costSkillPoint),
            SetItemCondition(levelUpData.itemPossessionNumList),
            SetPreconditionSkillCondition(levelUpData.preconditionSkillLearnList),
            SetExclusiveSkillCondition(levelUpData.exclusiveSkillLearnList),
            SetQuestClearCondition(levelUpData.preconditionQuestNo),
        ];
        view.conditionRootObj.Active = rows.Contains(true);
        // SetData runs again when another level is chosen, so the old action has to go first, or
        // one click would submit both levels.
        view.okButton?.OnClick.Clear();
        if (onClickOk is not null)
            view.okButton?.OnClick.Add(onClickOk);
    }

    /// <summary>
    /// A need of 0 means that the condition does not apply, so SetCondition hides the row.
    /// </summary>
    public bool SetJexpCondition(long current, long need) => SetCondition(view.jexpLabelTextPair, need, NeedText.Count(current, need));
    public bool SetLevelCondition(int current, int need) => SetCondition(view.levelLabelTextPair, need, NeedText.Count(current, need));
    public bool SetSkillPointCondition(int current, int need) => SetCondition(view.skillPointLabelTextPair, need, NeedText.Count(current, need));

    public bool SetItemCondition(List<(ItemElement item, ItemPossessionNum count)> itemPossessionNumList) =>
        SetNames(view.itemTextPair, itemNameInstanceList, [.. itemPossessionNumList.Select(cost =>
            $"{cost.item.fullName} {NeedText.Count(cost.count.possession, cost.count.need)}")]);

    public bool SetPreconditionSkillCondition(List<(SkillItemElement skill, bool isLearn)> skillLearnList) =>
        SetNames(view.preconditionSkillTextPair, preconditionSkillNameInstanceList, [.. skillLearnList.Select(before => Marked(!before.isLearn, before.skill.fullName))]);

    /// <summary>
    /// The reverse of the required skills: here a name turns red if the skill is learned, because
    /// that is the obstacle.
    /// </summary>
    public bool SetExclusiveSkillCondition(List<(SkillItemElement skill, bool isLearn)> skillLearnList) =>
        SetNames(view.exclusiveSkillTextPair, exclusiveSkillNameInstanceList, [.. skillLearnList.Select(other => Marked(other.isLearn, other.skill.fullName))]);

    /// <summary>
    /// An id below 1, or one without a quest, gives a need of 0 and hides the row. A quest that is
    /// found gives 1, and its name is red until it is cleared.
    /// </summary>
    public bool SetQuestClearCondition(int questId)
    {
        var quest = questId > 0 ? GlobalResources.instance.questData.Find(questId) : null;
        return SetCondition(view.questClearTextPair, quest is null ? 0 : 1, Marked(quest is not null && !LearnSkillDatas.IsClearQuest(questId), quest?.name ?? ""));
    }

    static bool SetCondition(LabelTextPair row, long need, string text)
    {
        row.text!.Value = text;
        row.Object.Active = need >= 1;
        return need >= 1;
    }

    /// <summary>
    /// Labels are added but not removed: after 3 names, a call with 1 reuses the first label and
    /// hides the other two.
    /// </summary>
    static bool SetNames(LabelTextPair row, List<Text> labels, string[] names)
    {
        while (labels.Count < names.Length)
            labels.Add(UIUtil.CreateUI<Text>(row.text!.Object, row.text.Object.Parent));
        for (var i = 0; i < labels.Count; i++)
        {
            labels[i].Object.Active = i < names.Length;
            if (i < names.Length)
                labels[i].Value = names[i];
        }
        row.Object.Active = names.Length > 0;
        return names.Length > 0;
    }

    static string Marked(bool isMissing, string text) => isMissing ? $"<color=red>{text}</color>" : text;
}
