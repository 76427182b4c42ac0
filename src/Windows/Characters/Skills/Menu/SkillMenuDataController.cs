using System.Collections;
using static InventoryListResponsePacket;
using static StringTable;
using static StringTable.TableData;

/// <summary>Data that the skill menu and its pages share.</summary>
public sealed class SkillMenuDataController
{
    static readonly TableData[] _jobRankedWordings =
    [
        SkillJobRankLabel0, SkillJobRankLabel1, SkillJobRankLabel2, SkillJobRankLabel3,
        SkillJobRankLabel4, SkillJobRankLabel5, SkillJobRankLabel6, SkillJobRankLabel7,
    ];

    public LearnSkillDatas learnSkillDatas { get; } = new();
    public Bag[] bagItems { get; private set; } = [];
    public Bag[] garageItems { get; private set; } = [];

    /// <summary>Job, or other source, whose skills the next page will list.</summary>
    public int selectedJobNo { get; set; }

    /// <summary>Updates the tabs of the window after the skills have changed.</summary>
    public Action? controllerUpdateCategoryAction { get; set; }

    /// <summary>Prevents the window and its pages from running coroutines at the same time. Each page has a key of its own.</summary>
    public TaskBlockGroup taskBlockGroup { get; } = new();

    public long jexp => Status.jobExperience;
    public int level => Status.level;
    public int jobNo => Status.featureNo;
    public int skillPoint => Status.skillPoint;
    public int totalSkillPoint => Status.totalSkillPoint;

    static PlayerStatus Status => PlayerController.inst.playerStatus;

    /// <summary>Fetches all data from the server.</summary>
    public IEnumerator Update()
    {
        var requests = new[]
        {
            CommonApi.GetCharaStatusStart(Status.SetStatus),
            CommonApi.GetInventoryItemListStart(reply => bagItems = reply.inBag),
            CommonApi.ListupGarageStart((items, _) => garageItems = items),
            NetManager.inst.StartTask(learnSkillDatas.Update(jobNo)),
        };
        foreach (var request in requests)
            yield return request;
    }

    /// <summary>Name for the group of skills that all jobs of a rank can learn.</summary>
    public string JobRankedWordings(JobElement? jobElement)
    {
        var rank = jobElement is { jobRank: >= 0 } job && job.jobRank < _jobRankedWordings.Length ? job.jobRank : 0;
        return GetStringTable(_jobRankedWordings[rank], _jobRankedWordings[0]) is { Length: > 0 } text ? text
            : GlobalResources.instance.jobData.GetNovice()?.shortname ?? "";
    }
}
