/// <summary>Table of the skill sets that monsters use.</summary>
public sealed class AISkillSetData : DataParseRecordListAbstract<string, AISkillSetElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadShortString(), ReadElement, skill => skill.ai_skill_set_id);

    public List<AISkillSetElement> Find(string skillSetId) => FindInternal(skillSetId);

    /// <summary>All visual effects of the skills in the given sets.</summary>
    public static List<EffectElement> GetEffectsByAISkillSetIds(IEnumerable<string> aiSkillSetIds) =>
        SkillElement.GetEffectsBySkills(SkillElement.GetSkillElementsAddDeriveSkills(
            aiSkillSetIds.SelectMany(GlobalResources.instance.aiSkillSetData.Find).Select(skill => skill.skill_id).Distinct()));
}

public sealed class AISkillSetElement : ITableRecord
{
    public string ai_skill_set_id = "", skill_id = "";
    public int skillType;

    public void Fields(RecordCodec c)
    {
        c.Str8(ref ai_skill_set_id);
        c.Str8(ref skill_id, "skills");
        c.Skip(21);
        c.SkipStr16();
        c.Skip(4);
        c.U8(ref skillType);
    }
}
