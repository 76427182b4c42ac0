/// <summary>
/// Declares a table of fieldless records under int keys; Create ignores its bytes and returns
/// false.
/// </summary>
public sealed class MonsterCollectsData : DataParseAllDicAbstract<int, MonsterCollectsElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class MonsterCollectsElement;
