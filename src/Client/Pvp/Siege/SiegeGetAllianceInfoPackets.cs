/// <summary>Requests the data of an alliance; 0 stands for the alliance of the player's guild.</summary>
public sealed class SiegeGetAllianceInfoRequest(int alli_no) : RequestPacket
{
    public int alli_no = alli_no;

    public override void Body(Codec c) => c.I32(ref alli_no);
}

public sealed class SiegeGetAllianceInfoResponse : ResponsePacket
{
    public AllianceData info;

    public override void Body(Codec c)
    {
        c.I32(ref info.alli_no);
        c.I32(ref info.guild_no);
        c.Str8(ref info.guild_name);
        c.I32(ref info.recruting_flg);
        c.I32(ref info.alliance_cnt);
        c.I32(ref info.delete_flg);
        if (c.More(info.forts_type != 0))
            c.I32(ref info.forts_type);
    }
}
