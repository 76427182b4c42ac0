using static InventoryListResponsePacket;
using static LearnSkillDatas;

/// <summary>Plan of the skills to learn and to give up in one job. It is sent to the server when the player confirms it.</summary>
public sealed partial class SkillTreeRegistData(int targetJobNo)
{
    readonly List<SkillTreeNodeElement> skillTreeNodeElementList = GlobalResources.instance.skillTreeNodeList.Find(targetJobNo);

    /// <summary>Highest character level at which all skills can be reset for free.</summary>
    readonly int reChangeJobMaxLv = GlobalResources.instance.constData.beginnerStatusResetLv;

    LearnSkillDatas learnSkillDatas = null!;
    SkillTreeSimulateData simulateData = null!;
    Status originStatus = null!, paybackStatus = null!;
    PlayerStatus playerStatus = null!;
    int playerJobNo;

    public int targetJobNo { get; } = targetJobNo;

    /// <summary>Job whose skills are planned; null for skills that do not belong to a job.</summary>
    public JobElement? targetJobElement { get; } = targetJobNo < 1 ? null : GlobalResources.instance.jobData.FindByJobID(targetJobNo);

    /// <summary>Items in the bag that pay for a reset of skills.</summary>
    public List<Bag> skillResetItemList { get; private set; } = [];
    public int haveSkillResetItemCount => skillResetItemList.Sum(item => item.itemCount);

    public bool isDifferentJob => targetJobNo != playerJobNo;

    public SkillResetType skillResetType => playerLevel <= reChangeJobMaxLv ? SkillResetType.Free
        : haveSkillResetItemCount >= 1 ? SkillResetType.HaveItem
        : SkillResetType.CanNot;

    // Not stored, because auto-play may raise the character's level while the window is open.
    int playerLevel => playerStatus.level;

    List<LearnInfo> originJobLearnInfoList => learnSkillDatas.datas.GetValueOrDefault(targetJobNo, []);

    static SkillItemData skillItemData => GlobalResources.instance.skillItemData;

    /// <summary>Starts a new plan from the server's latest data.</summary>
    public void Init(PlayerStatus playerStatus, IEnumerable<Bag> bagItemList, IEnumerable<Bag> garageItemList, LearnSkillDatas learnSkillDatas)
    {
        this.learnSkillDatas = learnSkillDatas;
        playerJobNo = playerStatus.featureNo;
        this.playerStatus = playerStatus;
        originStatus = new(playerStatus.jobExperience, playerStatus.skillPoint, playerStatus.totalSkillPoint, [.. bagItemList], [.. garageItemList]);
        paybackStatus = Payback();
        simulateData = new([], originJobLearnInfoList, originStatus, paybackStatus);
        UpdateSkillResetItemInfo(originStatus.bagItemList);
    }

    /// <summary>Adds the job experience that the character has gained since the plan began. Returns false if there was none.</summary>
    public bool CountGains()
    {
        var gain = playerStatus.jobExperience - originStatus.jobExp;
        if (gain == 0)
            return false;
        foreach (var status in (Status[])[originStatus, paybackStatus, simulateData.normalStatus, simulateData.levelDownStatus])
            status.jobExp = Math.Max(0, status.jobExp + gain);
        return true;
    }

    public void UpdateSkillResetItemInfo(IEnumerable<Bag> bagItemList) =>
        skillResetItemList = [.. bagItemList.Where(item => item is { locked: false, itemElement.itemsubKind: ItemElement.NewItemSubKind.SKILL_RESET })];

    // Points that remain when the plan has been carried out.
    public int GetCurrentJobExp() => simulateData.currentStatus.jobExp;
    public int GetCurrentSkillPoint() => simulateData.currentStatus.skillPoint;
    public int GetTotalSkillPoint() => simulateData.currentStatus.totalSkillPoint;

    public int GetRegistInfoCount() => simulateData.registInfoList.Count;

    /// <summary>Skills as they will be when the plan has been carried out.</summary>
    public List<LearnInfo> GetJobLearnInfoList() => simulateData.jobLearnInfoList;

    /// <summary>Whether the plan needs a reset of all skills.</summary>
    public bool IsUseSkillReset() => simulateData.isLevelDown;

    /// <summary>Learned skills that the plan gives up, including those that require them.</summary>
    public SkillItemElement[] GetLostSkills() =>
        [.. originJobLearnInfoList.Where(info => info.isLearn && !IsLearned(info.element, simulateData.jobLearnInfoList)).Select(info => info.element)];

    /// <summary>Whether a skill level comes with the job itself, so that a reset does not remove it.</summary>
    public bool IsBrought(SkillItemElement skill) => GlobalResources.instance.jobDefaultSkillData.Find(targetJobNo).Contains(skill.skill_item_no);

    public SkillItemElement[] GetRegistSkillItemElements() => [.. simulateData.GetRegistSkillItemElements().Where(skill => !IsBrought(skill))];

    /// <summary>Whether the state of a skill is only planned, not yet real.</summary>
    public bool IsSimulateLearnInfo(LearnInfo learnInfo) => simulateData.registInfoList.Exists(change => change.nextLearnInfo == learnInfo);

    /// <summary>Adds a change to the plan. Calls back for each skill, with whether it is then learned.</summary>
    public void RegistSkills(Action<SkillItemElement, bool>? onUpdateSkillTreeNode, LevelUpResultInfo resultInfo)
    {
        foreach (var level in resultInfo.levelUpDataList)
            Regist(onUpdateSkillTreeNode, level.selectSkill, isLearn: true);
    }

    public void RegistSkills(Action<SkillItemElement, bool>? onUpdateSkillTreeNode, LevelDownResultInfo resultInfo)
    {
        foreach (var step in resultInfo.transitionDataList)
            Regist(onUpdateSkillTreeNode, step.nextSkillItemElement ?? step.preSkillItemElement, isLearn: step.nextSkillItemElement is not null);
        if (resultInfo.overwriteStatus is { } left)
            simulateData.SetLevelDownStatus(left);
    }

    void Regist(Action<SkillItemElement, bool>? onUpdate, SkillItemElement skill, bool isLearn)
    {
        simulateData.RegistSkill(skill, isLearn);
        onUpdate?.Invoke(skill, isLearn);
    }

    /// <summary>Resources after a reset, which returns all points that the learned levels have cost.</summary>
    Status Payback()
    {
        var status = originStatus.Clone();
        foreach (var info in originJobLearnInfoList.Where(info => info.isLearn))
        {
            for (var skill = info.element; skill is not null; skill = LevelBelow(skill))
            {
                status.jobExp += skill.costPoint;
                status.skillPoint += skill.costSkillPoint;
            }
        }
        return status;
    }

    static SkillItemElement? LevelBelow(SkillItemElement skill) =>
        skill.isLevelOne ? null : skillItemData.Find(skill.precondition_skill_item_no[0], skill.representLearnJobNo);
}
