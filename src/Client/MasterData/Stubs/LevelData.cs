/// <summary>
/// Loads no levels; Create returns false whatever bytes it is given.
/// </summary>
public sealed class LevelData : DataAbstract<LevelElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class LevelElement;
