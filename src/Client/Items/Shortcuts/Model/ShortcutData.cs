using System.Globalization;

/// <summary>What lies in a slot. By itself it stands for nothing.</summary>
public class ShortcutData
{
    public virtual ShortcutKind kind => ShortcutKind.Non;
    public virtual ShortCutDataType shortCutClassType => ShortCutDataType.NONE;

    /// <summary>The number by which it is found again.</summary>
    public virtual long uniqueId => 0;

    /// <summary>The same as the device stores it.</summary>
    public virtual string saveValue => uniqueId.ToString(CultureInfo.InvariantCulture);
}

public sealed class ItemShortcutData(long uniqueID) : ShortcutData
{
    public ItemShortcutData(ItemInstance info) : this(info.uid) => itemInstance = info;

    /// <summary>The pile; below zero the number of an item of which there is none now.</summary>
    public long itemUniqueID { get; private set; } = uniqueID;

    /// <summary>None until the bag says whether it is still there.</summary>
    public ItemInstance? itemInstance { get; private set; }

    /// <summary>The number of an item of which any pile will do, or 0.</summary>
    public int kindNo => itemUniqueID < 0 ? (int)-itemUniqueID : itemInstance is { element: { maxStack: > 1, itemNo: var no } } ? no : 0;

    public override ShortcutKind kind => ShortcutKind.Item;
    public override ShortCutDataType shortCutClassType => ShortCutDataType.ITEM;
    public override long uniqueId => itemUniqueID;

    // The pile may be gone by the next field, and the item keeps its slot.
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
