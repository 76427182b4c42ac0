using System.Collections;
using static LearnSkillDatas;
using static StringTable;
using static StringTable.TableData;

/// <summary>Lists the skills of one source, such as a job. Changes are only planned until the player confirms them.</summary>
public sealed partial class SkillMenuContentViewController : FrameContentViewControllerAbstract
{
    public static readonly string blockKey = $"{nameof(SkillMenuContentViewController)}::{nameof(blockKey)}";

    readonly List<SkillMenuBar> barInstanceList = [];
    SkillMenuListData data = null!;
    SkillMenuBar detailBar = null!;
    SkillMenuBar? selectBar;
    LearnInfo selectData;

    /// <summary>
    /// Times at which the description of a running skill is updated, and at which the server is asked again; 0 for never.
    /// </summary>
    double nextDetailUpdateTime, nextInfoUpdateTime;

    public SkillMenuContentView contentView => field ??= Get<SkillMenuContentView>()!;

    SkillMenuDataController menuData => data.menuData;
    SkillTreeRegistData Plan => data.registData.skillRegistData;

    /// <summary>Whether skills can be learned on this page. Otherwise they can only be looked at.</summary>
    bool canLearn => Plan.targetJobElement is { } job && GlobalResources.instance.jobData.CanLearnAs(PlayerController.inst.jobNo, job.id);

    bool isBusy => menuData.taskBlockGroup.CheckBlock(blockKey);

    public static SkillMenuContentViewController Create(SkillMenuListData listData)
    {
        var view = UIUtil.CreateUI<SkillMenuContentView>(SkillMenuContentView.resourcePath);
        var page = view.Object.GetOrAddComponent<SkillMenuContentViewController>();
        page.data = listData;
        page.StartTask(page.Init);
        return page;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        detailBar = SkillMenuBar.CreateDetail(contentView.detailBarRoot.Object);
    }

    protected override void OnUpdate()
    {
        // Job experience may rise while the window is open, because auto-play continues behind it.
        if (selectBar is { element: { } chosen } && !isBusy && Plan.CountGains())
            ReDisplay(chosen, forceScroll: false);
        if (nextInfoUpdateTime > 0 && !isBusy && Clock.Now > nextInfoUpdateTime)
        {
            nextInfoUpdateTime = 0;
            StartTask(RoutineInfoUpdateTask());
        }
        if (nextDetailUpdateTime > 0 && Clock.Now > nextDetailUpdateTime)
            SelectSkill(selectData, forceScroll: false);
    }

    /// <summary>Starts a coroutine unless another one is running. The page cannot be left while it runs.</summary>
    TaskHandle? StartTask(Func<IEnumerator> task) => isBusy ? null : StartTask(menuData.taskBlockGroup.Blocking(blockKey, task));

    IEnumerator Init()
    {
        yield return null;
        contentView.popupDisplayToggleText.Value = GetStringTable(SkillDetailUI46);
        contentView.bulkLevelUpToggleText.Value = GetStringTable(SkillDetailUI37);
        contentView.submitButton.text.Value = GetStringTable(EnterUI1);
        contentView.submitButton.button.OnClick.Add(() => StartTask(LearnTask));
        contentView.bulkLevelUpToggle.IsOn = true;
        data.externalReDisplayEvent.Add(() =>
        {
            if (this.Exists())
                DisplayFromStart();
        });
        DisplayFromStart();
    }

    /// <summary>Updates the page and chooses the first skill that can be learned now, or else the first one.</summary>
    void DisplayFromStart() => ReDisplay(Plan.GetJobLearnInfoList().Find(CanBeRaised).element, forceScroll: true);

    /// <summary>Updates the page and chooses the given skill, or the first one if none is given.</summary>
    void ReDisplay(SkillItemElement? skillItemElement, bool forceScroll)
    {
        var skills = Plan.GetJobLearnInfoList();
        if (skills.Count == 0)
            return;
        UpdateSkills(skills);
        SelectSkill(skills[Math.Max(0, skills.FindIndex(info => info.element == skillItemElement))], forceScroll);
    }

