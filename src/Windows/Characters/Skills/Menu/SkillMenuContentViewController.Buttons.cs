/*
 * Decides what the two buttons do for the chosen skill. ButtonsFor picks a case from the skill's
 * trigger, its state and the plan, with UseButton and BoostButton for skills that are switched on
 * and off. UpdateButton passes the result to SetFunctionButton, where null removes a button and an
 * empty ButtonData only makes it invisible. The actions change the plan directly or start one of
 * the tasks that do.
 */
using static LearnSkillDatas;
using static SkillItemElement;
using static SKILLBOOST_STATE;
using static StringTable;
using static StringTable.TableData;

// The two buttons for the chosen skill.
public partial class SkillMenuContentViewController
{
    /// <summary>A button without an action is disabled. A button without a title is invisible, but keeps its place.</summary>
    readonly record struct ButtonData(TableData? buttonTitle, Action? buttonAction)
    {
        public bool isInvisible => buttonTitle is null;
    }

    void UpdateButton(LearnInfo learnInfo)
    {
        var (up, down) = ButtonsFor(learnInfo);
        // The button to confirm is hidden until a change is planned, so that the one for learning stands out.
        contentView.submitButton.Object.Active = data.registData.GetProcessState().count > 0;
        // Hides the switches that decide how skills are learned, if the chosen skill cannot be learned.
        var canRise = up?.buttonTitle == SkillDetailUI23;
        contentView.bulkLevelUpToggle.Object.Active = canRise;
        contentView.popupDisplayToggle.Object.Active = canRise;
        SetFunctionButton(contentView.levelUpButton, up);
        SetFunctionButton(contentView.levelDownButton, down);
    }

    (ButtonData? levelUp, ButtonData? levelDown) ButtonsFor(LearnInfo info)
    {
        var skill = info.element;
        if (skill.trigger is SkillTrigger.ATTACK or SkillTrigger.JUMP or SkillTrigger.STEP)
            return (null, null);
        // Comes before the check of canLearn, so a learned skill can be switched even where
        // nothing can be learned. A skill that is only planned goes on to the level buttons, where
        // it can be taken back.
        if (skill.IsManualPassive && info.isLearn && !Plan.IsSimulateLearnInfo(info))
            return (UseButton(skill), null);
        if (skill.trigger == SkillTrigger.SKILL_BOOST)
            return (BoostButton(skill), null);
        if (info.isScriptRegist || !canLearn)
            return (null, null);
        var levelUp = new ButtonData(SkillDetailUI23, () => StartTask(() => SkillLevelUpTask(info)));
        if (!info.isLearn)
            return (levelUp, new());
        var jobs = GlobalResources.instance.jobData;
        // One job that allows it is enough.
        var canGoDown = Array.Exists(skill.learnJobNos, job => jobs.FindByJobID(job) is { unableSkillLvDown: false }) || data.CheckLevelDownInSimulate(info);
        // Without a next level the button keeps only a title, which disables it and gives
        // WhyNothingToDo its text.
        return (GlobalResources.instance.skillItemData.FindNextLevelSkill(skill).Count > 0 ? levelUp : new(SkillDetailUI22, null),
            canGoDown ? new ButtonData(SkillDetailUI38, () => StartTask(() => SkillLevelDownTask(info))) : new());
    }

    ButtonData UseButton(SkillItemElement skill)
    {
        var isUsing = data.GetRefreshSkillData(skill)?.IsUsing() ?? false;
        // A planned switch takes precedence over the real state. Without one, a skill in use gives
        // (true, true), so a click plans false and passes true on as the origin.
        var (origin, current) = data.registData.planningContentsList.Find(change => change.skillItemNo == skill.skill_item_no) is { } planned
            ? (planned.origin, planned.current) : (isUsing, isUsing);
        return new(current ? SkillRefreshUI2 : SkillRefreshUI1, () =>
        {
            data.ChangePlanning(skill, !current, origin);
            ReDisplay(skill, forceScroll: false);
        });
    }

    ButtonData BoostButton(SkillItemElement skill)
    {
        var state = PlayerController.inst.skillBoostState;
        var (origin, current) = data.registData.skillBoostContents is { } planned ? (planned.origin, planned.current) : (state, state);
        // During the cool time there is no action. Otherwise a click plans NONE from VALID, and
        // VALID from any other state.
        return current == COOL_TIME ? new(SkillBoostUI8, null) : new(current == VALID ? SkillBoostUI34 : SkillBoostUI26, () =>
        {
            if (data.ChangeSkillBoost(current == VALID ? NONE : VALID, origin))
                ReDisplay(skill, forceScroll: false);
        });
    }

    // The title of a disabled button is the reason, such as the highest level.
    string? WhyNothingToDo() => contentView.levelUpButton is { Object.ActiveInHierarchy: true, button.IsInteractable: false, text.Value: var reason }
        ? $"{selectData.element.fullName}: {reason}" : null;

    static void SetFunctionButton(ButtonTextPair pair, ButtonData? shown)
    {
        pair.Object.Active = shown is not null;
        if (shown is not { } data)
            return;
        UIUtil.Visible(pair, !data.isInvisible);
        // The button is shared by the skills of the page, so the action for the previous one must
        // go, or a click would run both.
        pair.button.OnClick.Clear();
        pair.button.Interactable = data.buttonAction is not null;
        if (data.buttonTitle is { } title)
            pair.text.Value = GetStringTable(title);
        if (data.buttonAction is { } action)
            pair.button.OnClick.Add(action);
    }
}
