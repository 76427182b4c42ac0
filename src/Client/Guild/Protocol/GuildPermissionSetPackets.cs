public sealed class GuildPermissionSetRequest(int charactor_no, bool scout_permission, bool garage_permission) : RequestPacket
{
    public int charactor_no = charactor_no;
    public bool scout_permission = scout_permission;
    public bool garage_permission = garage_permission;

    public override void Body(Codec c)
    {
        c.I32(ref charactor_no);
        c.Bool(ref scout_permission);
        c.Bool(ref garage_permission);
    }
}

public sealed class GuildPermissionSetRespons : ResultResponsePacket;
