/// <summary>
/// Create returns false without parsing, and the element type has no fields.
/// </summary>
public sealed class CrystalCaseSoulGemStatusAddData : DataParseAllDicAbstract<int, CrystalCaseSoulGemStatusAddElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class CrystalCaseSoulGemStatusAddElement;
