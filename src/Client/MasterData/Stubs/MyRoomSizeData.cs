/// <summary>
/// Declares a table whose Create loads nothing and whose Find gives null; its records read paths
/// and previews from furniture.
/// </summary>
public sealed class MyRoomSizeData : DataParseAllDicAbstract<int, MyRoomSizeElement>
{
    public override bool Create(byte[]? bytes) => false;

    public MyRoomSizeElement? Find(int id) => null;
}

public sealed class MyRoomSizeElement
{
    /// <summary>
    /// Null furniture, or furniture without a path, gives an empty string, not null.
    /// </summary>
    public string GetResourcePath(FurnitureElement? furniture) => furniture?.resource_path ?? "";

    public PreviewSettingElement? GetPreviewSetting(FurnitureElement? furniture) => furniture?.preview_element;
}
