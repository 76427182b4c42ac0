public sealed class ChatGroupListRequest(string searchComment) : RequestPacket
{
    public string? searchComment = searchComment;

    public override void Body(Codec c) => c.Str16(ref searchComment);
}

/// <summary>Creates a chat room. The maximum number of members includes the room's leader.</summary>
public sealed class ChatGroupCreateRequest(string comment, string password, int fightPowerMin, int fightPowerMax, int wantedMemberNum) : RequestPacket
{
    public string? comment = comment, password = password;
    public int fightPowerMin = fightPowerMin, fightPowerMax = fightPowerMax, wantedMemberNum = wantedMemberNum;

    public override void Body(Codec c)
    {
        c.Str16(ref comment);
        c.Str16(ref password);
        c.I32(ref fightPowerMin);
        c.I32(ref fightPowerMax);
        c.I32(ref wantedMemberNum);
    }
}

public sealed class ChatGroupChangeInfoRequest() : ChatGroupRequest(0)
{
    public string? comment = "", password = "";
    public bool isChangePassword, isReqruiting;
    public int fightPowerMin, fightPowerMax, wantedMembers;

    public override void Body(Codec c)
    {
        base.Body(c);
        c.Str16(ref comment);
        c.Bool(ref isChangePassword);
        c.Str16(ref password);
        c.I32(ref fightPowerMin);
        c.I32(ref fightPowerMax);
        c.I32(ref wantedMembers);
        c.Bool(ref isReqruiting);
    }
}
