/// <summary>
/// Create parses nothing and Find gives null for every id.
/// </summary>
public sealed class FurnitureData : DataParseAllDicAbstract<int, FurnitureElement>
{
    public override bool Create(byte[]? bytes) => false;

    public FurnitureElement? Find(int id) => null;
}

public sealed class FurnitureElement : TableSetMember
{
    public string name = "", description = "", resource_path = "";
    public int preview_id;
    public int[] supportRoomIds = [];

    /// <summary>
    /// Looked up anew on each access, so tables must be set first.
    /// </summary>
    public PreviewSettingElement? preview_element => tables.previewSettingData.Find(preview_id);

    public string FullDescText() => description;

    /// <summary>
    /// Type 0 or an empty list passes; with [2, 3], type 3 passes and 4 fails.
    /// </summary>
    public bool CheckSupportRoomType(int typeId) => typeId == 0 || supportRoomIds.Length == 0 || supportRoomIds.Contains(typeId);
}
