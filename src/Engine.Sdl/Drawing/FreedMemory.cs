using System.Runtime.InteropServices;

namespace Engine.Sdl;

/// <summary>
/// What native code frees goes back to the system at once, unless told otherwise. A processor that draws frees and takes
/// tens of megabytes a frame.
/// </summary>
static partial class FreedMemory
{
    const int TrimThreshold = -1, MapThreshold = -3;
    const int Kept = 256 << 20, LargestKept = 30_000_000;

    static bool _isKept;

    /// <summary>Keeps it for the next frame. Only the usual C library of Linux needs that and knows how.</summary>
    public static void Keep()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out var library) || !NativeLibrary.TryGetExport(library, "mallopt", out _))
            return;
        _isKept = true;
        _ = SetOption(TrimThreshold, Kept);
        _ = SetOption(MapThreshold, LargestKept);
    }

    /// <summary>Gives back all of it once.</summary>
    public static void GiveBack()
    {
        if (_isKept)
            Trim(0);
    }

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint kept);

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
