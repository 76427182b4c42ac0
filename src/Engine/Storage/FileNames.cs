using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// Rules for names and paths that come from servers. Servers may belong to strangers, who must not reach any other files of the player.
/// </summary>
public static partial class FileNames
{
    /// <summary>
    /// Returns the last part of a path as a file name that is valid on all systems. It never leads to another folder, as ".." would and, on
    /// Windows, "D:photos".
    /// </summary>
    public static string Of(string path) => Unusable.Replace(path[(path.LastIndexOfAny(['/', '\\']) + 1)..], "_");

    /// <summary>
    /// Whether a path stays inside its folder. Check this even if the file is only read: if a path begins with the name of another machine,
    /// Windows sends that machine the player's name and a hash of the password.
    /// </summary>
    public static bool StayInside(string path) => path.Split('/', '\\').All(name => Of(name) == name);

    // Signs that Windows does not allow in names, the names of its devices (in every folder, and with every extension), and names that mean
    // a folder.
    [GeneratedRegex("""["*:<>?|\x00-\x1F]|^(con(in\$|out\$)?|prn|aux|nul|(com|lpt)[0-9¹²³])(?= *(\.|$))|^[. ]*$""", RegexOptions.IgnoreCase)]
    static partial Regex Unusable { get; }
}
