using System.Diagnostics;

namespace Morvik;

/// <summary>Starts programs that lie in the same folder as this one.</summary>
static class Programs
{
    /// <summary>A program's start, in the way this one was started: as an executable, or by the installed runtime.</summary>
    public static ProcessStartInfo Named(string name, IEnumerable<string> words)
    {
        var host = Environment.ProcessPath!;
        var own = Path.Combine(AppContext.BaseDirectory, name);
        return Path.GetFileNameWithoutExtension(host) == "dotnet"
            ? new(host, [own + ".dll", .. words])
            : new(own + Path.GetExtension(host), words);
    }
}
