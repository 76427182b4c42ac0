/// <summary>Table of the guardians (monsters that fight for a guild) that a guild can summon.</summary>
public sealed class GuildGuardianData : DataAbstract<GuildGuardianElement>
{
    public override bool Create(byte[]? bytes) => Create("GuildGuardian", bytes, ReadElement);
}

public sealed class GuildGuardianElement : ITableRecord
{
    public struct Material
    {
        public int no, amount;
    }

    public int id;
    public string name = "";
    public bool rare;

    /// <summary>Items that members have to hand in to summon the guardian.</summary>
    public readonly Material[] items = new Material[5];
    public int mob_no;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Str8(ref name, id, column: 1);
        c.Bool(ref rare);
        c.Each(items, (c, ref item) =>
        {
            c.I32(ref item.no, "Items");
            c.I32(ref item.amount);
        });
        c.I32(ref mob_no, "Monsters");
    }
}
