/// <summary>Table of example appearances for each job.</summary>
public sealed class JobExampleAvatarData : DataParseRecordDicAbstract<int, JobExampleAvatarElement>
{
    const int jobIdOffset = 10;
    const int BytesBeforeJob = 68;

    public override bool Create(byte[]? bytes) =>
        Create(null, bytes, ReadKey, ReadElement, example => KeyOf(example.jobId, example.avatarDisplay.sex_no));

    public JobExampleAvatarElement? Find(int jobId, int sexNo) => FindInternal(KeyOf(jobId, sexNo));

    static int KeyOf(int jobId, int sexNo) => jobId * jobIdOffset + sexNo;

    int ReadKey(BinaryStreamReader reader)
    {
        int job = reader.ReadByte();
        var sex = reader.ReadByte();
        if (revision >= 1)
        {
            reader.Skip(BytesBeforeJob);
            job = reader.ReadInt();
        }
        return KeyOf(job, sex);
    }
}
