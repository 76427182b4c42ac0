// Texts about battles of all against all that the TableData enum does not list.
public static partial class StringTable
{
    public static string WatchRoyal = "";
    public static string OutOfRoyal = "", LastOutOfRoyal = "";
}
