public abstract class DungeonData : DataParseAllDicAbstract<int, DungeonElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class DungeonElement;
