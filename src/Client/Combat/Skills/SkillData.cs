/// <summary>Table of all skills. Some skills have a variant for each type of weapon; the variants share one string ID.</summary>
public sealed class SkillData : DataParseRecordDicAbstract<int, SkillElement>
{
    public const string DUAL_ETC_ID1 = "DETC_ATTACK01", DUAL_ETC_ID2 = "DETC_ATTACK02", DUAL_ETC_ID3 = "DETC_ATTACK03";
    public const string DUAL_ETC_JUMP_ID1 = "DETC_JATTACK01";

    /// <summary>Maps a skill's string ID to the numeric IDs of its variants, in the order of the skill table.</summary>
    public Dictionary<string, List<int>> keyMatchDictionary { get; } = [];

    public override bool Create(byte[]? bytes) => Create("Skills", bytes, ReadNumber, ReadElement, skill => skill.skill_no);

    public SkillElement? Find(int skill_no) => FindInternal(skill_no);
    public SkillElement? Find(long skill_no) => FindInternal((int)skill_no);
    public SkillElement? Find(string skill_id) => Find(skill_id, 0, 0);

    /// <summary>
    /// Finds the variant of a skill for the weapons in both hands. Only attacks with two different weapons have such variants.
    /// </summary>
    public SkillElement? Find(string skill_id, int right_weapon_type, int left_weapon_type)
    {
        if (!keyMatchDictionary.TryGetValue(skill_id, out var numbers))
            return null;
        int? weapon = skill_id switch
        {
            DUAL_ETC_ID1 or DUAL_ETC_ID3 or DUAL_ETC_JUMP_ID1 => right_weapon_type,
            DUAL_ETC_ID2 => left_weapon_type,
            _ => null,
        };
        foreach (var number in numbers)
        {
            if (FindInternal(number) is not { } skill)
                return null;
            if (weapon is not { } type || skill.weapon_category == (byte)type || skill.weapon_category == SkillMotionElement.WEAPON_CATEGORY_ALL)
                return skill;
        }
        return null;
    }

    protected override void ClearStore()
    {
        base.ClearStore();
        keyMatchDictionary.Clear();
    }

    int ReadNumber(BinaryStreamReader reader)
    {
        var number = reader.ReadInt();
        var id = reader.ReadShortString() ?? "";
        if (!keyMatchDictionary.TryGetValue(id, out var numbers))
        {
            numbers = [];
            keyMatchDictionary[id] = numbers;
        }
        numbers.Add(number);
        return number;
    }
}
