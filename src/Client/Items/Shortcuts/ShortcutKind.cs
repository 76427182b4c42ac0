/// <summary>What lies in a slot of the shortcut bar.</summary>
public enum ShortcutKind
{
    Non,
    Skill,
    Item,
    Emotion,
    Attack,
    Jump,
    Step,
    SkillBoost,
    Mount,
    LearnedSkill,
    ItemUID,
}
