using System.Globalization;

/// <summary>Contents of a slot on the bar. The base class stands for an empty slot.</summary>
public class ShortcutData
{
    public virtual ShortcutKind kind => ShortcutKind.Non;
    public virtual ShortCutDataType shortCutClassType => ShortCutDataType.NONE;

    /// <summary>Number by which the contents can be found again.</summary>
    public virtual long uniqueId => 0;

    /// <summary>Text by which the device saves the contents.</summary>
    public virtual string saveValue => uniqueId.ToString(CultureInfo.InvariantCulture);
}

public sealed class ItemShortcutData(long uniqueID) : ShortcutData
{
    public ItemShortcutData(ItemInstance info) : this(info.uid) => itemInstance = info;

    /// <summary>Unique number of the stack. If the player has none now, it is the negative number of the item.</summary>
    public long itemUniqueID { get; private set; } = uniqueID;

    /// <summary>Item in the slot; null until the bag confirms that it still exists.</summary>
    public ItemInstance? itemInstance { get; private set; }

    /// <summary>Number of the item if any stack of it will do; otherwise 0.</summary>
    public int kindNo => itemUniqueID < 0 ? (int)-itemUniqueID : itemInstance is { element: { maxStack: > 1, itemNo: var no } } ? no : 0;

    public override ShortcutKind kind => ShortcutKind.Item;
    public override ShortCutDataType shortCutClassType => ShortCutDataType.ITEM;
    public override long uniqueId => itemUniqueID;

    // Items that stack are saved by their kind. The stack may be gone by the next field, but the item keeps its slot.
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
