public sealed class JobChangeRequest(int job_no) : RequestPacket
{
    public int job_no = job_no;

    public override void Body(Codec c) => c.I32(ref job_no);
}

public sealed class JobChangeRespons : ResponsePacket
{
    public ServerApiResult result;

    /// <summary>Not 0 if equipment was taken off because the new job cannot wear it.</summary>
    public int takeOff;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        if (c.More(takeOff != 0))
            c.I32(ref takeOff);
    }
}
