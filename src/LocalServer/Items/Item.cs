using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>An item or a stack of identical items, with all changes since the player received it.</summary>
public sealed class Item
{
    [JsonIgnore] public long Uid;

    /// <summary>
    /// ID of the character that owns the item; negative for a guild or the town, 0 while the item is attached to a letter.
    /// </summary>
    [JsonIgnore] public int Owner;

    /// <summary>The <see cref="InventoryType"/> of the inventory that contains the item.</summary>
    [JsonIgnore] public int Place;

    /// <summary>ID of the letter to which the item is attached; 0 for none.</summary>
    [JsonIgnore] public int Letter;

    public int No;
    public int Count = 1;
    public bool IsLocked;
    public DateTimeOffset GotAt;

    /// <summary>Price that the shop paid when the player sold the item. Set as long as the player can buy it back.</summary>
    public long SoldFor;
    public DateTimeOffset SoldAt;

    /// <summary>Cases in which the item takes effect without being worn, and its slot in each case.</summary>
    public Dictionary<InventoryType, int> Marks = [];

    /// <summary>Upgrade level, and experience towards the next one.</summary>
    public int Level = 1;
    public long Exp;

    public int Arousals;
    public int RefineLevel;

    /// <summary>Number of levels above the normal maximum, and experience towards the next one.</summary>
    public int LimitOverLevel;
    public long LimitOverExp;

    /// <summary>ID of the item that gave this gear its element; 0 for none.</summary>
    public int ElementItem;

    /// <summary>ID of the stone that temporarily strengthens the gear's element, and the time at which this ends.</summary>
    public int ElementStone;
    public DateTimeOffset RaisedUntil;

    /// <summary>Race of monsters against which the gear is strong; 0 for none.</summary>
    public int Race;

    /// <summary>End of the rental time; not set for owned items, or before a rented item is first put on.</summary>
    public DateTimeOffset HiredUntil;

    public int OpenSlots;

    /// <summary>Beads in the unlocked slots of the gear; null for an empty slot.</summary>
    public SlotContent?[] Slots = [];

    /// <summary>Level of the bead, and experience towards the next one; for beads that can grow.</summary>
    public int OrbLevel;
    public long OrbExp;

    /// <summary>Bonuses of this single item, in addition to those that all items of its kind have.</summary>
    public ItemOption[] Options = [];

    /// <summary>Position in a house or guild hall; null if the item is not placed there.</summary>
    public FurnitureSpot? Spot;

    /// <summary>
    /// ID of the character to which the item is bound, and ID of the character that may wear it below the required level; 0 for none.
    /// </summary>
    public int BoundTo, LiftedFor;

    /// <summary>Whether the item has no individual changes, so that any other item of its kind can replace it.</summary>
    [JsonIgnore]
    public bool IsPlain => this is
    {
        Level: <= 1, Exp: 0, Arousals: 0, RefineLevel: 0, LimitOverLevel: 0, LimitOverExp: 0, ElementItem: 0, Race: 0,
        OpenSlots: 0, OrbLevel: 0, OrbExp: 0, Options: [], BoundTo: 0, LiftedFor: 0,
    };
}

/// <summary>A bead in a slot. Beads that can grow keep their unique ID, level and experience; for others only the kind matters.</summary>
public sealed record SlotContent(int No, long Uid = 0, int OrbLevel = 0, long OrbExp = 0);

public readonly record struct ItemOption(InventoryListResponsePacket.RandomStatusType Kind, int Value);
