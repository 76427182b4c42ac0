public sealed class QuestData : DataParseRecordDicAbstract<int, QuestElement>
{
    public override bool Create(byte[]? bytes) => false;

    public QuestElement? Find(int id) => FindInternal(id);
}

/// <summary>What a quest asks for.</summary>
public sealed class QuestElement
{
    public string name = "";
    public MonsterCountPair[] targetMobs = [];
    public ItemCountPair[] targetItems = [];
    public AchieveElementHandler[] targetAchieves = [];

    /// <summary>Something else is to be defeated, which the quest's text names.</summary>
    public bool isTargetSpDefeat;

    /// <summary>The jobs that can do it; none for all.</summary>
    public int[] featureNos = [];

    /// <summary>Whether a job can do it, or one that came before it.</summary>
    public bool CheckFeatureFamily(int featureNo) =>
        featureNos.Length == 0 || Array.Exists(GlobalResources.instance.jobData.FindJobSeries(featureNo), job => featureNos.Contains(job.id));
}
