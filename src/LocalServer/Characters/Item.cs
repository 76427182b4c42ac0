using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>An item, or a pile of equal ones, in somebody's bag or store.</summary>
public sealed class Item
{
    [JsonIgnore] public long Uid;
    [JsonIgnore] public int Owner;
    [JsonIgnore] public int Place;

    public int No;
    public int Count = 1;
    public bool IsLocked;

    /// <summary>What the shop paid, as long as it can be bought back.</summary>
    public long SoldFor;
    public DateTimeOffset SoldAt;

    /// <summary>The cases in which an item of the common case counts, and its slot there.</summary>
    public Dictionary<InventoryType, int> Marks = [];
}
