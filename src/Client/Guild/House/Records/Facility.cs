namespace GuildRoom;

/// <summary>A kind of land that a guild can rent, with the guild's experience with it.</summary>
public struct Facility
{
    /// <summary>Key of the land in the table of land; 0 for none.</summary>
    public int id;
    public int exp;

    public readonly GuildRoomFacilityElement? facility_element => GlobalResources.instance.guildRoomFacilityData.Find(id);
}
