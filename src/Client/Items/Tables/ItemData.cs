public sealed partial class ItemData : DataParseRecordDicAbstract<int, ItemElement>
{
    public override bool Create(byte[]? bytes) => Create("Items", bytes, reader => reader.ReadInt(), ReadElement, item => item.itemNo);

    public bool IsExist(int itemNo) => FindInternal(itemNo) != null;
    public ItemElement? Find(Predicate<ItemElement> match) => FindInternal(match);
    public List<ItemElement> FindAll(Predicate<ItemElement> match) => FindAllInternal(match);

    /// <summary>The item of a number; a number that is no longer used leads to what replaced it.</summary>
    public ItemElement? Find(int itemNo, bool ignoreConvert = false)
    {
        if (itemNo < 1)
            return null;
        var item = FindInternal(itemNo);
        var conversions = GlobalResources.instance.itemGarbageConvertData;
        for (var steps = conversions.elementCount; item == null && !ignoreConvert && steps > 0; steps--)
        {
            if (conversions.Find(itemNo) is not { } conversion)
                return null;
            itemNo = conversion.convertItemNo;
            item = FindInternal(itemNo);
        }
        return item;
    }
}
