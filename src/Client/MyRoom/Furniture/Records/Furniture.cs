namespace GuildRoom;

/// <summary>A piece of furniture, or one of the default coverings of a room. Without a number it stands for an empty place.</summary>
public sealed class Furniture
{
    /// <summary>Number of the kind of furniture, which is also that of its item.</summary>
    public int id;

    /// <summary>Unique number of the piece; 0 for a default covering.</summary>
    public long uid;

    /// <summary>Furniture that stands on this piece.</summary>
    public readonly List<Accessory> accessorys = [];

    public FurnitureElement? furniture_element => GlobalResources.instance.furnitureData.Find(id);
    public ItemElement? item_element => GlobalResources.instance.itemData.Find(id);
    public int GetAccessoryCount() => accessorys.Count;
}

/// <summary>A piece of furniture that stands on another one.</summary>
public sealed class Accessory
{
    public Furniture furniture = new();

    /// <summary>Number of the place on the other piece, from 1 on.</summary>
    public int placement_no;

    public long parent_uid;
    public int angle;
}

/// <summary>A row in the list of all furniture of an owner.</summary>
public sealed record FurniturePlaceInfo(Furniture furniture, bool is_arranged);
