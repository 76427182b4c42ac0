namespace LocalServer;

// Doors of guild halls. Members may enter the hall. The master and deputies may also enter the copy of the hall in which they arrange the
// furniture.
public sealed partial class GuildHouses
{
    int Hall => Server.Tables.constData.guildRoomMapNo;
    int FurnishingHall => Server.Tables.constData.layoutMapNo;

    /// <summary>Whether a player is in the hall of their own guild. The NPC who manages the hall stands there.</summary>
    public bool IsInside(Player player) => _guilds.Of(player.Character) is { } guild && player.Field.No == Hall && player.Character.Copy == guild.Host;

    void AddDoors()
    {
        AddDoor(Hall, _guilds.Of);
        AddDoor(FurnishingHall, _guilds.LedBy);
        _guilds.Left += (_, character) =>
        {
            if (Server.World.Find(character.No) is { } player && (player.Field.No == Hall || player.Field.No == FurnishingHall))
                Travel.SendBack(player);
        };
    }

    // Looks up the guild on each visit, because players who have left it may no longer enter the hall.
    void AddDoor(int field, Func<Character, Guild?> find)
    {
        if (field > 0)
            Server.World.Copies.AddDoor(field, (player, _) => find(player.Character) is { House: not null } guild
                ? Server.World.Copies.Visit(guild.Host, field, character => find(character)?.No == guild.No) : null);
    }
}
