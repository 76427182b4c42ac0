namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Whose copy of its field it is in; none where everybody is.</summary>
    public Owner? Copy;

    /// <summary>Where it was before it went into a private copy.</summary>
    public Place? Before;
}
