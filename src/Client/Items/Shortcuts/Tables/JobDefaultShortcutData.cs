/// <summary>Table of the shortcut bars for characters that have changed their job. The rows of job 0 apply to all jobs.</summary>
public sealed class JobDefaultShortcutData : DataParseRecordListAbstract<int, JobDefaultShortcutElement>
{
    public override bool Create(byte[]? bytes) =>
        Create(null, bytes, reader => JobDefaultShortcutElement.ReadJob(reader, revision), ReadElement, row => row.jobId);

    public List<JobDefaultShortcutElement> Find(int jobId) => FindInternal(jobId);

    /// <summary>
    /// Rows for a job: the job's own ones, and common rows for slots that are still free. Empty if the job has no rows of its own.
    /// </summary>
    public List<JobDefaultShortcutElement> GetJobChangeDefault(int jobId)
    {
        var own = Find(jobId);
        if (own.Count == 0)
            return [];
        var shared = Find(0).ToList();
        foreach (var row in own)
        {
            var taken = shared.FindIndex(other => (other.pageIndex, other.slotIndex) == (row.pageIndex, row.slotIndex));
            if (taken >= 0)
                shared.RemoveAt(taken);
        }
        return [.. own, .. shared];
    }
}

public sealed class JobDefaultShortcutElement : ShortcutRow
{
    const int BytesBetweenKeys = 6;

    public int jobId;

    /// <summary>Reads the job ID of a record. Old files store it in a single byte.</summary>
    internal static int ReadJob(BinaryStreamReader reader, int revision)
    {
        var old = reader.ReadByte();
        if (revision < 1)
            return old;
        reader.Skip(BytesBetweenKeys);
        return reader.ReadInt();
    }

    public override void Fields(RecordCodec c)
    {
        byte old = 0;
        c.U8(ref old, name: "#oldJobId");
        jobId = c.revision < 1 ? old : jobId;
        base.Fields(c);
        if (c.revision >= 1)
            c.I32(ref jobId, "Features");
    }
}
