namespace Engine.Tests;

/// <summary>
/// A simulated device whose network and disk the test controls. It does not start other programs, but records which ones it would have
/// started.
/// </summary>
public sealed class TestMachine : Device
{
    public bool IsOnline { get; set; } = true;

    /// <summary>Free space on the disk in megabytes.</summary>
    public long Storage { get; set; } = 10_000;

    public List<string> Opened { get; } = [];

    /// <summary>File that the player chooses whenever the game asks for one.</summary>
    public string? Chosen { get; set; }

    /// <summary>Language of the machine.</summary>
    public string Language { get; set; } = "en-US";

    /// <summary>Keys whose labels differ from an American keyboard.</summary>
    public Dictionary<KeyCode, KeyCode> Keys { get; } = [];

    public override string Locale => Language;
    public override bool HasNetwork => IsOnline;
    public override long FreeStorage => Storage;

    public override KeyCode KeyAt(KeyCode american) => Keys.GetValueOrDefault(american, american);

    public override void ChooseFile(string kind, string patterns, Action<string?> chosen) => chosen(Chosen);

    protected override bool Launch(string address)
    {
        Opened.Add(address);
        return true;
    }
}
