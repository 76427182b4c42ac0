using System.Collections;
using static PlayerSort;

namespace Friend;

/// <summary>The players of a page, in the order that was chosen for them.</summary>
public abstract class PlayerListContent
{
    List<PlayerListData> players = [];
    PlayerListData[] sorted = [];

    public SortType CurrentSortID { get; private set; } = SortType.ENTRY;

    public int Count => sorted.Length;

    public PlayerListData this[int index] => sorted[index];

    /// <summary>Asks the server who they are now.</summary>
    public abstract IEnumerator UpdateInfo();

    public void Sort(SortType sortId)
    {
        CurrentSortID = sortId;
        sorted = [.. Shown(players)];
        Array.Sort(sorted, (a, b) => PlayerSort.Sort(sortId, a, b));
    }

    /// <summary>Leaves some out until the server is asked again.</summary>
    public void ExceptForAll(Predicate<PlayerListData> exclusionFunc) => Take(players.FindAll(player => !exclusionFunc(player)));

    protected void Take(List<PlayerListData> players)
    {
        this.players = players;
        Sort(CurrentSortID);
    }

    protected virtual IEnumerable<PlayerListData> Shown(List<PlayerListData> players) => players;
}
