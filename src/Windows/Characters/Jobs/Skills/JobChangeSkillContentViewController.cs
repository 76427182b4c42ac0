/*
 * Lists the skills in a job's skill tree and lets the player keep one of them if the job allows
 * it. After Create or Fill, the data comes from the server through UpdateContent or directly
 * through SetContent, and both end in ShowSkills. That method rebuilds the bars and selects one,
 * and each selection sets up the learn button anew for its skill. SetMasterSkill sends the choice,
 * updates the held job data and rebuilds the list. When the page is destroyed, resultAction hears
 * whether the kept skill was changed.
 */
using System.Collections;
using static StringTable;
using static StringTable.TableData;

/// <summary>Shows the skills of a job. From a mastered second job, one skill can be kept for later jobs.</summary>
public sealed class JobChangeSkillContentViewController : FrameContentViewControllerAbstract
{
    const string ViewPath = "GELM/JobChange/SkillContentView";
    /// <summary>
    /// Key under which SetMasterSkill blocks itself while it is running.
    /// </summary>
    const string taskBlockKey = "TaskBlocking";
    /// <summary>
    /// The learn button is shown only for jobs of this rank.
    /// </summary>
    const int MasteredRank = 2;

    JobElement targetJobElement = null!;
    Action<bool>? resultAction;
    JobStrageRespons.JobStrageInfo[] jobStrageInfos = [];
    int[] learnSkillItemNos = [];
    /// <summary>
    /// Bars made by the last ShowSkills, which destroys them before it makes new ones.
    /// </summary>
    readonly List<SkillMenuBar> bars = [];
    SkillMenuBar? selected;
    /// <summary>
    /// Set once the server has accepted a choice, and not reset while the page lives.
    /// </summary>
    bool isChangeMasterSkill;

    public JobChangeSkillContentView contentView { get; private set; } = null!;

    static GlobalResources Tables => GlobalResources.instance;

    public static JobChangeSkillContentViewController Create(Action<bool>? resultAction, JobElement targetJobElement) =>
        Fill(UIUtil.CreateUI<JobChangeSkillContentView>(ViewPath), resultAction, targetJobElement);

    /// <summary>
    /// Takes a view that already exists, so that the preview can fill the page without loading one.
    /// </summary>
    internal static JobChangeSkillContentViewController Fill(JobChangeSkillContentView view, Action<bool>? resultAction, JobElement targetJobElement)
    {
        var page = view.Get<JobChangeSkillContentViewController>() ?? view.Object.Add<JobChangeSkillContentViewController>();
        page.contentView = view;
        page.resultAction = resultAction;
        page.targetJobElement = targetJobElement;
        view.learnButtonText.Value = GetStringTable(SecondJobChangeSkillListUI2);
        view.learnButton.Object.Active = false;
        return page;
    }

    public TaskHandle UpdateContent(bool isDataReload) => StartTask(UpdateContentInternal(isDataReload));

    /// <summary>
    /// With isDataReload false, the list is redrawn from the data already held. Before the first
    /// load that data is empty, so no skill counts as learned.
    /// </summary>
    public IEnumerator UpdateContentInternal(bool isDataReload)
    {
        if (isDataReload)
        {
            yield return CommonUtilBase.WhileConnecting(CommonApi.GetJobStrageList(list => jobStrageInfos = list));
            // A missing reply counts as no learned skills.
            yield return CommonUtilBase.WhileConnecting(CommonApi.LerningSkillLoadList(reply => learnSkillItemNos = reply?.skillitem_noS ?? [],
                isRequestAll: true, isRequestGage: false));
        }
        ShowSkills();
    }

    /// <summary>Fills the page from given data, without asking the server.</summary>
    public void SetContent(JobStrageRespons.JobStrageInfo[] stored, int[] learned)
    {
        jobStrageInfos = stored;
        learnSkillItemNos = learned;
        ShowSkills();
    }

    protected override void OnDestroy()
    {
        resultAction?.Invoke(isChangeMasterSkill);
        base.OnDestroy();
    }

