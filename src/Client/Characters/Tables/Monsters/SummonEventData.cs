/// <summary>Table of the effects that summoned monsters show.</summary>
public sealed class SummonEventData : DataParseAllListAbstract<int, SummonEventElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader =>
    {
        reader.ReadInt();
        return reader.ReadInt();
    }, ReadElement, row => row.monsterNo);

    /// <summary>Effect that a summoned monster shows on an occasion, such as its arrival.</summary>
    public SummonEventElement? Find(int monsterNo, SummonEventElement.EventType type) => FindInternal(monsterNo).Find(row => row.eventType == type);
}

public sealed class SummonEventElement : ITableRecord
{
    public enum EventType { NONE, SPAWN, TEAM_OWN, TEAM_ALLY, TEAM_ENEMY }

    public int id, monsterNo;
    public string effectId = "";
    public EventType eventType;
    public float effectScale = 1;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref monsterNo, "Monsters");
        c.Str8(ref effectId, "Effects");
        c.U8(ref eventType);
        c.F32(ref effectScale);
    }
}
