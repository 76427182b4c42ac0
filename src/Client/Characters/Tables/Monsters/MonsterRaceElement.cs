public sealed class MonsterRaceElement : ITableRecord
{
    public byte id;
    public string name = "";
    public bool display_mobbook;

    public void Fields(RecordCodec c)
    {
        c.U8(ref id);
        c.Str8(ref name, id, column: 1);
        c.Bool(ref display_mobbook);
    }

    public enum MONSTER_RACE
    {
        INVALID,
        ANIMAL,
        INSECT,
        PLANT,
        AQUATIC,
        HUMAN,
        SPIRIT,
        ASMODIAN,
        PHANTOM,
    }
}
