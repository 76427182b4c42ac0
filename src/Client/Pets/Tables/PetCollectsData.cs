/// <summary>Table of the pets that the pet collection book lists, in their order.</summary>
public sealed class PetCollectsData : DataAbstract<PetCollectsElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);
}

public sealed class PetCollectsElement : ITableRecord
{
    public int pet_no;

    public void Fields(RecordCodec c) => c.I32(ref pet_no, "Pets");
}
