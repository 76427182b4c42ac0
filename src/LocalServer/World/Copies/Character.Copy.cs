namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Owner of the private map copy that the character is in; null in public maps.</summary>
    public Owner? Copy;

    /// <summary>Position of the character before it entered a private map copy.</summary>
    public Place? Before;
}
