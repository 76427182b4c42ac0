/// <summary>A pet that the player owns, as the server last told.</summary>
public struct PetData
{
    public long pet_uid;
    public int pet_no;
    public bool lock_flg;

    /// <summary>Not 0 while a character has it out.</summary>
    public int taking_mode;
    public int taking_character_no;
    public int st_lv;

    /// <summary>The experience that it has gained within its level.</summary>
    public int st_exp;
    public string[] taking_character_name;

    /// <summary>Whether it lies in the case for pets as a crystal.</summary>
    public bool crystal_flg;
    public string[] crystal_character_name;
    PetsElement? _petsElement;

    public PetData()
    {
        taking_character_name = [];
        crystal_character_name = [];
    }

    /// <summary>What somebody gets who unpacks an item.</summary>
    public PetData(ItemElement item) : this()
    {
        pet_no = item.generalValue1;
        st_lv = 1;
    }

    public PetsElement? petsElement => _petsElement ??= GlobalResources.instance.petsData.Find(pet_no);

    /// <summary>Whether a character is named that has it out.</summary>
    public readonly bool IsOutWithSomebody => taking_character_name is [{ Length: > 0 }, ..];

    /// <summary>Whether this character has it out.</summary>
    public readonly bool IsTakenBy(int characterNo) => taking_mode != 0 && taking_character_no == characterNo;
}
