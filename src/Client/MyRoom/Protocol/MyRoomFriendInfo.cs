/// <summary>A friend of the player. Depending on the request, the friend is a possible visitor or the owner of a house to visit.</summary>
public struct MyRoomFriendInfo
{
    public int characterNo, level, job_no, login_channel;
    public string? name;

    /// <summary>Whether the friend may enter the player's house.</summary>
    public bool enable;
    public bool login_flg;

    public readonly FriendInfo GetFriendInfo() => new()
    {
        inCharaNo = characterNo,
        inCharaName = name,
        inLevel = (short)level,
        inJobNo = (byte)job_no,
        inLogined = login_flg,
        login_channel = login_channel,
    };

    internal static void Body(Codec c, ref MyRoomFriendInfo friend)
    {
        c.I32(ref friend.characterNo);
        c.Str8(ref friend.name);
        c.I32(ref friend.level);
        c.I32(ref friend.job_no);
        c.Bool(ref friend.enable);
        c.Bool(ref friend.login_flg);
        c.I32(ref friend.login_channel);
    }
}
