/// <summary>Table of all kinds of pets.</summary>
public sealed class PetsData : DataParseRecordDicAbstract<int, PetsElement>
{
    public override bool Create(byte[]? bytes) => Create("Pets", bytes, reader => reader.ReadInt(), ReadElement, pet => pet.pet_no);

    /// <summary>
    /// Returns a kind of pet. If it was removed from the game, the kind that replaces it is returned, unless replacements are ignored.
    /// </summary>
    public PetsElement? Find(int petNo, bool ignoreConvert = false)
    {
        if (petNo < 1)
            return null;
        if (FindInternal(petNo) is { } pet)
            return pet;
        if (ignoreConvert)
            return null;
        // Follows the chain of replacements, but stops if it leads back to a kind that was already visited.
        for (var visited = new HashSet<int>(); visited.Add(petNo) && tables.petConvertData.Find(petNo) is { } change; petNo = change.convertPetNo)
        {
            if (FindInternal(change.convertPetNo) is { } successor)
                return successor;
        }
        return null;
    }

    /// <summary>Returns the next form of a pet; null if it has none.</summary>
    public PetsElement? FindNextRankPet(PetsElement pet) => FindInternal(other => other.base_pet_no == pet.base_pet_no && other.rank == pet.rank + 1);
}
