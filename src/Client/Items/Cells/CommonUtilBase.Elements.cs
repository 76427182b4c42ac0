// An element is stored as its kind, from fire 1 to dark 6, plus 10 for every level above the first.
public partial class CommonUtilBase
{
    private static readonly Color[] fixedElementColors =
        [new(0, 0, 0, 0), new(1, 0, 0), new(0, 1, 1), new(0, 1, 0), new(0.94f, 0.55f, 0.39f), new(0.9f, 0.9f, 0.8f), new(0.5f, 0.2f, 0.5f)];

    public static int GetElementTypeByBuff(int buffId) =>
        GlobalResources.instance.buffExData.Find(buffId) is { Count: > 0 } effects ? effects[0].effect_value : 0;

    /// <summary>The element that an item gives when it is put on another one.</summary>
    public static int GetElementTypeByBuffItem(int buffItemNo) =>
        GlobalResources.instance.itemData.Find(buffItemNo) is { } item ? GetElementTypeByBuff(item.generalValue1) : 0;

    /// <summary>The colour behind equipment whose element is its own.</summary>
    public static Color GetAstraElementColor(ItemElement item) =>
        GlobalResources.instance.itemElementFixEquipData.Find(item.itemNo) is { } row
        && GetElementTypeByBuff(row.buff_id) % 10 is >= 0 and var kind && kind < fixedElementColors.Length
            ? fixedElementColors[kind]
            : Color.White;
}
