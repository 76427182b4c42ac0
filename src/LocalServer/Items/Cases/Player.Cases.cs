namespace LocalServer;

public sealed partial class Player
{
    /// <summary>Whether the client has loaded the common case.</summary>
    public bool HasCaseOpen { get; set; }
}
