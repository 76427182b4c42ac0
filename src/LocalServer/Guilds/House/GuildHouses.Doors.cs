namespace LocalServer;

// Members go in and out of their hall, and those who lead them also where it is furnished.
public sealed partial class GuildHouses
{
    int Hall => Server.Tables.constData.guildRoomMapNo;
    int FurnishingHall => Server.Tables.constData.layoutMapNo;

    /// <summary>Whether a player is in the hall of his guild, where its steward is.</summary>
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

    // Former members lose the hall soon.
    void AddDoor(int field, Func<Character, Guild?> find)
    {
        if (field > 0)
            Server.World.Copies.AddDoor(field, (player, _) => find(player.Character) is { House: not null } guild
                ? Server.World.Copies.Visit(guild.Host, field, character => find(character)?.No == guild.No) : null);
    }
}
