/// <summary>Table of dungeons that consist of several floors.</summary>
public sealed class ChallengeDungeonData : DungeonData
{
    public override bool Create(byte[]? bytes) => Create("ChallengeDungeon", bytes);

    public new ChallengeDungeonElement? Find(int id) => (ChallengeDungeonElement?)base.Find(id);
    public ChallengeDungeonElement? Find(Predicate<ChallengeDungeonElement> match) => values.Cast<ChallengeDungeonElement>().FirstOrDefault(dungeon => match(dungeon));
    public List<ChallengeDungeonElement> FindAll(Predicate<ChallengeDungeonElement> match) => [.. values.Cast<ChallengeDungeonElement>().Where(dungeon => match(dungeon))];

    protected override DungeonElement ReadElement(RecordCodec codec) => ReadDeclared<ChallengeDungeonElement>(codec);
}
