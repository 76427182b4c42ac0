using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>An item or a stack of equal items, with all changes since the player got it.</summary>
public sealed class Item
{
    [JsonIgnore] public long Uid;

    /// <summary>Number of the character that owns the item; negative for a guild or the town, 0 while it lies in a letter.</summary>
    [JsonIgnore] public int Owner;

    /// <summary>The <see cref="InventoryType"/> of the store in which the item lies.</summary>
    [JsonIgnore] public int Place;

    /// <summary>Number of the letter in which the item lies; 0 for none.</summary>
    [JsonIgnore] public int Letter;

    public int No;
    public int Count = 1;
    public bool IsLocked;
    public DateTimeOffset GotAt;

    /// <summary>Price that the shop paid for a sold item, as long as it can be bought back.</summary>
    public long SoldFor;
    public DateTimeOffset SoldAt;

    /// <summary>Cases in which the item has its effect, with its place in each.</summary>
    public Dictionary<InventoryType, int> Marks = [];

    /// <summary>Level of upgrade, and experience towards the next one.</summary>
    public int Level = 1;
    public long Exp;

    public int Arousals;
    public int RefineLevel;

    /// <summary>Levels past the limit, and experience towards the next one.</summary>
    public int LimitOverLevel;
    public long LimitOverExp;

    /// <summary>Number of the item that gave this gear its element; 0 for none.</summary>
    public int ElementItem;

    /// <summary>The stone that raises the element for a while, and the end of its effect.</summary>
    public int ElementStone;
    public DateTimeOffset RaisedUntil;

    /// <summary>Race of monsters against which the gear is strong; 0 for none.</summary>
    public int Race;

    /// <summary>End of the hired time; not set for owned items, or before a hired item is first put on.</summary>
    public DateTimeOffset HiredUntil;

    public int OpenSlots;

    /// <summary>Contents of the open slots; null for an empty one.</summary>
    public SlotContent?[] Slots = [];

    /// <summary>Level of a bead that grows, and experience towards the next one.</summary>
    public int OrbLevel;
    public long OrbExp;

    /// <summary>Values of this single item, in addition to those of its kind.</summary>
    public ItemOption[] Options = [];

    /// <summary>Position in a home or hall; null if the item is not placed there.</summary>
    public FurnitureSpot? Spot;

    /// <summary>Character to which the item is bound, and the one that may wear it below its level; 0 for none.</summary>
    public int BoundTo, LiftedFor;

    /// <summary>Whether the item has no changes of its own, so that any other one of its kind can replace it.</summary>
    [JsonIgnore]
    public bool IsPlain => this is
    {
        Level: <= 1, Exp: 0, Arousals: 0, RefineLevel: 0, LimitOverLevel: 0, LimitOverExp: 0, ElementItem: 0, Race: 0,
        OpenSlots: 0, OrbLevel: 0, OrbExp: 0, Options: [], BoundTo: 0, LiftedFor: 0,
    };
}

/// <summary>A bead in a slot. Beads that grow keep their number and growth; for others only the kind matters.</summary>
public sealed record SlotContent(int No, long Uid = 0, int OrbLevel = 0, long OrbExp = 0);

public readonly record struct ItemOption(InventoryListResponsePacket.RandomStatusType Kind, int Value);
