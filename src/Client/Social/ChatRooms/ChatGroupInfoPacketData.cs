/// <summary>Description of a chat room.</summary>
public struct ChatGroupInfoPacketData
{
    public short dataVersion;
    public long groupNo;
    public int ownerCharacterNo;
    public string? ownerCharacterName;
    public int memberCount, memberMaxCount, wantedMemberCount;
    public string? comment;
    public int figthPowerMin, figthPowerMax;
    public bool isPasswordLock;
    public bool isRecruiting;

    internal void Body(Codec c)
    {
        c.I16(ref dataVersion);
        c.I64(ref groupNo);
        c.I32(ref ownerCharacterNo);
        c.Str16(ref ownerCharacterName);
        c.I32(ref memberCount);
        c.I32(ref memberMaxCount);
        c.I32(ref wantedMemberCount);
        c.Str16(ref comment);
        c.I32(ref figthPowerMin);
        c.I32(ref figthPowerMax);
        c.Bool(ref isPasswordLock);
        c.Bool(ref isRecruiting);
    }
}
