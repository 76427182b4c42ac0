/// <summary>
/// Declares an int-keyed list table with fieldless records; Create reads nothing and returns false.
/// </summary>
public sealed class NPCFilterData : DataParseAllListAbstract<int, NPCFilterElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class NPCFilterElement;