    void UpdateSkills(List<LearnInfo> skills)
    {
        SetSelect(null, forceSelect: false);
        while (barInstanceList.Count < skills.Count)
        {
            barInstanceList.Add(SkillMenuBar.Create(contentView.skillScroll.Content!.Object));
            barInstanceList[^1].button.GetOrAddComponent<PressedByFocus>().obstacle = WhyNothingToDo;
            barInstanceList[^1].button.Navigation.Right = contentView.levelUpButton.button;
        }
        for (var i = 0; i < barInstanceList.Count; i++)
        {
            var bar = barInstanceList[i];
            var isUsed = i < skills.Count;
            bar.Object.Active = isUsed;
            if (!isUsed)
                continue;
            var info = skills[i];
            bar.SetElement_List(info.element, info.isLearn, data.IsSimulateLearnInfo(info));
            if (canLearn && !info.element.IsDefaultSKill)
            {
                bar.titleLabel.Value += "\n<size=20>";
                bar.AddNextSkillInfo(info.isLearn, Plan.GetCurrentJobExp(), menuData.level);
                if (IsResting(info))
                    bar.titleLabel.Value += $" · {SkillRests}";
                bar.titleLabel.Value += "</size>";
            }
            bar.onClick.Clear();
            bar.onClick.Add(_ => SelectSkill(info, forceScroll: false));
        }
        contentView.jobExpText.Value = Compose(() => $"{GetStringTable(SkillDetailUI25)} {Plan.GetCurrentJobExp():#,0}");
        contentView.skillPointText.Value = menuData.totalSkillPoint < 1 ? "" : Compose(() => $"{GetStringTable(SkillDetailUI27)} {Plan.GetCurrentSkillPoint():#,0}");
    }

    // Whether a learned skill cannot be used now. Of an earlier second job, only the one kept skill can still be used.
    bool IsResting(LearnInfo info) => info.isLearn && !IsOfUse(Plan.targetJobNo, menuData.jobNo)
        && menuData.learnSkillDatas.datas.GetValueOrDefault(GameConstants.FEATURE_ID_MASTER)?.Exists(kept => kept.element == info.element) != true;

    void SelectSkill(LearnInfo learnInfo, bool forceScroll)
    {
        selectData = learnInfo;
        var running = data.GetRefreshSkillData(learnInfo.element);
        var lent = data.GetItemLearnSkillData(learnInfo.element);
        var description = new SkillDescription(learnInfo.element, learnInfo.isLearn, learnInfo.isMasterRegist, learnInfo.isScriptRegist,
            running?.IsUsing() ?? false, running?.GetRefreshSkillRestTimeSec() ?? 0, lent.skillitem_no >= 1 ? lent.enable_time : null);
        SetSelect(learnInfo.element, forceScroll);
        SetDetail(description);
        UpdateButton(learnInfo);
        SetAutoUpdateTime(description);
        Guide(Plan.GetJobLearnInfoList());
    }

    void SetSelect(SkillItemElement? element, bool forceSelect)
    {
        SelectBar.Deselect(selectBar);
        selectBar = element is null ? null : barInstanceList.Find(bar => bar.Object.Active && bar.element == element);
        SelectBar.Select(selectBar, true);
        if (forceSelect && selectBar is { } chosen)
            StartTask(ScrollTo(chosen));
    }

    IEnumerator ScrollTo(SkillMenuBar bar)
    {
        yield return null;
        if (bar.Exists())
            Morvik.Util.GelmUtil.ScrollToChil(contentView.skillScroll, bar.Object, 0.5f);
    }

    void SetDetail(SkillDescription description)
    {
        if (detailBar.element != description.element)
            contentView.descScroll.VerticalNormalizedPosition = 1;
        detailBar.SetElement_Detail(description.element);
        contentView.descLabel.Value = description.element is { trigger: SkillItemElement.SkillTrigger.SKILL_BOOST }
            ? GetStringTable(SkillBoostUI36, GlobalResources.instance.constData.skillBoostConsumeJexpPerSec)
            : Compose(description.GetDescriptionText);
    }

    // The description shows the remaining minutes of a skill, so it is updated one second after each full minute. One second after the time
    // is over, the server is asked again.
    void SetAutoUpdateTime(SkillDescription description)
    {
        var isRunning = description is { isLearn: true, element.IsManualPassive: true };
        nextDetailUpdateTime = isRunning && description.planningTime > 0 ? Clock.Now + description.planningTime % 60 + 1 : 0;
        nextInfoUpdateTime = isRunning && description.planningUsed ? Clock.Now + description.planningTime + 1 : 0;
    }
}
