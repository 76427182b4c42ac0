/// <summary>What lies in a slot of the shortcut bar, as tables, server and device store it.</summary>
public enum ShortcutKind
{
    Non = 0,
    Skill = 1,
    Item = 2,
    Emotion = 3,
    Attack = 4,
    Jump = 5,
    Step = 6,
    SkillBoost = 7,
    Mount = 8,

    /// <summary>A skill that can be used once it is learned.</summary>
    LearnedSkill = 9,

    /// <summary>One certain item.</summary>
    ItemUID = 10,
}

/// <summary>Which class holds it while the game runs.</summary>
public enum ShortCutDataType { NONE, ITEM, SKILL, EMOTION, SPECIAL }

/// <summary>Which of its groups the bar shows.</summary>
public enum ShortcutMode { Normal, Emotion, Transform }
