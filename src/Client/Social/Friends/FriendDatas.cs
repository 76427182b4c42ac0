using System.Runtime.CompilerServices;

/// <summary>The friend list, kept between two looks at it.</summary>
public sealed partial class FriendDatas
{
    const double UpdateInterval = 30;

    public List<FriendInfo> friendInfoList { get; } = [];
    public double lastUpdatedTime { get; set; }

    /// <summary>Somebody has just become a friend: the number of the character.</summary>
    public GameEvent<int> onBefriended { get; } = new();

    public FriendInfo[] friendInfos => [.. friendInfoList];
    public int FriendNum => friendInfoList.Count;

    /// <summary>Fetches the list; nothing to wait for when it is fresh.</summary>
    public TaskHandle? Update(bool forceUpdate)
    {
        if (!forceUpdate && Clock.Now - lastUpdatedTime < UpdateInterval)
            return null;
        return NetManager.inst.ExchangePacket<FriendInfoResponsePacket>(reply =>
        {
            friendInfoList.Clear();
            friendInfoList.AddRange(reply.infoS!);
            lastUpdatedTime = Clock.Now;
        }, new FriendInfoRequestPacket(request_login: true));
    }

    public void AddFriend(FriendInfo info)
    {
        if (!IsFriend(info.inCharaNo))
            friendInfoList.Add(info);
    }

    public bool IsFriend(int playerNo) => friendInfoList.Exists(friend => friend.inCharaNo == playerNo);
    public void DeleteFriend(int playerNo) => friendInfoList.RemoveAll(friend => friend.inCharaNo == playerNo);

    /// <summary>Forgets the list; the next look at it fetches it.</summary>
    public void ClearFriendList()
    {
        friendInfoList.Clear();
        lastUpdatedTime = double.NegativeInfinity;
    }

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => GameSystem.inst.friendDatas.ClearFriendList());
}
