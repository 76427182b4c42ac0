using System.Globalization;

// What pets begin with.
public sealed partial class ConstData
{
    /// <summary>Every newcomer chooses one of these. What is no number counts for nothing.</summary>
    public int[] firstGiftPets => [.. Texts("FirstGiftPetNo", "", typeof(int[]))
        .Select(text => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var no) ? no : 0).Where(no => no > 0)];

    /// <summary>The achievement of those who have had their gift.</summary>
    public int firstPetAchieveNo => GetValue("PetFirstGain.AchiveNo", 1012);

    /// <summary>How many kinds of food a pet takes in one meal.</summary>
    public int petMealLimit => GetValue("PetBaitLimitNum", 250);

    /// <summary>Pets that an account may have.</summary>
    public int petBoxLimit => GetValue("PetBoxLimit", 0);
    public int petExtendMax => GetValue("PetExtendMax", 0);
}
