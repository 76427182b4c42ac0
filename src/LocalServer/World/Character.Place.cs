namespace LocalServer;

public sealed partial class Character
{
    public int Field;
    public int Channel = 1;
    public Vector3 Position;
    public Vector3 Rotation;

    /// <summary>Which animal it rides; 0 while it walks.</summary>
    public int Mount;

    /// <summary>Where it returns to.</summary>
    public int HomeField, HomeEntrance;
}
