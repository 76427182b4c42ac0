using System.Globalization;
using System.Runtime.InteropServices;

namespace Morvik;

/// <summary>
/// Makes sure that numbers and dates can be formatted. On Linux, the formats of all languages come from a library that minimal systems
/// lack.
/// </summary>
static class Cultures
{
    const int OldestVersion = 50, LatestVersion = 120;

    /// <summary>
    /// Switches to neutral formats for numbers and dates if the system library is missing or the system's language is invalid, because the
    /// program would otherwise crash. To be called before the program writes any text.
    /// </summary>
    public static void Prepare()
    {
        if (OperatingSystem.IsLinux() && !HasLibrary())
        {
            Environment.SetEnvironmentVariable("DOTNET_SYSTEM_GLOBALIZATION_INVARIANT", "1");
            Environment.SetEnvironmentVariable("DOTNET_SYSTEM_GLOBALIZATION_PREDEFINED_CULTURES_ONLY", "0");
        }
        // With a setting such as LANG=UTF-8, .NET can only report the error if the language of its own messages is already known.
        CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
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
