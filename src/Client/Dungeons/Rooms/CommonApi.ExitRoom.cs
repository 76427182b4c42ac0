public partial class CommonApi
{
    /// <summary>Leaves the room in which the character is.</summary>
    public static void ExitRoomStart() => NotOpenYet.Tell("leaving a room");
}
