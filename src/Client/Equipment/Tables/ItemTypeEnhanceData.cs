using static MonsterRaceElement;

/// <summary>Table of the costs of strengthening equipment against a race of monsters.</summary>
public sealed class ItemTypeEnhanceData : DataAbstract<ItemTypeEnhanceElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    public ItemTypeEnhanceElement? Find(int id) => FindInternal(row => row.id == id);
}

public sealed class ItemTypeEnhanceElement : ITableRecord
{
    const int Costs = 3;

    public int id;
    public MONSTER_RACE type;

    /// <summary>Items that must be paid. Unused entries have no item.</summary>
    public TypeEnhanceCostItemInfo[] cost_items { get; } = new TypeEnhanceCostItemInfo[Costs];

    public record struct TypeEnhanceCostItemInfo
    {
        /// <summary>ID of the item.</summary>
        public int id;
        public int num;
    }

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref type);
        c.Each(cost_items, (c, ref cost) =>
        {
            c.I32(ref cost.id, "Items");
            c.I32(ref cost.num);
        });
    }
}
