// Texts about battle royales that are not among the game's general texts (the `TableData` enum).
public static partial class StringTable
{
    public static string WatchRoyal = "";
    public static string OutOfRoyal = "", LastOutOfRoyal = "";
}
