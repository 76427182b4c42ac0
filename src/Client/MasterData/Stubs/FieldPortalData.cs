/// <summary>
/// Parses no portals, because Create returns false for any input.
/// </summary>
public sealed class FieldPortalData : DataParseAllListAbstract<int, FieldPortalElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class FieldPortalElement;
