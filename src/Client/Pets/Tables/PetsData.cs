/// <summary>Table of all kinds of pets.</summary>
public sealed class PetsData : DataParseRecordDicAbstract<int, PetsElement>
{
    public override bool Create(byte[]? bytes) => Create("Pets", bytes, reader => reader.ReadInt(), ReadElement, pet => pet.pet_no);

    /// <summary>Finds a kind of pet. A removed kind gives the one that has replaced it, unless this is ignored.</summary>
    public PetsElement? Find(int petNo, bool ignoreConvert = false)
    {
        if (petNo < 1)
            return null;
        if (FindInternal(petNo) is { } pet)
            return pet;
        if (ignoreConvert)
            return null;
        // Replacements that lead back to each other are ignored.
        for (var visited = new HashSet<int>(); visited.Add(petNo) && tables.petConvertData.Find(petNo) is { } change; petNo = change.convertPetNo)
        {
            if (FindInternal(change.convertPetNo) is { } successor)
                return successor;
        }
        return null;
    }

    /// <summary>Finds the next form of a pet; null if it has none.</summary>
    public PetsElement? FindNextRankPet(PetsElement pet) => FindInternal(other => other.base_pet_no == pet.base_pet_no && other.rank == pet.rank + 1);
}
