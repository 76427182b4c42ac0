using System.Collections;
using System.Runtime.CompilerServices;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

/// <summary>The friend list, kept between two looks at it.</summary>
public sealed class FriendDatas
{
    const double UpdateInterval = 30;

    public List<FriendInfo> friendInfoList { get; } = [];
    public double lastUpdatedTime { get; set; }

    /// <summary>Whether it may have changed in another game, while the line here was lost.</summary>
    public bool isOutdated { get; private set; }

    /// <summary>Somebody has just become a friend: the number of the character.</summary>
    public GameEvent<int> onBefriended { get; } = new();

    /// <summary>Whom the player has asked, and who has not answered yet.</summary>
    public HashSet<int> asked { get; } = [];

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

    /// <summary>Forgets the list; the next look at it fetches it.</summary>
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

    // Parting with a friend.

    /// <summary>Ends a friendship, if the player is sure.</summary>
    public IEnumerator RemoveTask(int playerNo, string name)
    {
        var isSure = false;
        var result = GAMEAPIRESULT_FAIL;
        name = Markup.Escape(name);
        yield return YesNoDialog.Create(isYes => isSure = isYes, GetStringTable(FriendRemoveUI1), GetStringTable(FriendRemoveUI2, name));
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
