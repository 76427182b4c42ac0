using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>An item, or a pile of equal ones, in somebody's bag or store, and what it has become since it was got.</summary>
public sealed class Item
{
    [JsonIgnore] public long Uid;

    /// <summary>The number of a character, or below zero that of a guild or of the town; 0 while it lies in a letter.</summary>
    [JsonIgnore] public int Owner;

    /// <summary>The <see cref="InventoryType"/> in which its owner has it.</summary>
    [JsonIgnore] public int Place;

    /// <summary>The number of the letter in which it lies; 0 for none.</summary>
    [JsonIgnore] public int Letter;

    public int No;
    public int Count = 1;
    public bool IsLocked;
    public DateTimeOffset GotAt;

    /// <summary>What the shop paid, as long as it can be bought back.</summary>
    public long SoldFor;
    public DateTimeOffset SoldAt;

    /// <summary>The case in which it counts, and its place there.</summary>
    public Dictionary<InventoryType, int> Marks = [];

    /// <summary>How far it was upgraded, and the experience that it has gathered on this level.</summary>
    public int Level = 1;
    public long Exp;

    public int Arousals;
    public int RefineLevel;

    /// <summary>How far it was brought past its last level.</summary>
    public int LimitOverLevel;
    public long LimitOverExp;

    /// <summary>The number of the item whose element lies on it, or 0.</summary>
    public int ElementItem;

    /// <summary>The stone that raises its element for a while, and how long.</summary>
    public int ElementStone;
    public DateTimeOffset RaisedUntil;

    /// <summary>The race of monsters against which it is strong, or 0.</summary>
    public int Race;

    /// <summary>When it goes back, if it is only hired and was put on.</summary>
    public DateTimeOffset HiredUntil;

    public int OpenSlots;

    /// <summary>What lies in the open slots, by their places; none in an empty one.</summary>
    public SlotContent?[] Slots = [];

    /// <summary>How far it has grown as a soul orb.</summary>
    public int OrbLevel;
    public long OrbExp;

    /// <summary>What it gives beside what all of its kind give.</summary>
    public ItemOption[] Options = [];

    /// <summary>Where it stands in a home; none as long as it does not.</summary>
    public FurnitureSpot? Spot;

    /// <summary>The character to whom it belongs for good, and the one who may wear it below its level; 0 for nobody.</summary>
    public int BoundTo, LiftedFor;

    /// <summary>Whether it is as it was got, so that any other of its kind can take its place.</summary>
    [JsonIgnore]
    public bool IsPlain => this is
    {
        Level: <= 1, Exp: 0, Arousals: 0, RefineLevel: 0, LimitOverLevel: 0, LimitOverExp: 0, ElementItem: 0, Race: 0,
        OpenSlots: 0, OrbLevel: 0, OrbExp: 0, Options: [], BoundTo: 0, LiftedFor: 0,
    };
}

/// <summary>What was set into a slot. An orb that grows keeps its own number and its growth; of others only the kind matters.</summary>
public sealed record SlotContent(int No, long Uid = 0, int OrbLevel = 0, long OrbExp = 0);

public readonly record struct ItemOption(InventoryListResponsePacket.RandomStatusType Kind, int Value);
