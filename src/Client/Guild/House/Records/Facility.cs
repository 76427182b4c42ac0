namespace GuildRoom;

/// <summary>Land that a guild can rent, with the guild's experience there.</summary>
public struct Facility
{
    /// <summary>Key in the table of land; 0 for none.</summary>
    public int id;
    public int exp;

    public readonly GuildRoomFacilityElement? facility_element => GlobalResources.instance.guildRoomFacilityData.Find(id);
}
