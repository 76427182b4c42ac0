/// <summary>
/// Create reads no status additions for build levels; it returns false for any input.
/// </summary>
public sealed class CrystalCaseSoulGemBuildLvStatusAddData : DataParseAllDicAbstract<int, CrystalCaseSoulGemBuildLvStatusAddElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class CrystalCaseSoulGemBuildLvStatusAddElement;
