namespace LocalServer;

/// <summary>A guild hall as a room that can be furnished. Its storage for furniture is unlimited.</summary>
sealed class GuildHall(Server server, Guild guild) : IFurnishedRoom
{
    readonly (int columns, int rows, float cell) _size = server.Tables.constData.guildRoomGridSize;

    public int Owner => guild.Owner;
    public InventoryType Layout => InventoryType.GUILD_ROOM_LAYOUT;
    public InventoryType Store => InventoryType.GUILD_FURNITURE;
    public int Columns => _size.columns;
    public int Rows => _size.rows;
    public int MostThings => server.Get<GuildHouses>().MostThings(guild.House!);

    public bool Takes(FurnitureElement kind) => true;
    public bool HasPlace(FurnitureData.PlacementCategory surface, int place) => server.Tables.furniturePlacementData.Find(place, surface) is not null;
}
