using System.Diagnostics;

namespace Morvik;

/// <summary>Starts programs that are in the same folder as this one.</summary>
static class Programs
{
    /// <summary>
    /// Returns the start information of a program. It is started in the same way as this one: as an executable, or with the installed
    /// runtime.
    /// </summary>
    public static ProcessStartInfo Named(string name, IEnumerable<string> words)
    {
        var host = Environment.ProcessPath!;
        var own = Path.Combine(AppContext.BaseDirectory, name);
        return Path.GetFileNameWithoutExtension(host) == "dotnet"
            ? new(host, [own + ".dll", .. words])
            : new(own + Path.GetExtension(host), words);
    }
}
