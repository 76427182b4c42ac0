namespace Engine.Tests;

/// <summary>A machine whose network and disk the test decides. It opens nothing, but notes what it should have opened.</summary>
public sealed class TestMachine : Device
{
    public bool IsOnline { get; set; } = true;

    /// <summary>Free space in megabytes.</summary>
    public long Storage { get; set; } = 10_000;

    public List<string> Opened { get; } = [];

    /// <summary>The file that the player chooses whenever he is asked for one.</summary>
    public string? Chosen { get; set; }

    /// <summary>What its player reads.</summary>
    public string Language { get; set; } = "en-US";

    /// <summary>What its keyboard has elsewhere than an American one.</summary>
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
