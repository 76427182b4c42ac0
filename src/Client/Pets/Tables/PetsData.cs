/// <summary>The kinds of pets.</summary>
public sealed class PetsData : DataParseRecordDicAbstract<int, PetsElement>
{
    public override bool Create(byte[]? bytes) => Create("Pets", bytes, reader => reader.ReadInt(), ReadElement, pet => pet.pet_no);

    /// <summary>A kind. One that is gone is followed to the kind that took its place, unless only the number itself is asked for.</summary>
    public PetsElement? Find(int petNo, bool ignoreConvert = false)
    {
        if (petNo < 1)
            return null;
        if (FindInternal(petNo) is { } pet)
            return pet;
        if (ignoreConvert)
            return null;
        // Numbers that lead back to each other lead nowhere.
        for (var visited = new HashSet<int>(); visited.Add(petNo) && tables.petConvertData.Find(petNo) is { } change; petNo = change.convertPetNo)
        {
            if (FindInternal(change.convertPetNo) is { } successor)
                return successor;
        }
        return null;
    }

    /// <summary>What a pet becomes next; none at the end of its line.</summary>
    public PetsElement? FindNextRankPet(PetsElement pet) => FindInternal(other => other.base_pet_no == pet.base_pet_no && other.rank == pet.rank + 1);
}
