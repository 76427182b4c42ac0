namespace GuildRoom;

/// <summary>Something that a guild can rent, and how far it has come with it.</summary>
public struct Facility
{
    /// <summary>0 for none.</summary>
    public int id;
    public int exp;

    public readonly GuildRoomFacilityElement? facility_element => GlobalResources.instance.guildRoomFacilityData.Find(id);
}
