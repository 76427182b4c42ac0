namespace GuildRoom;

/// <summary>A piece of furniture, or one of the room's default coverings, such as the wallpaper. The ID 0 means an empty slot.</summary>
public sealed class Furniture
{
    /// <summary>ID of the kind of furniture. The corresponding item has the same ID.</summary>
    public int id;

    /// <summary>Unique ID of the piece of furniture; 0 for a default covering.</summary>
    public long uid;

    /// <summary>Furniture that stands on this piece of furniture.</summary>
    public readonly List<Accessory> accessorys = [];

    public FurnitureElement? furniture_element => GlobalResources.instance.furnitureData.Find(id);
    public ItemElement? item_element => GlobalResources.instance.itemData.Find(id);
    public int GetAccessoryCount() => accessorys.Count;
}

/// <summary>A piece of furniture that stands on another one.</summary>
public sealed class Accessory
{
    public Furniture furniture = new();

    /// <summary>Number of the slot on the piece of furniture below, starting at 1.</summary>
    public int placement_no;

    public long parent_uid;
    public int angle;
}

/// <summary>A row in the list of all furniture that a player or guild owns.</summary>
public sealed record FurniturePlaceInfo(Furniture furniture, bool is_arranged);
