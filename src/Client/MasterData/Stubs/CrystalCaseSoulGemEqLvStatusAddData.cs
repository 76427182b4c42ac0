/// <summary>
/// Loads no status additions: Create returns false and ignores the bytes.
/// </summary>
public sealed class CrystalCaseSoulGemEqLvStatusAddData : DataParseAllDicAbstract<int, CrystalCaseSoulGemEqLvStatusAddElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class CrystalCaseSoulGemEqLvStatusAddElement;
