/// <summary>Table of the visual effects on farm plots, by the plot's kind, state and quality.</summary>
public sealed class GuildRoomFarmEffectData : DataParseRecordListAbstract<int, GuildRoomFarmEffectElement>
{
    public enum State { kEmpty = 1, kInSeed, kHarvest }

    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, effect => effect.kind);

    /// <summary>Returns the visual effect for a plot of this quality, or the default effect if there is none.</summary>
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

    /// <summary>Quality of the plot; 0 for the default effect.</summary>
    public int bonus_value;

    public void Fields(RecordCodec c)
    {
        c.I32(ref kind);
        c.I32(ref state);
        c.Str8(ref effect_id, "Effects");
        c.I32(ref bonus_value);
    }
}
