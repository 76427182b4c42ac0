namespace GELM.Preview;

/// <summary>Name, description and model of an object that is for sale or in storage.</summary>
public interface StatusPreviewInfo
{
    string title_text { get; }
    string status_text { get; }
    IPreviewStarter preview_starter { get; }
}

public sealed class FurnitureStatusPreveiwInfo : StatusPreviewInfo
{
    readonly PreviewStarterAssetBundle m_preview_starter = new();

    public string title_text { get; } = "";
    public string status_text { get; } = "";
    public IPreviewStarter preview_starter => m_preview_starter;

    public FurnitureStatusPreveiwInfo(int id)
    {
        if (GlobalResources.instance.furnitureData.Find(id) is not { } furniture)
            return;
        title_text = furniture.name;
        status_text = furniture.FullDescText();
        m_preview_starter.resource_path = furniture.resource_path;
        m_preview_starter.change_preview_shader = false;
        m_preview_starter.previewSettingElement = furniture.preview_element;
    }
}

/// <summary>Preview of furniture. Wallpapers, floors and ceilings look different in rooms of different sizes.</summary>
public sealed class MyRoomFurnitureStatusPreveiwInfo : StatusPreviewInfo
{
    readonly PreviewStarterAssetBundle m_preview_starter = new();

    public string title_text { get; } = "";
    public string status_text { get; } = "";
    public IPreviewStarter preview_starter => m_preview_starter;

    /// <summary>Creates the preview. If the room size is 0, the smallest size for which the furniture is made is used.</summary>
    public MyRoomFurnitureStatusPreveiwInfo(int furniture_id, int myroom_size_id)
    {
        var tables = GlobalResources.instance;
        if (tables.furnitureData.Find(furniture_id) is not { } furniture)
            return;
        if (myroom_size_id == 0)
            myroom_size_id = tables.myRoomTypeData.values.Where(type => furniture.CheckSupportRoomType(type.myroom_type_id))
                .MinBy(type => type.myroom_type_id)?.room_size_id ?? 0;
        var size = tables.myRoomSizeData.Find(myroom_size_id);
        title_text = furniture.name;
        status_text = furniture.FullDescText();
        m_preview_starter.resource_path = GetResourcePath(furniture, size) ?? "";
        m_preview_starter.change_preview_shader = false;
        m_preview_starter.previewSettingElement = size is null ? furniture.preview_element : size.GetPreviewSetting(furniture);
    }

    public static string? GetResourcePath(FurnitureElement? furniture, MyRoomSizeElement? size) =>
        furniture is null || size is null ? furniture?.resource_path : size.GetResourcePath(furniture);
}
