/// <summary>What lies in a slot of the shortcut bar, as tables, server and device store it.</summary>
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

    /// <summary>A skill that can be used once it is learned.</summary>
    LearnedSkill,

    /// <summary>One certain item.</summary>
    ItemUID,
}

/// <summary>Which class holds it while the game runs.</summary>
public enum ShortCutDataType { NONE, ITEM, SKILL, EMOTION, SPECIAL }

/// <summary>Which of its groups the bar shows.</summary>
public enum ShortcutMode { Normal, Emotion, Transform }
