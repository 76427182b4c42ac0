using System.Globalization;

// Constants for pets.
public sealed partial class ConstData
{
    /// <summary>IDs of the pets from which each new player chooses one. Entries that are not numbers are ignored.</summary>
    public int[] firstGiftPets => [.. Texts("FirstGiftPetNo", "", typeof(int[]))
        .Select(text => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var no) ? no : 0).Where(no => no > 0)];

    /// <summary>ID of the achievement that players get when they have chosen their first pet.</summary>
    public int firstPetAchieveNo => GetValue("PetFirstGain.AchiveNo", 1012);

    /// <summary>Greatest number of different foods that a pet can eat in one meal.</summary>
    public int petMealLimit => GetValue("PetBaitLimitNum", 250);

    /// <summary>Number of pets that a new account can have, and the number by which players can increase it.</summary>
    public int petBoxLimit => GetValue("PetBoxLimit", 0);
    public int petExtendMax => GetValue("PetExtendMax", 0);
}
