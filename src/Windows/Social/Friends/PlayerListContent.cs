using System.Collections;
using static PlayerSort;

namespace Friend;

/// <summary>Base class of lists of players, sorted in the chosen order.</summary>
public abstract class PlayerListContent
{
    List<PlayerListData> players = [];
    PlayerListData[] sorted = [];

    public SortType CurrentSortID { get; private set; } = SortType.ENTRY;

    public int Count => sorted.Length;

    public PlayerListData this[int index] => sorted[index];

    /// <summary>Loads the players from the server.</summary>
    public abstract IEnumerator UpdateInfo();

    public void Sort(SortType sortId)
    {
        CurrentSortID = sortId;
        sorted = [.. Shown(players)];
        Array.Sort(sorted, (a, b) => PlayerSort.Sort(sortId, a, b));
    }

    /// <summary>Removes all players that match the filter, until the list is loaded again.</summary>
    public void ExceptForAll(Predicate<PlayerListData> exclusionFunc) => Take(players.FindAll(player => !exclusionFunc(player)));

    protected void Take(List<PlayerListData> players)
    {
        this.players = players;
        Sort(CurrentSortID);
    }

    protected virtual IEnumerable<PlayerListData> Shown(List<PlayerListData> players) => players;
}
