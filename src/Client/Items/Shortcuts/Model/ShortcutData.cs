using System.Globalization;

/// <summary>Contents of a slot on the shortcut bar. The base class represents an empty slot.</summary>
public class ShortcutData
{
    public virtual ShortcutKind kind => ShortcutKind.Non;
    public virtual ShortCutDataType shortCutClassType => ShortCutDataType.NONE;

    /// <summary>ID of the skill, item or gesture in the slot; 0 for an empty slot.</summary>
    public virtual long uniqueId => 0;

    /// <summary>Text in which the contents are saved on the device.</summary>
    public virtual string saveValue => uniqueId.ToString(CultureInfo.InvariantCulture);
}

public sealed class ItemShortcutData(long uniqueID) : ShortcutData
{
    public ItemShortcutData(ItemInstance info) : this(info.uid) => itemInstance = info;

    /// <summary>Unique ID of the stack. If the player currently has no such stack, it is the item ID as a negative number.</summary>
    public long itemUniqueID { get; private set; } = uniqueID;

    /// <summary>Item in the slot; null until the bag's contents confirm that the player still has it.</summary>
    public ItemInstance? itemInstance { get; private set; }

    /// <summary>Item ID, if any stack of the item can be used; otherwise 0.</summary>
    public int kindNo => itemUniqueID < 0 ? (int)-itemUniqueID : itemInstance is { element: { maxStack: > 1, itemNo: var no } } ? no : 0;

    public override ShortcutKind kind => ShortcutKind.Item;
    public override ShortCutDataType shortCutClassType => ShortCutDataType.ITEM;
    public override long uniqueId => itemUniqueID;

    // Stackable items are saved by item ID. The stack may be used up before the next map, but the item keeps its slot.
    public override string saveValue => (kindNo > 0 ? -kindNo : itemUniqueID).ToString(CultureInfo.InvariantCulture);

    public void SetItemInfo(ItemInstance info)
    {
        itemInstance = info;
        itemUniqueID = info.uid;
    }
}

public sealed class EmotionShortcutData(EmotionElement emotionEle) : ShortcutData
{
    public EmotionElement emotionEle { get; } = emotionEle;

    public override ShortcutKind kind => ShortcutKind.Emotion;
    public override ShortCutDataType shortCutClassType => ShortCutDataType.EMOTION;
    public override long uniqueId => emotionEle.emotion_no;
}
