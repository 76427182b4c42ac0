/// <summary>
/// Declares a table without a key type; Create ignores its input and returns false.
/// </summary>
public sealed class SiegeTimeTableData : DataAbstract<SiegeTimeTableElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class SiegeTimeTableElement;
