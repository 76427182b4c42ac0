/// <summary>What is seen on a plot.</summary>
public sealed class GuildRoomFarmEffectData : DataParseRecordListAbstract<int, GuildRoomFarmEffectElement>
{
    public enum State { kEmpty = 1, kInSeed, kHarvest }

    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, effect => effect.kind);

    /// <summary>That of a plot which does so well, or else that of any other.</summary>
    public GuildRoomFarmEffectElement? Find(int kind, State state, int bonus_value)
    {
        var effects = FindInternal(kind);
        return effects.Find(effect => effect.state == state && effect.bonus_value == bonus_value)
            ?? (bonus_value >= 1 ? effects.Find(effect => effect.state == state && effect.bonus_value == 0) : null);
    }
}

public sealed class GuildRoomFarmEffectElement : ITableRecord
{
    public int kind;
    public GuildRoomFarmEffectData.State state;
    public string effect_id = "";

    /// <summary>How well the plot does; 0 for all that have no effect of their own.</summary>
    public int bonus_value;

    public void Fields(RecordCodec c)
    {
        c.I32(ref kind);
        c.I32(ref state);
        c.Str8(ref effect_id, "Effects");
        c.I32(ref bonus_value);
    }
}
