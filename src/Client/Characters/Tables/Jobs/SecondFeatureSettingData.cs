/// <summary>Table of the conditions for unlocking later jobs.</summary>
public sealed class SecondFeatureSettingData : DataParseAllDicAbstract<int, SecondFeatureSettingElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, setting => setting.jobId);

    public SecondFeatureSettingElement? Find(int jobId) => FindInternal(jobId);

    /// <summary>Conditions for unlocking a job, and for all jobs that must be mastered before it.</summary>
    public List<SecondFeatureSettingElement> FindNeedUnlockJobs(int jobId)
    {
        var found = new List<SecondFeatureSettingElement>();
        var way = new Stack<int>();
        Add(jobId);
        return found;

        void Add(int job)
        {
            if (way.Contains(job) || Find(job) is not { } setting)
                return;
            found.Add(setting);
            way.Push(job);
            setting.needMasterJobIDList.ForEach(Add);
            way.Pop();
        }
    }
}
