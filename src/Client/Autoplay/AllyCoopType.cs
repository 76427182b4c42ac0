/// <summary>Types of companions near whom the character stays during auto-play.</summary>
public enum AllyCoopType
{
    Party,
    RoomMember,
}
