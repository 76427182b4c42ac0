public sealed class MonsterRaceData : DataParseAllDicAbstract<byte, MonsterRaceElement>
{
    public override bool Create(byte[]? bytes) =>
        Create("MonsterRaces", bytes, reader => reader.ReadByte(), ReadElement, race => race.id);

    public MonsterRaceElement? Find(byte id) => FindInternal(id);
    public MonsterRaceElement? Find(Predicate<MonsterRaceElement> match) => FindInternal(match);
    public List<MonsterRaceElement> GetDisplayMobBookElements() => FindAllInternal(race => race.display_mobbook);
}
