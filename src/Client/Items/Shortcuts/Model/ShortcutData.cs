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

    public long itemUniqueID { get; private set; } = uniqueID;

    /// <summary>None until the bag says whether it is still there.</summary>
    public ItemInstance? itemInstance { get; private set; }

    public override ShortcutKind kind => ShortcutKind.Item;
    public override ShortCutDataType shortCutClassType => ShortCutDataType.ITEM;
    public override long uniqueId => itemUniqueID;

    public void SetItemInfo(ItemInstance info) => (itemInstance, itemUniqueID) = (info, info.uid);
}

public sealed class EmotionShortcutData(EmotionElement emotionEle) : ShortcutData
{
    public EmotionElement emotionEle { get; } = emotionEle;

    public override ShortcutKind kind => ShortcutKind.Emotion;
    public override ShortCutDataType shortCutClassType => ShortCutDataType.EMOTION;
    public override long uniqueId => emotionEle.emotion_no;
}
