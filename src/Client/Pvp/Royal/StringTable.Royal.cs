// Texts about battle royales. Their IDs are not in the TableData enum.
public static partial class StringTable
{
    public static string WatchRoyal = "";
    public static string OutOfRoyal = "", LastOutOfRoyal = "";
}