    /// <param name="chosen">Skill that is chosen at first; null for the first in the list.</param>
    void ShowSkills(SkillItemElement? chosen = null)
    {
        var kept = Array.Find(jobStrageInfos, job => job.job_no == targetJobElement.id).master_skillitem_no;
        var list = contentView.skillListArea.Content!.Object;
        foreach (var bar in bars)
            bar.Object.Destroy();
        // The selection is forgotten along with the bars; otherwise the next Select would try to
        // deselect a destroyed bar.
        bars.Clear();
        selected = null;
        // Nodes without a skill are dropped. The others are shown at the level the character has
        // reached, so the numbers compared below are those of that level.
        foreach (var skill in Tables.skillTreeNodeList.Find(targetJobElement.id).Select(node => node.skillItem).OfType<SkillItemElement>().Select(Reached))
        {
            var bar = SkillMenuBar.Create(list);
            bars.Add(bar);
            bar.SetElement_List(skill, learnSkillItemNos.Contains(skill.skill_item_no), isSimulate: false);
            if (skill.skill_item_no == kept)
                bar.titleLabel.Value += $"\n<size=20>{SkillIsKept}</size>";
            bar.onClick.Add(_ => Select(bar, skill));
            bar.button.GetOrAddComponent<PressedByFocus>().next = contentView.learnButton;
            // The first bar is selected at once, and a later bar takes over if it holds the chosen
            // skill. If that skill is not in the list, the first stays selected.
            if (selected is null || skill == chosen)
                Select(bar, skill);
        }
    }

    /// <summary>The skill at the highest level that the character has learned, which is also the level on the skill bar.</summary>
    SkillItemElement Reached(SkillItemElement skill) =>
        Tables.skillItemData.FindSkillSeriesItems(skill).LastOrDefault(level => learnSkillItemNos.Contains(level.skill_item_no)) ?? skill;

    void Select(SkillMenuBar bar, SkillItemElement skill)
    {
        SelectBar.Deselect(selected);
        selected = bar;
        SelectBar.Select(bar, true);
        SetSkillDescription(skill);
    }

    void SetSkillDescription(SkillItemElement skill)
    {
        contentView.skillDetailBar.SetElement_Detail(skill);
        contentView.descriptionText.Value = new SkillDescription(skill).GetDescriptionText();
        // Keeps the index rather than the entry, so that SetMasterSkill can write to the array; -1
        // if the job is not stored.
        var stored = Array.FindIndex(jobStrageInfos, job => job.job_no == targetJobElement.id);
        var button = contentView.learnButton;
        // One button serves all skills. Without clearing, a press would also send the skills
        // selected earlier.
        button.OnClick.Clear();
        // The test for the index has to come before the array access, which would fail with -1.
        button.Object.Active = targetJobElement.jobRank == MasteredRank && skill.isMasterRegist == 1 && stored >= 0 && jobStrageInfos[stored].is_skill_complete;
        if (!button.Object.Active)
            return;
        // If 301, 302 and 303 are learned and 302 is kept, the button can be pressed for 301 and
        // 303 but not for 302.
        button.Interactable = learnSkillItemNos.Contains(skill.skill_item_no) && skill.skill_item_no != jobStrageInfos[stored].master_skillitem_no;
        button.OnClick.Add(() => StartTask(SetMasterSkill(skill, stored)));
    }

    IEnumerator SetMasterSkill(SkillItemElement skill, int stored)
    {
        // Nothing yields between this check and the block, so a second press cannot slip in and
        // send another request.
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        using (taskBlockGroup.Block(taskBlockKey))
        {
            // Starts as a failure, so that a request without an answer ends in the error message.
            var result = ServerApiResult.GAMEAPIRESULT_FAIL;
            yield return CommonUtilBase.WhileConnecting(CommonApi.ModifyJobStrageInfo(answer => result = answer, targetJobElement.id, skill.skill_item_no));
            if (result == ServerApiResult.GAMEAPIRESULT_OK)
            {
                // If the character already has a later job, the skill can be used at once and goes on its bar.
                if (PlayerController.inst.jobNo != targetJobElement.id && ShortCutManager.m_inst is { } bar)
                    yield return CommonUtilBase.WhileConnecting(bar.TakeUp(skill, jobStrageInfos[stored].master_skillitem_no));
                // Written only after TakeUp, which is still given the number of the skill kept
                // until now.
                jobStrageInfos[stored].master_skillitem_no = skill.skill_item_no;
                isChangeMasterSkill = true;
            }
            yield return OkDialog.Create(null, "", result == ServerApiResult.GAMEAPIRESULT_OK
                ? $"{GetStringTable(SecondJobChangeSkillListUI3, skill.fullName)}\n{GetStringTable(SecondJobChangeSkillListUI4)}{SkillMenuMethod.WhereOnTheBar([skill])}"
                : GetStringTable(BlackListReportUI9));
            // Also runs after a failure. On success the mark moves to the new skill, and the
            // button is disabled for it.
            ShowSkills(skill);
        }
    }
}
