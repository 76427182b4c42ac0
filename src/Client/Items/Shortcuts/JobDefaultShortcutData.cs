/// <summary>What lies on the shortcut bar of each job at first. Job 0 holds what all jobs share.</summary>
public sealed class JobDefaultShortcutData : DataParseAllListAbstract<int, JobDefaultShortcutElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, row => row.jobId);

    public List<JobDefaultShortcutElement> Find(int jobId) => FindInternal(jobId);

    /// <summary>The bar after a change to a job: its own rows, and the shared ones where they leave room.</summary>
    public List<JobDefaultShortcutElement> GetJobChangeDefault(int jobId)
    {
        var own = Find(jobId);
        var shared = Find(0).Where(row => !own.Exists(other => other.position == row.position));
        return own.Count == 0 ? [] : [.. own, .. shared];
    }
}
