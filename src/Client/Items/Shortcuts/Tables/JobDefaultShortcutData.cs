/// <summary>What lies on the bar after a change to a job. Job 0 holds what all jobs share.</summary>
public sealed class JobDefaultShortcutData : DataParseRecordListAbstract<int, JobDefaultShortcutElement>
{
    public override bool Create(byte[]? bytes) =>
        Create(null, bytes, reader => JobDefaultShortcutElement.ReadJob(reader, revision), ReadElement, row => row.jobId);

    public List<JobDefaultShortcutElement> Find(int jobId) => FindInternal(jobId);

    /// <summary>The job's own rows, and the shared ones where they leave room; none for a job without any.</summary>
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

    /// <summary>The job of a record. Old files have only its byte.</summary>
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
