namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Whether it has ever been the last one to stand.</summary>
    public bool HasPotLid;
}
