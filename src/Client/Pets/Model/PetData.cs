/// <summary>A pet of the player, as last sent by the server.</summary>
public struct PetData
{
    public long pet_uid;
    public int pet_no;
    public bool lock_flg;

    /// <summary>Not 0 if the pet accompanies a character.</summary>
    public int taking_mode;
    public int taking_character_no;
    public int st_lv;

    /// <summary>Experience that the pet has gained since it reached its current level.</summary>
    public int st_exp;
    public string[] taking_character_name;

    /// <summary>Whether the pet is stored as a crystal in the pet case, a container whose pets give bonuses.</summary>
    public bool crystal_flg;
    public string[] crystal_character_name;
    PetsElement? _petsElement;

    public PetData()
    {
        taking_character_name = [];
        crystal_character_name = [];
    }

    /// <summary>Creates the data of the pet that a player gets by using an item.</summary>
    public PetData(ItemElement item) : this()
    {
        pet_no = item.generalValue1;
        st_lv = 1;
    }

    public PetsElement? petsElement => _petsElement ??= GlobalResources.instance.petsData.Find(pet_no);

    /// <summary>Whether the server has sent the name of a character whom the pet accompanies.</summary>
    public readonly bool IsOutWithSomebody => taking_character_name is [{ Length: > 0 }, ..];

    /// <summary>Whether the pet accompanies the character with this ID.</summary>
    public readonly bool IsTakenBy(int characterNo) => taking_mode != 0 && taking_character_no == characterNo;
}
