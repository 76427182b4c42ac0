/// <summary>
/// Create leaves its bytes unread and returns false, null or not.
/// </summary>
public sealed class CrystalCaseStatusAddData : DataParseAllDicAbstract<int, CrystalCaseStatusAddElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class CrystalCaseStatusAddElement;
