// What battles of all against all say that has no key of its own.
public static partial class StringTable
{
    public static string WatchRoyal = "";
    public static string OutOfRoyal = "", LastOutOfRoyal = "";
}
