/*
 * Supplies the players for the friend, block list and search pages. Each UpdateInfo waits for its
 * data, converts it and passes it to Take. The search narrows its players in two steps: UpdateInfo
 * drops some before Take, while the keyword acts only in Shown and so needs no new request.
 */
using System.Collections;

namespace Friend;

public sealed class FriendListContent : PlayerListContent
{
    public override IEnumerator UpdateInfo()
    {
        var friends = GameSystem.inst.friendDatas;
        yield return friends.Update(forceUpdate: true);
        Take(PlayerListData.Convert(friends.friendInfos));
    }

    /// <summary>
    /// UpdateInfo takes all friends again, including those online, so this has to be called after
    /// each update.
    /// </summary>
    public void ExceptForLoginFriend() => ExceptForAll(friend => friend.inLogined);
}

public sealed class BlackListContent : PlayerListContent
{
    public override IEnumerator UpdateInfo()
    {
        var list = GameSystem.inst.blackListDatas;
        yield return list.GetBlackListInfo();
        Take(PlayerListData.Convert(list.BlackList ?? []));
    }
}

/// <summary>Players near the player's character.</summary>
/// <param name="ignoreAlreadyFriend">Whether to leave out friends.</param>
public sealed class FriendSearchContent(bool ignoreAlreadyFriend) : PlayerListContent
{
    string keyword = "";

    /// <summary>Text for an empty list. Players who are left out may still stand beside the character.</summary>
    public string noneText => keyword.Length > 0 ? StringTable.NobodyListedHasThatName
        : ignoreAlreadyFriend ? StringTable.NobodyNewIsNear
        : StringTable.GetStringTable(StringTable.TableData.FriendSearchUI7);

    public override IEnumerator UpdateInfo()
    {
        var friends = GameSystem.inst.friendDatas;
        var blackList = GameSystem.inst.blackListDatas;
        // Comes before the filter below, because IsFriend should judge by the current friends.
        yield return friends.Update(forceUpdate: true);
        // Starts empty, so without a reply the page shows nobody rather than players who were near
        // earlier.
        NearCharacterInfoResponse.NearCharacterInfo[] near = [];
        yield return CommonApi.NearCharacterListStart(players => near = players);
        Take(PlayerListData.Convert(near.Where(player => !IsStaff(player.name!) && !blackList.Contains(player.player_no)
            && !(ignoreAlreadyFriend && friends.IsFriend(player.player_no)))));
    }

    /// <summary>Shows only players whose name contains the keyword.</summary>
    public void FilterdCharacterList(string keyword)
    {
        // Has to be stored before Sort, which builds the shown list again in the order already
        // chosen.
        this.keyword = keyword;
        Sort(CurrentSortID);
    }

    protected override IEnumerable<PlayerListData> Shown(List<PlayerListData> players) => players.Where(player => keyword.IsFoundIn(player.inCharaName));

    /// <summary>
    /// The comparison is exact, so the normal and the full-width letters need a check each. Any
    /// name that begins this way counts, such as "GMax", but "gmax" does not.
    /// </summary>
    static bool IsStaff(string name) => name.StartsWith("GM", StringComparison.Ordinal) || name.StartsWith("ＧＭ", StringComparison.Ordinal);
}
