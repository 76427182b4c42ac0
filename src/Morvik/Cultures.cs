using System.Runtime.InteropServices;

namespace Morvik;

/// <summary>How languages write numbers and dates. On Linux a library of the system knows it, which lean systems lack.</summary>
static class Cultures
{
    const int OldestVersion = 50, LatestVersion = 120;

    /// <summary>Lets the game and its server go on with plain numbers and dates where they would end without the library. Nothing may be written before.</summary>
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
