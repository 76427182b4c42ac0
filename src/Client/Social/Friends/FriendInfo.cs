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

    /// <summary>1 while the friend's character plays by itself.</summary>
    public byte autohunt_flag;
    public string? message;

    /// <summary>Where the friend's picture lies.</summary>
    public string? cdn_dir;
}
