/// <summary>Table of the pets in the picture book, in their order.</summary>
public sealed class PetCollectsData : DataAbstract<PetCollectsElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);
}

public sealed class PetCollectsElement : ITableRecord
{
    public int pet_no;

    public void Fields(RecordCodec c) => c.I32(ref pet_no, "Pets");
}
