/// <summary>Requests the channels (parallel copies) of a map.</summary>
public sealed class MobfieldInfoRequest(int? field_no) : RequestPacket
{
    public int? field_no = field_no;

    public override void Body(Codec c)
    {
        var number = field_no ?? 0;
        c.I32(ref number);
        field_no = number;
    }
}
