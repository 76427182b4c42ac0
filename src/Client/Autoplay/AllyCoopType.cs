/// <summary>With whom auto-play stays together.</summary>
public enum AllyCoopType
{
    Party,
    RoomMember,
}
