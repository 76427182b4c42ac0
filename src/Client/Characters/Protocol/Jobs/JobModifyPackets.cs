/// <summary>Selects which skill of a job the character keeps after changing to another job.</summary>
public sealed class JobModifyRequest(int job_no, int master_skillitem_no) : RequestPacket
{
    public int job_no = job_no, master_skillitem_no = master_skillitem_no;

    public override void Body(Codec c)
    {
        c.U8(ref job_no);
        c.I32(ref master_skillitem_no);
        c.I32(ref job_no);
    }
}

public sealed class JobModifyResponse : ResultResponsePacket;
