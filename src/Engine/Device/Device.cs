using System.Globalization;
using System.Net.NetworkInformation;
using System.Reflection;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What the machine answers and does for the game. This one has no battery, dialogs or browser: a test sets the answers.</summary>
public class Device
{
    /// <summary>The machine on which the game runs.</summary>
    public static Device Main { get; set; } = new();

    /// <summary>The version of the program, with the state of the source it was built from.</summary>
    public static string Version { get; } =
        typeof(Device).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion ?? "unknown";

    /// <summary>Raised when the system runs out of memory and wants some back.</summary>
    public event Action? LowMemory;

    /// <summary>Charge from 0 to 1; -1 when there is no battery or it is unknown.</summary>
    public virtual float BatteryLevel { get; set; } = -1;

    /// <summary>Whether the battery is being charged.</summary>
    public virtual bool IsCharging { get; set; }

    /// <summary>The text that copy and paste exchange.</summary>
    public virtual string Clipboard { get; set; } = "";

    /// <summary>The player's language, with the country when it is known: "en-US".</summary>
    public virtual string Locale => CultureInfo.InstalledUICulture.Name is { Length: > 0 } name ? name : "en-US";

    /// <summary>What stands on the key that lies where an American keyboard has this one.</summary>
    public virtual KeyCode KeyAt(KeyCode american) => american;

    /// <summary>The sign on the key beside the 1, which has no number of its own on many keyboards; none if nothing stands there that it prints.</summary>
    public virtual string? SignBesideOne => null;

    /// <summary>Name and version of the operating system.</summary>
    public string SystemName => RuntimeInformation.OSDescription;

    /// <summary>What kind of machine it is; says nothing about its owner.</summary>
    public string Model => $"Desktop {RuntimeInformation.OSArchitecture}";

    /// <summary>Whether any network is connected.</summary>
    public virtual bool HasNetwork => NetworkInterface.GetIsNetworkAvailable();

    /// <summary>Whether a server can be asked, named by its host with or without a port. One on this machine needs no network.</summary>
    public bool CanReach(string? host) => HasNetwork || Uri.TryCreate($"https://{host}", UriKind.Absolute, out var address) && address.IsLoopback;

    /// <summary>Free megabytes where the game keeps its files.</summary>
    public virtual long FreeStorage => new DriveInfo(UserFolders.Data).AvailableFreeSpace >> 20;

    /// <summary>Opens a web page or a new mail in the player's own program; any other kind of address is refused.</summary>
    public bool OpenAddress(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "https" or "http" or "mailto")
            return Launch((uri is { Scheme: "https", IsLoopback: true } ? HttpHosts.Resolve(uri) : uri).AbsoluteUri);
        Log.Warning("device", $"The address '{address}' was not opened: only https, http and mailto are.");
        return false;
    }

    /// <summary>Lets the player choose a file; the answer is none when there is no choice. Patterns look like "png;jpg".</summary>
    public virtual void ChooseFile(string kind, string patterns, Action<string?> chosen) => chosen(null);

    /// <summary>Shows a message that the player has to close; for troubles outside the game's own windows.</summary>
    public virtual void ShowMessage(string title, string text) => Log.Info("device", $"{title}: {text}");

    /// <summary>Tells the game that memory is short.</summary>
    public void RaiseLowMemory() => LowMemory?.Invoke();

    /// <summary>
    /// Gives back to the system what loading left behind: all of it at once where nobody sees that the game stands still
    /// for a moment, else little by little.
    /// </summary>
    public virtual void GiveBackMemory(bool isSeen) { }

    protected virtual bool Launch(string address) => false;
}
