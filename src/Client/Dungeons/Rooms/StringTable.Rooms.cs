// What rooms say that has no key of its own.
public static partial class StringTable
{
    /// <summary>Told to whoever lost the line in a room and came back too late.</summary>
    public static string RoomWentOn = "";
}
