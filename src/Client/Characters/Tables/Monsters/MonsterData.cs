public sealed class MonsterData : DataParseRecordDicAbstract<int, MonsterElement>
{
    public override bool Create(byte[]? bytes) =>
        Create("Monsters", bytes, reader => reader.ReadInt(), ReadElement, monster => monster.monster_no);

    public MonsterElement? Find(int monster_no) => FindInternal(monster_no);
    public List<MonsterElement> FindAll(Predicate<MonsterElement> match) => FindAllInternal(match);
}
