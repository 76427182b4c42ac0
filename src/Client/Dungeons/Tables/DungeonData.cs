/// <summary>Everything of one kind that can be opened as a room.</summary>
public abstract class DungeonData : DataParseAllDicAbstract<int, DungeonElement>
{
    public DungeonElement? Find(int id) => FindInternal(id);
    public DungeonElement? Find(Predicate<DungeonElement> match) => FindInternal(match);
    public List<DungeonElement> FindAll(Predicate<DungeonElement> match) => FindAllInternal(match);

    /// <param name="name">Under it the languages override the table's texts.</param>
    /// <param name="bytes">The file.</param>
    protected bool Create(string name, byte[]? bytes) => Create(name, bytes, reader => reader.ReadInt(), ReadElement, dungeon => dungeon.id);

    protected abstract override DungeonElement ReadElement(RecordCodec codec);
}
