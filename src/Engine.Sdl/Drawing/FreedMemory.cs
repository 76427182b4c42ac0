using System.Runtime.InteropServices;

namespace Engine.Sdl;

/// <summary>
/// Keeps memory that native code frees, instead of returning it to the system at once. Without a graphics card, drawing frees and allocates
/// tens of megabytes in each frame.
/// </summary>
static partial class FreedMemory
{
    const int TrimThreshold = -1, MapThreshold = -3;
    const int Kept = 256 << 20, LargestKept = 30_000_000;

    static bool _isKept;

    /// <summary>
    /// Keeps freed memory from now on. Has an effect only with the usual C library of Linux; other systems do not need it.
    /// </summary>
    public static void Keep()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out var library) || !NativeLibrary.TryGetExport(library, "mallopt", out _))
            return;
        _isKept = true;
        _ = SetOption(TrimThreshold, Kept);
        _ = SetOption(MapThreshold, LargestKept);
    }

    /// <summary>Returns the memory kept so far to the system.</summary>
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
