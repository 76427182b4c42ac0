/// <summary>Kinds of companions with whom auto-play stays together.</summary>
public enum AllyCoopType
{
    Party,
    RoomMember,
}
