using System.Collections;
using System.Runtime.CompilerServices;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

/// <summary>The player's friend list, cached for some seconds.</summary>
public sealed class FriendDatas
{
    const double UpdateInterval = 30;

    public List<FriendInfo> friendInfoList { get; } = [];
    public double lastUpdatedTime { get; set; }

    /// <summary>
    /// Whether the friend list may be outdated, because the player may have changed it in a second instance of the game while the
    /// connection was lost.
    /// </summary>
    public bool isOutdated { get; private set; }

    /// <summary>Raised with the character ID of a new friend.</summary>
    public GameEvent<int> onBefriended { get; } = new();

    /// <summary>IDs of the players who have not yet answered the player's friend request.</summary>
    public HashSet<int> asked { get; } = [];

    public FriendInfo[] friendInfos => [.. friendInfoList];
    public int FriendNum => friendInfoList.Count;

    /// <summary>Requests the friend list from the server. Returns null if the cached list is still fresh.</summary>
    public TaskHandle? Update(bool forceUpdate)
    {
        if (!forceUpdate && Clock.Now - lastUpdatedTime < UpdateInterval)
            return null;
        return NetManager.inst.ExchangePacket<FriendInfoResponsePacket>(reply =>
        {
            friendInfoList.Clear();
            friendInfoList.AddRange(reply.infoS!);
            lastUpdatedTime = Clock.Now;
            isOutdated = false;
        }, new FriendInfoRequestPacket(request_login: true));
    }

    public void AddFriend(FriendInfo info)
    {
        if (!IsFriend(info.inCharaNo))
            friendInfoList.Add(info);
    }

    public bool IsFriend(int playerNo) => friendInfoList.Exists(friend => friend.inCharaNo == playerNo);
    public void DeleteFriend(int playerNo) => friendInfoList.RemoveAll(friend => friend.inCharaNo == playerNo);

    /// <summary>Clears the cached friend list. It is requested again when needed.</summary>
    public void ClearFriendList()
    {
        friendInfoList.Clear();
        asked.Clear();
        lastUpdatedTime = double.NegativeInfinity;
    }

    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.CharacterLeft.Add(() => GameSystem.inst.friendDatas.ClearFriendList());
        NetManager.Interrupted += () => GameSystem.inst?.friendDatas.isOutdated = true;
    }

    // Removing friends.

    /// <summary>Removes a player from the friend list, after a confirmation.</summary>
    public IEnumerator RemoveTask(int playerNo, string name)
    {
        var isSure = false;
        var result = GAMEAPIRESULT_FAIL;
        name = Markup.Escape(name);
        yield return YesNoDialog.Create(isYes => isSure = isYes, GetStringTable(FriendRemoveUI1), GetStringTable(FriendRemoveUI2, name)).ForGood();
        if (!isSure)
            yield break;
        yield return CommonUtilBase.WhileConnecting(CommonApi.DelFriend(answer => result = answer, playerNo));
        var isDone = result == GAMEAPIRESULT_OK;
        if (isDone)
        {
            DeleteFriend(playerNo);
            SceneManager.opcManager.GetOPCByPlayerNo(playerNo)?.UpdateGraphicsQualityByOptionSetting();
        }
        yield return OkDialog.Tell(isDone ? FriendRemoveUI1 : FriendRemoveUI6, isDone ? FriendRemoveUI5 : FriendRemoveUI7, name);
    }
}
