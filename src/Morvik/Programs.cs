using System.Diagnostics;

namespace Morvik;

/// <summary>Starts the programs that lie beside this one.</summary>
static class Programs
{
    /// <summary>As this program was started: by itself, or by the runtime that developers have.</summary>
    public static ProcessStartInfo Named(string name, IEnumerable<string> words)
    {
        var host = Environment.ProcessPath!;
        var own = Path.Combine(AppContext.BaseDirectory, name);
        return Path.GetFileNameWithoutExtension(host) == "dotnet"
            ? new(host, [own + ".dll", .. words])
            : new(own + Path.GetExtension(host), words);
    }
}
