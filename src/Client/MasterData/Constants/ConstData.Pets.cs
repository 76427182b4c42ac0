using System.Globalization;

// Constants for pets.
public sealed partial class ConstData
{
    /// <summary>Pets from which each new player chooses one. Entries that are not numbers are ignored.</summary>
    public int[] firstGiftPets => [.. Texts("FirstGiftPetNo", "", typeof(int[]))
        .Select(text => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var no) ? no : 0).Where(no => no > 0)];

    /// <summary>Deed that marks players who have chosen their first pet.</summary>
    public int firstPetAchieveNo => GetValue("PetFirstGain.AchiveNo", 1012);

    /// <summary>How many kinds of food a pet takes in one meal.</summary>
    public int petMealLimit => GetValue("PetBaitLimitNum", 250);

    /// <summary>Number of pets that an account can have at first, and by how many it can grow.</summary>
    public int petBoxLimit => GetValue("PetBoxLimit", 0);
    public int petExtendMax => GetValue("PetExtendMax", 0);
}
