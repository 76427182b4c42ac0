using System.Collections;
using static InventoryListResponsePacket;
using static StringTable;
using static StringTable.TableData;

/// <summary>What the skill menu and its pages know together.</summary>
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

    /// <summary>Whose skills the page that is being made will list.</summary>
    public int selectedJobNo { get; set; }

    /// <summary>Lets the window see which categories there are now.</summary>
    public Action? controllerUpdateCategoryAction { get; set; }

    /// <summary>Window and pages exclude each other here, each with a key of its own.</summary>
    public TaskBlockGroup taskBlockGroup { get; } = new();

    public long jexp => Status.jobExperience;
    public int level => Status.level;
    public int jobNo => Status.featureNo;
    public int skillPoint => Status.skillPoint;
    public int totalSkillPoint => Status.totalSkillPoint;

    static PlayerStatus Status => PlayerController.inst.playerStatus;

    /// <summary>Asks the server for everything anew.</summary>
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

    /// <summary>What the skills are called that everybody can learn.</summary>
    public string JobRankedWordings(JobElement? jobElement)
    {
        var rank = jobElement is { jobRank: >= 0 } job && job.jobRank < _jobRankedWordings.Length ? job.jobRank : 0;
        return GetStringTable(_jobRankedWordings[rank], _jobRankedWordings[0]) is { Length: > 0 } text ? text
            : GlobalResources.instance.jobData.GetNovice()?.shortname ?? "";
    }
}
