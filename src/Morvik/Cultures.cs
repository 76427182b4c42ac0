using System.Runtime.InteropServices;

namespace Morvik;

/// <summary>Formats of numbers and dates in each language. On Linux they come from a system library, which small systems lack.</summary>
static class Cultures
{
    const int OldestVersion = 50, LatestVersion = 120;

    /// <summary>
    /// Falls back to plain numbers and dates if that library is missing; the program would end without this. To be called before anything
    /// is written.
    /// </summary>
    public static void Prepare()
    {
        if (!OperatingSystem.IsLinux() || HasLibrary())
            return;
        Environment.SetEnvironmentVariable("DOTNET_SYSTEM_GLOBALIZATION_INVARIANT", "1");
        Environment.SetEnvironmentVariable("DOTNET_SYSTEM_GLOBALIZATION_PREDEFINED_CULTURES_ONLY", "0");
    }

    static bool HasLibrary()
    {
        for (var version = OldestVersion; version <= LatestVersion; version++)
        {
            if (NativeLibrary.TryLoad($"libicuuc.so.{version}", out _))
                return true;
        }
        return false;
    }
}
