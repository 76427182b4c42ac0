using System.Globalization;
using System.Net.NetworkInformation;
using System.Reflection;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Abilities of the machine, such as battery, clipboard and dialogs. This base class has no battery, dialogs or browser; tests set its
/// values.
/// </summary>
public class Device
{
    /// <summary>The machine on which the game runs.</summary>
    public static Device Main { get; set; } = new();

    /// <summary>Version of the program, including the commit it was built from.</summary>
    public static string Version { get; } =
        typeof(Device).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion ?? "unknown";

    /// <summary>Raised when the system runs short of memory.</summary>
    public event Action? LowMemory;

    /// <summary>Raised when the player has changed to another keyboard layout.</summary>
    public event Action? KeyboardChanged;

    /// <summary>Charge of the battery from 0 to 1; -1 if there is no battery or its charge is unknown.</summary>
    public virtual float BatteryLevel { get; set; } = -1;

    /// <summary>Whether the battery is being charged.</summary>
    public virtual bool IsCharging { get; set; }

    /// <summary>Text of the system's clipboard, for copy and paste.</summary>
    public virtual string Clipboard { get; set; } = "";

    /// <summary>The player's language, with the country if it is known, such as "en-US".</summary>
    public virtual string Locale => CultureInfo.InstalledUICulture.Name is { Length: > 0 } name ? name : "en-US";

    /// <summary>Returns the key that the player's keyboard has at the position of the given key on an American keyboard.</summary>
    public virtual KeyCode KeyAt(KeyCode american) => american;

    /// <summary>Character on the key to the left of the 1, which differs between keyboards; null if that key prints nothing.</summary>
    public virtual string? SignBesideOne => null;

    /// <summary>Name and version of the operating system.</summary>
    public string SystemName => RuntimeInformation.OSDescription;

    /// <summary>Type of machine, without any information that would identify its owner.</summary>
    public string Model => $"Desktop {RuntimeInformation.OSArchitecture}";

    /// <summary>Whether the machine is connected to a network.</summary>
    public virtual bool HasNetwork => NetworkInterface.GetIsNetworkAvailable();

    /// <summary>
    /// Whether a server can be reached. The host can be given with or without a port. A server on this machine needs no network.
    /// </summary>
    public bool CanReach(string? host) => HasNetwork || Uri.TryCreate($"https://{host}", UriKind.Absolute, out var address) && address.IsLoopback;

    /// <summary>Free space in megabytes on the disk with the game's files.</summary>
    public virtual long FreeStorage => new DriveInfo(UserFolders.Data).AvailableFreeSpace >> 20;

    /// <summary>
    /// Opens a web page in the player's browser, or a new message in their mail program. All other kinds of address are refused, and during a
    /// visit everything but the visited world's pages: a new message could already contain any text and, in some programs, the player's files.
    /// </summary>
    public bool OpenAddress(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri)
            && (uri.Scheme == "mailto" ? HttpHosts.Visited is null : uri.Scheme is "https" or "http" && HttpHosts.Allows(uri)))
            return Launch((uri is { Scheme: "https", IsLoopback: true } ? HttpHosts.Resolve(uri) : uri).AbsoluteUri);
        Log.Warning("device", $"'{address}' was not opened: only https, http and mailto are, and during a visit only that world's pages.");
        return false;
    }

    /// <summary>
    /// Lets the player choose a file; the callback gets null if they choose none. Several file types are written as "png;jpg".
    /// </summary>
    public virtual void ChooseFile(string kind, string patterns, Action<string?> chosen) => chosen(null);

    /// <summary>Shows a message that the player has to close, for problems that the game's own windows cannot show.</summary>
    public virtual void ShowMessage(string title, string text) => Log.Info("device", $"{title}: {text}");

    /// <summary>Raises <see cref="LowMemory"/>.</summary>
    public void RaiseLowMemory() => LowMemory?.Invoke();

    /// <summary>Raises <see cref="KeyboardChanged"/>.</summary>
    public void RaiseKeyboardChanged() => KeyboardChanged?.Invoke();

    /// <summary>
    /// Frees memory that was only needed while loading. This happens little by little if the player would see the game stop for a moment,
    /// otherwise all at once.
    /// </summary>
    public virtual void GiveBackMemory(bool isSeen) { }

    protected virtual bool Launch(string address) => false;
}
