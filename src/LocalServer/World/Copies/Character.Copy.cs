namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Owner of the private copy in which the character is; null in public fields.</summary>
    public Owner? Copy;

    /// <summary>Place of the character before it entered a private copy.</summary>
    public Place? Before;
}
