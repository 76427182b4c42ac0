/// <summary>Skills that each job has from the beginning.</summary>
public sealed class JobDefaultSkillData : DataParseRecordListAbstract<int, JobDefaultSkillElement>
{
    public override bool Create(byte[]? bytes) =>
        Create(null, bytes, reader => JobDefaultSkillElement.ReadJob(reader, revision), ReadElement, skill => skill.jobId);

    public List<int> Find(int jobId) => FindInternal(jobId).ConvertAll(skill => skill.skillId);
}

/// <summary>Skills that are shown in the preview of a job.</summary>
public sealed class JobPreviewSkillData : DataParseRecordListAbstract<int, JobDefaultSkillElement>
{
    public override bool Create(byte[]? bytes) =>
        Create(null, bytes, reader => JobDefaultSkillElement.ReadJob(reader, revision), ReadElement, skill => skill.jobId);

    public List<int> Find(int jobId) => FindInternal(jobId).ConvertAll(skill => skill.skillId);
}

public sealed class JobDefaultSkillElement : ITableRecord
{
    public int jobId, skillId;

    /// <summary>Reads the job ID of a record. In old files it has only one byte.</summary>
    internal static int ReadJob(BinaryStreamReader reader, int revision)
    {
        var old = reader.ReadByte();
        if (revision < 1)
            return old;
        reader.ReadInt();
        return reader.ReadInt();
    }

    public void Fields(RecordCodec c)
    {
        byte old = 0;
        c.U8(ref old, name: "#oldJobId");
        c.I32(ref skillId, "SkillItems");
        jobId = old;
        if (c.revision >= 1)
            c.I32(ref jobId, "Features");
    }
}
