namespace GuildRoom;

/// <summary>A piece of furniture that somebody owns, or one of the coverings that every room has. Without a number it stands for none.</summary>
public sealed class Furniture
{
    /// <summary>Of its item and its kind.</summary>
    public int id;

    /// <summary>The thing's own number; 0 for the covering that comes with the room.</summary>
    public long uid;

    /// <summary>What stands on it.</summary>
    public readonly List<Accessory> accessorys = [];

    public FurnitureElement? furniture_element => GlobalResources.instance.furnitureData.Find(id);
    public ItemElement? item_element => GlobalResources.instance.itemData.Find(id);
    public int GetAccessoryCount() => accessorys.Count;
}

/// <summary>A piece that stands on another one.</summary>
public sealed class Accessory
{
    public Furniture furniture = new();

    /// <summary>On which of the other's places, counted from 1.</summary>
    public int placement_no;

    public long parent_uid;
    public int angle;
}

/// <summary>A piece in the list of all that somebody has.</summary>
public sealed record FurniturePlaceInfo(Furniture furniture, bool is_arranged);
