public struct FriendInfo
{
    public int inCharaNo;
    public string? inCharaName;
    public short inLevel;
    public int inJobNo;
    public byte inFriendly;
    public bool inLogined;
    public int login_channel;
    public DateTime login_date;

    /// <summary>1 if the friend's character is on auto-play, otherwise 0.</summary>
    public byte autohunt_flag;
    public string? message;

    /// <summary>Folder of the friend's profile picture on the picture server.</summary>
    public string? cdn_dir;
}
