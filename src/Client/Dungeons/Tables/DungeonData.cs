/// <summary>Table of one type of dungeon for which players can open rooms.</summary>
public abstract class DungeonData : DataParseAllDicAbstract<int, DungeonElement>
{
    public DungeonElement? Find(int id) => FindInternal(id);
    public DungeonElement? Find(Predicate<DungeonElement> match) => FindInternal(match);
    public List<DungeonElement> FindAll(Predicate<DungeonElement> match) => FindAllInternal(match);

    /// <param name="name">Name of the table in the translations.</param>
    /// <param name="bytes">Contents of the table's file.</param>
    protected bool Create(string name, byte[]? bytes) => Create(name, bytes, reader => reader.ReadInt(), ReadElement, dungeon => dungeon.id);

    protected abstract override DungeonElement ReadElement(RecordCodec codec);
}
